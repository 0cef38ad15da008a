import type { GroupInfoDetailsEntity } from './records';

type Group = Pick<GroupInfoDetailsEntity, 'isAdmin' | 'isMember'>;

/** What the user is in a group, which its record with the counters says in words. */
export const isGroupAdmin = ({ isAdmin }: Pick<Group, 'isAdmin'>) => isAdmin === 'true';
export const isGroupMember = ({ isMember }: Pick<Group, 'isMember'>) => isMember === 'true';
