/*
 * Creates and edits groups from what a user has entered. Both ways go through `validateForm`,
 * which trims the texts, rejects empty or taken names and reduces the type to open or closed. It
 * throws before a group is added or changed, so a rejected form has no effect.
 */
import type { Company } from '../company';
import type { Person } from '../people/person';
import { Random } from '../random';
import { RuleViolation } from '../rule-violation';
import { fullRights, type Group, type GroupType } from './group';
import type { GroupAdmin } from './group-admin';
import { groups } from './groups';

export interface GroupForm {
  readonly name: string;
  readonly description: string;
  readonly type: string;
  readonly isVisible: boolean;
  /** The path of a new picture. If it is `undefined`, the group keeps its old one. */
  readonly icon?: string;
}

export const canCreateGroups = ({ role }: Person) => role !== 'Employee';

export function createGroupFromForm(company: Company, founder: Person, form: GroupForm): Group {
  if (!canCreateGroups(founder))
    throw new RuleViolation('Please ask your lead to create the group.');
  // The seed of the id contains the number of groups, which grows with each new one, so reusing a
  // former name gives another seed: “Chess Club 15”, later “Chess Club 16”. The founder starts as
  // the sole member and admin.
  const group: Group = {
    id: new Random(`${form.name} ${groups(company).all.length}`).hex(50),
    ...validateForm(company, form),
    icon: form.icon ?? '',
    isArchived: false,
    rights: fullRights,
    admins: new Set([founder.id]),
    members: new Set([founder.id]),
    joinRequests: new Set(),
    lastVisits: new Map(),
  };
  groups(company).add(group);
  return group;
}

export function changeGroup(company: Company, { group }: GroupAdmin, form: GroupForm): void {
  const { icon = group.icon } = form;
  const { type, ...changes } = validateForm(company, form, group);
  // Changes the existing object, so its id, members and requests stay. The default group keeps its
  // type whatever the form says.
  Object.assign(group, changes, { icon, type: group.type === 'default' ? 'default' : type });
}

function validateForm(company: Company, form: GroupForm, group?: Group) {
  const name = form.name.trim();
  // Skips the group being edited, so that it can keep its name or change just the case.
  // “engineering” clashes with “Engineering”.
  const isTaken = groups(company).all.some(
    (existingGroup) =>
      existingGroup !== group && existingGroup.name.toLowerCase() === name.toLowerCase(),
  );
  if (name === '') throw new RuleViolation('Please give the group a name.');
  if (isTaken) throw new RuleViolation(`There is a group called “${name}” already.`);
  // Any other text, even “default”, means open, so a form can't create a second default group.
  const type: GroupType = form.type === 'closed' ? 'closed' : 'open';
  const isVisible = type === 'open' || form.isVisible;
  return { name, description: form.description.trim(), type, isVisible };
}
