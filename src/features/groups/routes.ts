/*
 * Registers the pages of the groups feature with the navigation. Each entry combines the shared
 * access rule and title with its own name, and most add a path, where `:groupId` stands for the
 * group to open. The views come from dynamic imports, so the code of a page is requested when it
 * is needed, not when this table is loaded.
 */
import { lazyView, pages } from '#/navigation/pages/pageTable';

/** Only users with access to groups can open these pages. */
const groupAccess = { needs: 'groups', title: 'groups' } as const;

/**
 * The shared part is spread first, so an entry could replace the title or the needed right by
 * setting its own. `new-group` is a single segment, while the paths with `:groupId` have a second
 * one, so a group's page can't be confused with the form for a new group.
 */
export const groupPages = pages({
  groupsScreen: {
    ...groupAccess,
    name: 'GroupsRoute',
    path: 'myGroups',
    page: lazyView(() => import('./lists/GroupsPage'), 'GroupsPage'),
  },
  seeAllGroup: {
    ...groupAccess,
    name: 'GroupRouteSeeAll',
    page: lazyView(() => import('./lists/GroupsSeeAllPage'), 'GroupsSeeAllPage'),
  },
  selectGroupScreen: {
    ...groupAccess,
    name: 'SelectGroupRoute',
    page: lazyView(() => import('./lists/SelectGroupPage'), 'SelectGroupPage'),
  },
  groupInformationScreen: {
    ...groupAccess,
    name: 'GroupsInformationRoute',
    path: ':groupId/manage',
    page: lazyView(() => import('./info/GroupInformationPage'), 'GroupInformationPage'),
  },
  groupMembersScreen: {
    ...groupAccess,
    name: 'GroupsMembersRoute',
    path: ':groupId/members',
    page: lazyView(() => import('./people/GroupMembersPage'), 'GroupMembersPage'),
  },
  groupPendingRequestScreen: {
    ...groupAccess,
    name: 'GroupsMembersPendingRoute',
    path: ':groupId/requests',
    page: lazyView(() => import('./people/GroupPendingRequestsPage'), 'GroupPendingRequestsPage'),
  },
  inviteMembersSheet: {
    ...groupAccess,
    name: 'InviteMembersSheet',
    path: ':groupId/invite',
    sheet: 'full',
    page: lazyView(() => import('./people/InviteMembersSheet'), 'InviteMembersSheet'),
  },
  groupRestrictionScreen: {
    ...groupAccess,
    name: 'GroupsRestrictionRoute',
    path: ':groupId/restrictions',
    page: lazyView(() => import('./restrictions/GroupRestrictionsPage'), 'GroupRestrictionsPage'),
  },
  createGroupScreen: {
    ...groupAccess,
    name: 'CreateGroupsRoute',
    path: 'new-group',
    page: lazyView(() => import('./form/CreateGroupPage'), 'CreateGroupPage'),
  },
  editGroupPage: {
    ...groupAccess,
    name: 'EditGroupsRoute',
    path: ':groupId/edit',
    page: lazyView(() => import('./form/EditGroupPage'), 'EditGroupPage'),
  },
});
