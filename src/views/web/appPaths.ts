/*
 * Turns a short in-app path into a page, a web view or a question. openAppPath looks the path up
 * in a table of functions that create routes, then tries two special paths that need something
 * from the caller. It creates routes and popups but shows none itself: the handlers do that, which
 * keeps navigation and signing out in the caller's hands.
 */
import { joinAddress } from '#/core/addresses/address';
import { text } from '#/messages/text';
import { NotificationsTab } from '#/models/enumerations';
import { AppPopupInfo, AppRouteInfo } from '#/models/navigation';

/** The pages that menus, quick links and replies name by a short path. */
const pages: Readonly<Record<string, () => AppRouteInfo>> = {
  '/importantAlerts': () => AppRouteInfo.recommendationPage(),
  '/quickLinks': () => AppRouteInfo.seeAllQuickLinksPage(),
  '/newJoiners': () => celebrations(NotificationsTab.newHires),
  '/birthdays': () => celebrations(NotificationsTab.birthday),
  '/workAnniversary': () => celebrations(NotificationsTab.workAnniversary),
  '/employeeDirectory': () => AppRouteInfo.employeeDirectoryScreen(),
  '/leaderboard': () => AppRouteInfo.leaderboardPage(),
  '/orderHistory': () => AppRouteInfo.orderHistoryScreen({ orderId: '' }),
  '/myBudgets': () => AppRouteInfo.budgetPage(),
  '/helpCenter': () => AppRouteInfo.helpCenter(),
  '/account': () => AppRouteInfo.accountSettingPage(),
  '/accountStatement': () => AppRouteInfo.accountStatementPage(),
  '/appreciations': appreciations,
  '/superSaver': () => AppRouteInfo.benefitsPage({ isCouponsAndDeals: false }),
  '/couponsDeals': () => AppRouteInfo.benefitsPage({ isCouponsAndDeals: true }),
};

/**
 * Can be declared after the table, because the entries call it only when a path is opened.
 */
const celebrations = (notificationsTab: NotificationsTab) =>
  AppRouteInfo.allInboxPage({ isForWishes: true, notificationsTab });

/**
 * The table refers to this function directly while the module loads, which works because function
 * declarations are hoisted. A const in this place would throw there.
 */
export function appreciations(): AppRouteInfo {
  return AppRouteInfo.appreciateScreen({
    initialIndex: 0,
    awardFilterList: [],
    isComingFromSidebar: true,
  });
}

interface AppPathHandlers {
  /** Opens a page above everything. */
  push(page: AppRouteInfo): void;
  /** Asks before the user is signed out. */
  showBottomSheet(question: AppPopupInfo): void;
  /**
   * Runs only when the user confirms the question, as its onPositivePressed.
   */
  signOut(): void;
  /** Where the company's website begins. */
  readonly websiteBase: string;
}

/** Goes where an in-app path leads; one that nobody knows leads nowhere. */
export function openAppPath(path: string, handlers: AppPathHandlers): void {
  // Without the check for an own key, a path such as 'constructor' would find a function that the
  // table inherits from Object, and its result would be pushed as a page.
  const page = Object.hasOwn(pages, path) && pages[path];
  if (page) handlers.push(page());
  else if (path === '/rewardStore') handlers.push(rewardStore(handlers.websiteBase));
  else if (path === 'logout') handlers.showBottomSheet(signOutQuestion(handlers.signOut));
}

const rewardStore = (websiteBase: string) =>
  AppRouteInfo.appWebView({
    webUrl: joinAddress(websiteBase, '/home/redemption/catalog'),
    isAuth: true,
    isAppBar: true,
  });

/**
 * Receives signOut as a bare function, detached from the handlers, so an implementation can't rely
 * on `this`.
 */
const signOutQuestion = (signOut: () => void) =>
  AppPopupInfo.alert({
    title: text('areYouSure'),
    message: text('you_will_be_returned_to_login'),
    mainButtonTitle: text('logout'),
    secondButtonTitle: text('cancel'),
    onPositivePressed: signOut,
  });
