import { callback, text, truth } from '#/core/records/fields';
import { answers } from '#/models/answers';
import { given } from '#/models/given';
import type { GroupListEntity } from './records';

/** The id of a group that was chosen or made. */
const groupId = answers<string>();

export const groupRoutes = {
  /** A group that was chosen from a list shows its name at once. */
  groupFeedScreen: { groupId: text(), listed: given<GroupListEntity>().optional() },
  /** Answers with what has ended or begun the user's membership. */
  groupInformationScreen: {
    groupId: text(),
    ...answers<'Delete' | 'Archive' | 'Joined'>(),
  },
  groupMembersScreen: { groupId: text() },
  groupPendingRequestScreen: { groupId: text() },
  groupRestrictionScreen: { groupId: text() },
  createGroupScreen: groupId,
  editGroupPage: { groupId: text() },
  groupsScreen: {},
  seeAllGroup: { isMyGroup: truth(), ...groupId },
  selectGroupScreen: answers<Pick<GroupListEntity, 'groupId' | 'groupName'>>(),

  /**
   * These show in a sheet. Colleagues to invite into a group; answers `true` once an invitation was sent.
   */
  inviteMembersSheet: { groupId: text(), ...answers<true>() },
  /** What the home tab can show; an empty id stands for "Home". */
  groupSwitchSheet: {
    /** The group that the home tab shows. */
    groupListEntity: given<GroupListEntity>(),
    onSeeAll: callback<(isMyGroup: boolean) => void>(),
    /** Hears of a group that was created from here, and a blank id once the shown one was left. */
    onGroupSelected: callback<(groupId: string) => void>(),
    ...groupId,
  },
};
