import { notBuiltYet, pages } from '#/navigation/pages/pageTable';

export const groupPages = pages({
  groupInformationScreen: {
    name: 'GroupsInformationRoute',
    address: ':groupId/manage',
    page: notBuiltYet,
  },
  groupMembersScreen: {
    name: 'GroupsMembersRoute',
    address: ':groupId/members',
    page: notBuiltYet,
  },
  groupPendingRequestScreen: {
    name: 'GroupsMembersPendingRoute',
    address: ':groupId/requests',
    page: notBuiltYet,
  },
  groupRestrictionScreen: {
    name: 'GroupsRestrictionRoute',
    address: ':groupId/restrictions',
    page: notBuiltYet,
  },
  editGroupPage: { name: 'EditGroupsRoute', address: ':groupId/edit', page: notBuiltYet },
  createGroupScreen: { name: 'CreateGroupsRoute', page: notBuiltYet },
  seeAllGroup: { name: 'GroupRouteSeeAll', page: notBuiltYet },
  selectGroupScreen: { name: 'SelectGroupRoute', page: notBuiltYet },
  inviteMembersSheet: { name: 'InviteMembersSheet', sheet: 'full', page: notBuiltYet },
});
