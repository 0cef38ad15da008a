import type { Person } from '../people/person';
import { RuleViolation } from '../rule-violation';
import type { Group } from './group';

export const isMember = ({ members }: Group, { id }: Person) => members.has(id);
export const isAdmin = ({ admins }: Group, { id }: Person) => admins.has(id);

export const canRead = (group: Group, person: Person) => group.isVisible || isMember(group, person);

/** Returns what a person may do in a group, based on the settings of its admins. */
export function getRights(group: Group, person: Person) {
  const { admins, members } = group.rights;
  const may = isAdmin(group, person) ? admins : members;
  const isActive = isMember(group, person) && !group.isArchived;
  return { canPost: isActive && may.canPost, canComment: isActive && may.canComment };
}

/** Adds the person to an open group. In a closed group, it creates a request to join. */
export function joinGroup(group: Group, { id }: Person): void {
  if (group.members.has(id)) throw new RuleViolation('You are a member of this group already.');
  if (group.isArchived) throw new RuleViolation('This group is closed for good.');
  const target = group.type === 'closed' ? group.joinRequests : group.members;
  target.add(id);
}

/**
 * Removes a member. If no admin is left, another member becomes admin. If no member is left, the
 * group is archived.
 */
export function leaveGroup(group: Group, person: Person): void {
  if (group.type === 'default') throw new RuleViolation('Everybody belongs to this group.');
  if (!isMember(group, person)) throw new RuleViolation('You are not a member of this group.');
  removeMember(group, person.id);
  const [next] = group.members;
  if (next === undefined) group.isArchived = true;
  else if (group.admins.size === 0) group.admins.add(next);
}

export function removeMember({ members, admins, lastVisits }: Group, id: number): void {
  for (const collection of [members, admins, lastVisits]) collection.delete(id);
}
