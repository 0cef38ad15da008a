import { lazily, pages } from '#/navigation/pages/pageTable';

/** These pages are closed to users without access to groups. */
const closed = { needs: 'groups', title: 'groups' } as const;

export const groupPages = pages({
  groupsScreen: {
    ...closed,
    name: 'GroupsRoute',
    address: 'myGroups',
    page: lazily(() => import('./lists/GroupsPage'), 'GroupsPage'),
  },
  seeAllGroup: {
    ...closed,
    name: 'GroupRouteSeeAll',
    page: lazily(() => import('./lists/GroupsSeeAllPage'), 'GroupsSeeAllPage'),
  },
  selectGroupScreen: {
    ...closed,
    name: 'SelectGroupRoute',
    page: lazily(() => import('./lists/SelectGroupPage'), 'SelectGroupPage'),
  },
  groupInformationScreen: {
    ...closed,
    name: 'GroupsInformationRoute',
    address: ':groupId/manage',
    page: lazily(() => import('./info/GroupInformationPage'), 'GroupInformationPage'),
  },
  groupMembersScreen: {
    ...closed,
    name: 'GroupsMembersRoute',
    address: ':groupId/members',
    page: lazily(() => import('./people/GroupMembersPage'), 'GroupMembersPage'),
  },
  groupPendingRequestScreen: {
    ...closed,
    name: 'GroupsMembersPendingRoute',
    address: ':groupId/requests',
    page: lazily(() => import('./people/GroupPendingRequestsPage'), 'GroupPendingRequestsPage'),
  },
  inviteMembersSheet: {
    ...closed,
    name: 'InviteMembersSheet',
    address: ':groupId/invite',
    sheet: 'full',
    page: lazily(() => import('./people/InviteMembersSheet'), 'InviteMembersSheet'),
  },
  groupRestrictionScreen: {
    ...closed,
    name: 'GroupsRestrictionRoute',
    address: ':groupId/restrictions',
    page: lazily(() => import('./restrictions/GroupRestrictionsPage'), 'GroupRestrictionsPage'),
  },
  createGroupScreen: {
    ...closed,
    name: 'CreateGroupsRoute',
    address: 'new-group',
    page: lazily(() => import('./form/CreateGroupPage'), 'CreateGroupPage'),
  },
  editGroupPage: {
    ...closed,
    name: 'EditGroupsRoute',
    address: ':groupId/edit',
    page: lazily(() => import('./form/EditGroupPage'), 'EditGroupPage'),
  },
});
