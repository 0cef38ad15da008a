import { run } from '#/core/operations/run';
import { boolean, list, nested } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { hasPermission } from '#/models/access/permissions';
import {
  fetchCreateGroupAccess,
  fetchGroupMenuList,
  searchGroups,
} from '#/models/groups/operations';
import { GroupListEntity } from '#/models/groups/records';

class GroupSwitchState extends record('GroupSwitchState', {
  isShimmerLoading: boolean().withDefault(true),
  myGroupList: list(GroupListEntity),
  otherGroupList: list(GroupListEntity),
  isGroupCreateAccess: boolean(),
}) {}

/** Loads the groups. The visible group is listed first if the user belongs to it. */
export class GroupSelectionPageInitiated extends record('GroupSelectionPageInitiated', {
  selectedGroupListEntity: nested(GroupListEntity),
}) {}

export class GroupSwitchBloc extends BaseFeatureBloc<
  GroupSwitchState,
  GroupSelectionPageInitiated
> {
  constructor() {
    super(new GroupSwitchState());
    this.on(GroupSelectionPageInitiated, async ({ selectedGroupListEntity }) => {
      // Load all parts independently, so that a failure hides only one of them.
      const parts = [() => listMyGroups(selectedGroupListEntity), listOtherGroups, canCreateGroup];
      const permittedParts = hasPermission('groups') ? parts : [];
      await Promise.all(permittedParts.map((part) => this.load(part, { reportError: false })));
      this.emit({ isShimmerLoading: false });
    });
  }
}

/** The statuses of users who aren't members of the group. */
const guestStatuses = ['notmember', 'request_to_join'];

async function listMyGroups(selected: GroupListEntity) {
  const groups = await run(fetchGroupMenuList);
  // The id is empty while the visible group is loading.
  const isMine = selected.groupId !== '' && !guestStatuses.includes(selected.userType);
  if (groups.length === 0 || !isMine) return { myGroupList: groups };
  const otherGroups = groups.filter(({ groupId }) => groupId !== selected.groupId);
  return { myGroupList: [selected, ...otherGroups] };
}

async function listOtherGroups() {
  const input = { joined: false, searchTerm: '' };
  return { otherGroupList: await run(searchGroups, { input, offset: 0, page: 0 }) };
}

async function canCreateGroup() {
  const { createGroupAccess } = await run(fetchCreateGroupAccess);
  return { isGroupCreateAccess: createGroupAccess };
}
