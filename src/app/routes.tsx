import type { PageTable } from '#/navigation/pageTable';
import { lazily } from './lazily';
import { notBuiltYet } from './NotBuiltPage';
import { Branding } from './start/Branding';

/** Which page stands behind each route. Its code is fetched when it is first opened. */
export const routes: PageTable = {
  accountSettingPage: {
    name: 'AccountSettingRoute',
    Page: lazily(async () => (await import('./accountPages')).AccountSettings),
  },
  accountStatementPage: { name: 'AccountStatementRoute', Page: notBuiltYet },
  addPointsPage: { name: 'AddPointsRoute', Page: notBuiltYet },
  allInboxPage: { name: 'AllInboxRoute', Page: notBuiltYet },
  appWebView: {
    name: 'AppWebViewRoute',
    Page: lazily(async () => (await import('./mediaPages')).WebPage),
  },
  appreciateScreen: { name: 'AppreciateRoute', Page: notBuiltYet },
  awardDetails: { name: 'AwardDetailRoute', Page: notBuiltYet },
  awardListPage: { name: 'AwardListRoute', Page: notBuiltYet },
  benefitsPage: {
    name: 'BenefitsRoute',
    Page: lazily(async () => (await import('#/features/benefits/BenefitsPage')).BenefitsPage),
  },
  branding: { name: 'BrandingRoute', Page: Branding },
  budgetCoOwnerPage: { name: 'BudgetCoOwnersRoute', Page: notBuiltYet },
  budgetDetailsPage: { name: 'BudgetsDetailsRoute', Page: notBuiltYet },
  budgetPage: { name: 'ManageBudgetsRoute', Page: notBuiltYet },
  budgetRequestsPage: { name: 'BudgetRequestsRoute', Page: notBuiltYet },
  celebrationListScreen: {
    name: 'CelebrationListRoute',
    Page: lazily(
      async () =>
        (await import('#/shared/posts/cards/celebrations/CelebrationListPage')).CelebrationListPage,
    ),
  },
  createBudgetPage: { name: 'CreateBudgetRoute', Page: notBuiltYet },
  createGroupScreen: { name: 'CreateGroupsRoute', Page: notBuiltYet },
  createPost: { name: 'CreatePostRoute', Page: notBuiltYet },
  createVideoPost: { name: 'CreateVideoRoute', Page: notBuiltYet },
  editGroupPage: { name: 'EditGroupsRoute', Page: notBuiltYet },
  editPost: { name: 'EditPostRoute', Page: notBuiltYet },
  employeeDirectoryScreen: { name: 'EmployeeDirectoryRoute', Page: notBuiltYet },
  employeeOrgChartPage: { name: 'EmployeeOrgChartRoute', Page: notBuiltYet },
  feedDetail: {
    name: 'FeedDetailsRoute',
    Page: lazily(
      async () => (await import('#/features/feed/details/FeedDetailsPage')).FeedDetailsPage,
    ),
  },
  feedMainPage: {
    name: 'FeedMainRoute',
    Page: lazily(async () => (await import('./mainPages')).Home),
  },
  forwardGroupScreen: {
    name: 'ForwardGroupRoute',
    Page: lazily(async () => (await import('#/shared/groups/ForwardGroupPage')).ForwardGroupPage),
  },
  groupFeedScreen: {
    name: 'GroupsFeedRoute',
    Page: lazily(async () => (await import('#/features/feed/GroupFeedPage')).GroupFeedPage),
  },
  groupInformationScreen: { name: 'GroupsInformationRoute', Page: notBuiltYet },
  groupMembersScreen: { name: 'GroupsMembersRoute', Page: notBuiltYet },
  groupPendingRequestScreen: { name: 'GroupsMembersPendingRoute', Page: notBuiltYet },
  groupRestrictionScreen: { name: 'GroupsRestrictionRoute', Page: notBuiltYet },
  groupSwitchSheet: {
    name: 'GroupSwitchSheet',
    Page: lazily(async () => (await import('#/shared/groups/GroupSwitchSheet')).GroupSwitchSheet),
  },
  helpCenter: {
    name: 'HelpRoute',
    Page: lazily(async () => (await import('#/features/help/HelpPage')).HelpPage),
  },
  imageListScreen: {
    name: 'ImagesListRoute',
    Page: lazily(
      async () => (await import('#/shared/posts/cards/attachments/PostImagesPage')).PostImagesPage,
    ),
  },
  imagesFullScreenPage: {
    name: 'ImagesFullScreenRoute',
    Page: lazily(async () => (await import('./mediaPages')).FullScreenPicture),
  },
  inviteMembersSheet: { name: 'InviteMembersSheet', Page: notBuiltYet },
  leaderboardFilterPage: { name: 'LeaderboardFilterRoute', Page: notBuiltYet },
  leaderboardHelpPage: { name: 'LeaderboardHelpRoute', Page: notBuiltYet },
  leaderboardPage: { name: 'LeaderboardRoute', Page: notBuiltYet },
  login: { name: 'LoginRoute', Page: lazily(async () => (await import('./signInPages')).Login) },
  loginWithPassword: {
    name: 'LoginWithPasswordRoute',
    Page: lazily(async () => (await import('./signInPages')).LoginWithPassword),
  },
  main: { name: 'MainRoute', Page: lazily(async () => (await import('./mainPages')).Main) },
  morePage: {
    name: 'MoreRoute',
    Page: lazily(async () => (await import('#/features/more/MorePage')).MorePage),
  },
  orderHistoryScreen: { name: 'OrderHistoryRoute', Page: notBuiltYet },
  orderHistorySearchScreen: { name: 'OrderHistorySearchRoute', Page: notBuiltYet },
  pageNotFound: {
    name: 'ScreenNotFoundRoute',
    Page: lazily(async () => (await import('./mediaPages')).NotFound),
  },
  recommendationPage: { name: 'RecommendationRoute', Page: notBuiltYet },
  requestPointsPage: { name: 'RequestForPointsRoute', Page: notBuiltYet },
  searchEmployeePage: { name: 'SearchEmployeeRoute', Page: notBuiltYet },
  searchFilterAttachmentScreen: { name: 'SearchFilterAttachmentRoute', Page: notBuiltYet },
  searchFilterScreen: { name: 'SearchFilterRoute', Page: notBuiltYet },
  searchResultScreen: { name: 'SearchResultRoute', Page: notBuiltYet },
  searchScreen: { name: 'SearchRoute', Page: notBuiltYet },
  seeAllGroup: { name: 'GroupRouteSeeAll', Page: notBuiltYet },
  seeAllQuickLinksPage: {
    name: 'SeeAllQuickLinksRoute',
    Page: lazily(
      async () => (await import('#/features/more/SeeAllQuickLinksPage')).SeeAllQuickLinksPage,
    ),
  },
  selectGroupScreen: { name: 'SelectGroupRoute', Page: notBuiltYet },
  shareOnLinkedinScreen: {
    name: 'ShareOnLinkedinRoute',
    Page: lazily(
      async () => (await import('#/shared/posts/linkedin/ShareOnLinkedinPage')).ShareOnLinkedinPage,
    ),
  },
  shareOnLinkedinWebScreen: {
    name: 'ShareOnLinkedinWebRoute',
    Page: lazily(
      async () =>
        (await import('#/shared/posts/linkedin/ShareOnLinkedinWebPage')).ShareOnLinkedinWebPage,
    ),
  },
  sharePointsPage: { name: 'SharePointsRoute', Page: notBuiltYet },
  sharePointsUserListPage: { name: 'SharePointsUserListRoute', Page: notBuiltYet },
  sideMenuPage: {
    name: 'SideMenuRoute',
    Page: lazily(async () => (await import('./mainPages')).SideMenu),
  },
  surveyQuestionsPage: { name: 'SurveyQuestionsRoute', Page: notBuiltYet },
  uploadMediaPage: {
    name: 'UploadMediaRoute',
    Page: lazily(async () => (await import('./composePages')).UploadedImages),
  },
  userProfileSheet: { name: 'UserProfileSheet', Page: notBuiltYet },
  userRewardRecognitionsPage: { name: 'UserRewardRecognitionRoute', Page: notBuiltYet },
  videoPlayerPage: {
    name: 'VideoPlayersRoute',
    Page: lazily(
      async () => (await import('#/shared/posts/cards/attachments/PostVideoPage')).PostVideoPage,
    ),
  },
  wishBoardPage: { name: 'WishBoardRoute', Page: notBuiltYet },
  wishesScreen: { name: 'WishRoute', Page: notBuiltYet },
};
