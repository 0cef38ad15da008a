import type { Group } from '../company/groups/group';
import { groups } from '../company/groups/groups';
import { ErrorReply } from '../http/error-reply';
import type { OperationContext } from './operation';
import type { runWithOutcome } from './outcome';
import { getText, type Variables } from './variables';

/** Returns the group that a request names, or rejects the request. */
export function findGroup(
  variables: Variables,
  { company }: Pick<OperationContext, 'company'>,
): Group {
  const group = groups(company).find(getText(variables, 'group_id'));
  if (!group) throw new ErrorReply(404, 'GROUP-404', 'This group is not there any more.');
  return group;
}

/** Most operations on groups return `success` as a string. */
export const withTextSuccess = ({ success, message }: ReturnType<typeof runWithOutcome>) => ({
  success: String(success),
  message,
});
