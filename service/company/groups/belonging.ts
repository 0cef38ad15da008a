import { NotPossible } from '../not-possible';
import type { Person } from '../people/person';
import type { Group } from './group';

export const isMember = ({ members }: Group, { id }: Person) => members.has(id);
export const isAdmin = ({ admins }: Group, { id }: Person) => admins.has(id);

export const mayRead = (group: Group, person: Person) => group.isVisible || isMember(group, person);

/** Returns what a person may do in a group, based on the settings of its admins. */
export function rightsOf(group: Group, person: Person) {
  const { admins, members } = group.rights;
  const may = isAdmin(group, person) ? admins : members;
  const isActive = isMember(group, person) && !group.isArchived;
  return { canPost: isActive && may.canPost, canComment: isActive && may.canComment };
}

/** Adds the person to an open group. In a closed group, it creates a request to join. */
export function join(group: Group, { id }: Person): void {
  if (group.members.has(id)) throw new NotPossible('You are a member of this group already.');
  if (group.isArchived) throw new NotPossible('This group is closed for good.');
  const those = group.type === 'closed' ? group.joinRequests : group.members;
  those.add(id);
}

/**
 * Removes a member. If no admin is left, another member becomes admin. If no member is left, the
 * group is archived.
 */
export function leave(group: Group, person: Person): void {
  if (group.type === 'default') throw new NotPossible('Everybody belongs to this group.');
  if (!isMember(group, person)) throw new NotPossible('You are not a member of this group.');
  remove(group, person.id);
  const [next] = group.members;
  if (next === undefined) group.isArchived = true;
  else if (group.admins.size === 0) group.admins.add(next);
}

export function remove({ members, admins, visits }: Group, id: number): void {
  for (const each of [members, admins, visits]) each.delete(id);
}
