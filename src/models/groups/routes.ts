import { boolean, callback, string } from '#/core/records/fields';
import { requiredRecord } from '#/models/requiredRecord';
import { closesWith } from '#/models/routeResult';
import type { GroupListEntity } from './records';

/** The id of a group that was chosen or made. */
const groupId = closesWith<string>();

export const groupRoutes = {
  /** A group that was chosen from a list shows its name at once. */
  groupFeedScreen: { groupId: string(), listed: requiredRecord<GroupListEntity>().optional() },
  /** Answers with what has ended or begun the user's membership. */
  groupInformationScreen: {
    groupId: string(),
    ...closesWith<'Delete' | 'Archive' | 'Joined'>(),
  },
  groupMembersScreen: { groupId: string() },
  groupPendingRequestScreen: { groupId: string() },
  groupRestrictionScreen: { groupId: string() },
  createGroupScreen: groupId,
  editGroupPage: { groupId: string() },
  groupsScreen: {},
  seeAllGroup: { isMyGroup: boolean(), ...groupId },
  selectGroupScreen: closesWith<Pick<GroupListEntity, 'groupId' | 'groupName'>>(),

  /**
   * These show in a sheet. Colleagues to invite into a group; answers `true` once an invitation was sent.
   */
  inviteMembersSheet: { groupId: string(), ...closesWith<true>() },
  /** What the home tab can show; an empty id stands for "Home". */
  groupSwitchSheet: {
    /** The group that the home tab shows. */
    groupListEntity: requiredRecord<GroupListEntity>(),
    onSeeAll: callback<(isMyGroup: boolean) => void>(),
    /** Hears of a group that was created from here, and a blank id once the shown one was left. */
    onGroupSelected: callback<(groupId: string) => void>(),
    ...groupId,
  },
};
