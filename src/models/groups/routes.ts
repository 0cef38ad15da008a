import { boolean, callback, string } from '#/core/records/fields';
import { requiredRecord } from '#/models/requiredRecord';
import { closesWith } from '#/models/routeResult';
import type { GroupListEntity } from './records';

/** The page closes with the id of a group that the user has selected or created. */
const closesWithGroupId = closesWith<string>();

export const groupRoutes = {
  /**
   * `listed` is the group from the list where the user selected it, so that its name is visible immediately.
   */
  groupFeedScreen: {
    groupId: string(),
    listed: requiredRecord<GroupListEntity>().optional(),
  },
  /** The page closes with the action that has started or ended the user's membership. */
  groupInformationScreen: {
    groupId: string(),
    ...closesWith<'Delete' | 'Archive' | 'Joined'>(),
  },
  groupMembersScreen: { groupId: string() },
  groupPendingRequestScreen: { groupId: string() },
  groupRestrictionScreen: { groupId: string() },
  createGroupScreen: closesWithGroupId,
  editGroupPage: { groupId: string() },
  groupsScreen: {},
  seeAllGroup: { isMyGroup: boolean(), ...closesWithGroupId },
  selectGroupScreen: closesWith<Pick<GroupListEntity, 'groupId' | 'groupName'>>(),

  /** Invites colleagues to a group. Closes with `true` after an invitation was sent. */
  inviteMembersSheet: { groupId: string(), ...closesWith<true>() },
  /** Selects the group for the home tab. An empty id stands for "Home". */
  groupSwitchSheet: {
    /** The current group of the home tab. */
    groupListEntity: requiredRecord<GroupListEntity>(),
    onSeeAll: callback<(isMyGroup: boolean) => void>(),
    /**
     * Called with the id of a group that the user has created here. Called with an empty id after the user
     * has left the current group.
     */
    onGroupSelected: callback<(groupId: string) => void>(),
    ...closesWithGroupId,
  },
};
