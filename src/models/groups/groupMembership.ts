import type { GroupDetailsEntity, GroupInfoDetailsEntity } from './records';

type MembershipFields = Pick<GroupInfoDetailsEntity, 'isAdmin' | 'isMember'>;

/** What the user is in a group, which its record with the counters says in words. */
export const isGroupAdmin = ({ isAdmin }: Pick<MembershipFields, 'isAdmin'>) => isAdmin === 'true';
export const isGroupMember = ({ isMember }: Pick<MembershipFields, 'isMember'>) =>
  isMember === 'true';

type PostingFields = Partial<Pick<GroupDetailsEntity, 'isMember' | 'canPost' | 'isArchive'>>;

/** Whether the user may post there. Lists know only which groups are archived: the service knows the rest. */
export const canPostIn = ({ isMember = true, canPost = true, isArchive }: PostingFields) =>
  isMember && canPost && isArchive !== 1;
