import type { Group } from '../company/groups/group';
import { groups } from '../company/groups/groups';
import { Refusal } from '../http/refusal';
import type { Context } from './operation';
import type { outcomeOf } from './outcome';
import { textIn, type Variables } from './variables';

/** Returns the group that a request names, or rejects the request. */
export function knownGroup(variables: Variables, { company }: Pick<Context, 'company'>): Group {
  const group = groups(company).find(textIn(variables, 'group_id'));
  if (!group) throw new Refusal(404, 'GROUP-404', 'This group is not there any more.');
  return group;
}

/** Most operations on groups return `success` as a string. */
export const inText = ({ success, message }: ReturnType<typeof outcomeOf>) => ({
  success: String(success),
  message,
});
