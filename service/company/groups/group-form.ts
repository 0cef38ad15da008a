import type { Company } from '../company';
import { NotPossible } from '../not-possible';
import type { Person } from '../people/person';
import { Random } from '../random';
import { fullRights, type Group, type GroupType } from './group';
import { groups } from './groups';
import type { Leading } from './leading';

export interface GroupForm {
  readonly name: string;
  readonly description: string;
  readonly type: string;
  readonly isVisible: boolean;
  /** The path of a new picture. If it is `undefined`, the group keeps its old one. */
  readonly icon?: string;
}

export const mayFoundGroups = ({ role }: Person) => role !== 'Employee';

export function foundGroup(company: Company, founder: Person, form: GroupForm): Group {
  if (!mayFoundGroups(founder)) throw new NotPossible('Please ask your lead to create the group.');
  const group: Group = {
    id: new Random(`${form.name} ${groups(company).all.length}`).hex(50),
    ...checked(company, form),
    icon: form.icon ?? '',
    isArchived: false,
    rights: fullRights,
    admins: new Set([founder.id]),
    members: new Set([founder.id]),
    joinRequests: new Set(),
    visits: new Map(),
  };
  groups(company).add(group);
  return group;
}

export function changeGroup(company: Company, { group }: Leading, form: GroupForm): void {
  const { icon = group.icon } = form;
  const { type, ...changes } = checked(company, form, group);
  Object.assign(group, changes, { icon, type: group.type === 'default' ? 'default' : type });
}

function checked(company: Company, form: GroupForm, group?: Group) {
  const name = form.name.trim();
  const isTaken = groups(company).all.some(
    (other) => other !== group && other.name.toLowerCase() === name.toLowerCase(),
  );
  if (name === '') throw new NotPossible('Please give the group a name.');
  if (isTaken) throw new NotPossible(`There is a group called “${name}” already.`);
  const type: GroupType = form.type === 'closed' ? 'closed' : 'open';
  const isVisible = type === 'open' || form.isVisible;
  return { name, description: form.description.trim(), type, isVisible };
}
