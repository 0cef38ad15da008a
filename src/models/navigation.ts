import type { ReactNode } from 'react';
import {
  anything,
  callback,
  choice,
  Field,
  held,
  heldList,
  integer,
  list,
  map,
  text,
  truth,
} from '#/core/records/fields';
import { anythingKind } from '#/core/records/kinds';
import { type UnionOf, union } from '#/core/records/union';
import type { AwardFilterItem } from '#/models/awards/records';
import type { BudgetDomain, ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import { BottomTab, NotificationsTab } from '#/models/enumerations';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { GroupDetailsEntity, GroupListEntity } from '#/models/groups/records';
import type { LocalFilesEntity } from '#/models/media/records';
import type { PointsShareSelection } from '#/models/points/records';
import type { SurveyDescriptionModel } from '#/models/surveys/records';

/**
 * A record that the page cannot do without. Only its type is imported: everybody knows the routes,
 * and the first screen must not load every feature's records with them.
 */
function given<T>(): Field<T> {
  return new Field(anythingKind, undefined, () => {
    throw new TypeError('A route lacks the record that its page shows');
  });
}

/** Every page that can be opened, with what it shows. */
export const AppRouteInfo = union('AppRouteInfo', {
  branding: {},
  login: { softLoggedOut: truth().optional() },
  loginWithPassword: {},
  main: { initialBottomTab: choice(BottomTab) },
  pageNotFound: { adminUrl: truth().optional() },
  createPost: { groupId: text(), groupName: text(), fromScreen: text(), extra: map() },
  createVideoPost: {},
  editPost: { groupId: text(), groupName: text(), item: given<PostDetailsEntity>() },
  feedDetail: {
    /** Absent when only the post's id is known, as from a link. */
    item: given<PostDetailsEntity>().optional(),
    postId: text(),
    groupId: text(),
    commentId: text(),
    fromScreen: text(),
  },
  imageListScreen: { item: list(text()), index: integer() },
  forwardGroupScreen: {
    item: given<PostDetailsEntity>(),
    groupItem: given<GroupDetailsEntity>().optional(),
  },
  selectGroupScreen: {},
  celebrationListScreen: { item: given<PostDetailsEntity>() },
  shareOnLinkedinScreen: { item: given<PostDetailsEntity>() },
  shareOnLinkedinWebScreen: { item: given<PostDetailsEntity>() },
  wishesScreen: { dateInfo: text(), userId: text(), event: text() },
  wishBoardPage: { wishboardId: text() },
  awardDetails: { nominationId: text(), title: text() },
  groupMembersScreen: { groupId: text() },
  groupInformationScreen: { groupId: text() },
  groupRestrictionScreen: { groupId: text() },
  groupPendingRequestScreen: { groupId: text() },
  groupFeedScreen: { groupId: text() },
  createGroupScreen: {},
  appWebView: {
    webUrl: text(),
    isAuth: truth(),
    isAppBar: truth(),
    queryParams: map().optional(),
  },
  helpCenter: {},
  leaderboardPage: {},
  leaderboardHelpPage: {},
  leaderboardFilterPage: { filterMap: map() },
  appreciateScreen: {
    initialIndex: integer(),
    awardFilterList: heldList<AwardFilterItem>(),
    isComingFromSidebar: truth(),
  },
  searchScreen: { groupId: text() },
  searchFilterScreen: { groupIds: list(text()), userIds: list(text()) },
  searchFilterAttachmentScreen: { groupIds: list(text()), userIds: list(text()) },
  orderHistoryScreen: { orderId: text() },
  orderHistorySearchScreen: {},
  employeeDirectoryScreen: {},
  searchResultScreen: {
    type: text(),
    groupId: list(text()),
    userId: list(text()),
    text: text(),
  },
  accountSettingPage: {},
  uploadMediaPage: { mediaList: heldList<LocalFilesEntity>() },
  userRewardRecognitionsPage: { userId: text() },
  editGroupPage: { groupId: text() },
  seeAllGroup: { isMyGroup: truth() },
  imagesFullScreenPage: { item: text() },
  surveyQuestionsPage: { surveyDescriptionModel: given<SurveyDescriptionModel>() },
  budgetPage: {},
  /** Without a budget it makes a new one. */
  createBudgetPage: { budgetDomain: given<BudgetDomain>().optional() },
  addPointsPage: {
    budgetDomain: given<BudgetDomain>(),
    isAdd: truth(),
    shareBudgetCoOwner: given<ShareBudgetCoOwnerDomain>(),
    comingKey: text(),
  },
  awardListPage: {
    awardList: heldList<AwardFilterItem>(),
    selectedAwardList: heldList<AwardFilterItem>(),
  },
  budgetCoOwnerPage: {
    shareBudgetCoOwnerDomain: given<ShareBudgetCoOwnerDomain>(),
    budgetDomain: given<BudgetDomain>(),
  },
  budgetRequestsPage: {},
  budgetDetailsPage: { isAdmin: truth(), gpbBalance: text(), budgetDomain: given<BudgetDomain>() },
  requestPointsPage: {
    selectedEmployeeModel: given<PointsShareSelection>(),
    isRequestingFromOwner: truth(),
  },
  sharePointsPage: { selectedEmployeeModel: given<PointsShareSelection>() },
  sharePointsUserListPage: { selectedEmployeeModel: given<PointsShareSelection>() },
  searchEmployeePage: {},
  employeeOrgChartPage: { userId: text() },
  benefitsPage: { isCouponsAndDeals: truth() },
  videoPlayerPage: { videoUrl: text(), dataSource: anything() },
  allInboxPage: { isForWishes: truth(), notificationsTab: choice(NotificationsTab) },
  seeAllQuickLinksPage: {},
  accountStatementPage: {},
  recommendationPage: {},
  /** The first pages of the two tabs, and the menu that opens above them. */
  feedMainPage: {},
  morePage: {},
  sideMenuPage: {},
  /** What shows in a sheet: who somebody is, whom a group can invite, and what the home tab can show. */
  userProfileSheet: { userId: text() },
  inviteMembersSheet: { groupId: text() },
  groupSwitchSheet: {
    groupListEntity: given<GroupListEntity>(),
    onSeeAll: callback<(isMyGroup: boolean) => void>(),
    onGroupSelected: callback<(groupId: string) => void>(),
  },
});
export type AppRouteInfo = UnionOf<typeof AppRouteInfo>;

type Action = () => void;

/** Every dialog and sheet that can be shown. Two that differ only in what they do are equal. */
export const AppPopupInfo = union('AppPopupInfo', {
  confirmDialog: { message: text(), onPressed: callback<Action>() },
  alertDialog: {
    title: text(),
    message: text(),
    mainButtonTitle: text().optional(),
    secondButtonTitle: text().optional(),
    onPositivePressed: callback<Action>(),
    mainButtonColor: text().optional(),
    secondaryButtonColor: text().optional(),
  },
  requiredLoginDialog: {},
  commonBottomDetailsSheet: {
    title: text(),
    backgroundColor: text(),
    isNeedKeyboardPadding: truth(),
    isTopBarShowing: truth(),
    childWidget: held<ReactNode>(),
  },
  networkErrorBottomSheet: { message: text(), onRetryPressed: callback<Action>() },
  alert: {
    title: text(),
    message: text(),
    mainButtonTitle: text(),
    secondButtonTitle: text(),
    onPositivePressed: callback<Action>(),
  },
});
export type AppPopupInfo = UnionOf<typeof AppPopupInfo>;
