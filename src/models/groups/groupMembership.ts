import type { GroupDetailsEntity, GroupInfoDetailsEntity } from './records';

type MembershipFields = Pick<GroupInfoDetailsEntity, 'isAdmin' | 'isMember'>;

/** In records of a group with counters, these fields are strings instead of booleans. */
export const isGroupAdmin = ({ isAdmin }: Pick<MembershipFields, 'isAdmin'>) => isAdmin === 'true';
export const isGroupMember = ({ isMember }: Pick<MembershipFields, 'isMember'>) =>
  isMember === 'true';

type PostingFields = Partial<Pick<GroupDetailsEntity, 'isMember' | 'canPost' | 'isArchive'>>;

/** Whether the user may post in a group. In lists, most of these fields are missing and count as allowed. */
export const canPostIn = ({ isMember = true, canPost = true, isArchive }: PostingFields) =>
  isMember && canPost && isArchive !== 1;
