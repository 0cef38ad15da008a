import type { GroupDetailsEntity, GroupInfoDetailsEntity } from './records';

type Group = Pick<GroupInfoDetailsEntity, 'isAdmin' | 'isMember'>;

/** What the user is in a group, which its record with the counters says in words. */
export const isGroupAdmin = ({ isAdmin }: Pick<Group, 'isAdmin'>) => isAdmin === 'true';
export const isGroupMember = ({ isMember }: Pick<Group, 'isMember'>) => isMember === 'true';

type Place = Partial<Pick<GroupDetailsEntity, 'isMember' | 'canPost' | 'isArchive'>>;

/** Whether the user may post there. Lists know only which groups are archived: the service knows the rest. */
export const mayPostIn = ({ isMember = true, canPost = true, isArchive }: Place) =>
  isMember && canPost && isArchive !== 1;
