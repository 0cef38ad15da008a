import { text } from '#/messages/text';
import { NotificationsTab } from '#/models/enumerations';
import { AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { appNavigator } from './appNavigator';
import { websitePage } from './websitePage';

const celebrations = (notificationsTab: NotificationsTab) =>
  AppRouteInfo.allInboxPage({ isForWishes: true, notificationsTab });

/** The pages that menus, quick links and replies name by a short path. */
const pages: Readonly<Record<string, () => AppRouteInfo>> = {
  '/importantAlerts': () => AppRouteInfo.recommendationPage(),
  '/quickLinks': () => AppRouteInfo.seeAllQuickLinksPage(),
  '/newJoiners': () => celebrations(NotificationsTab.newHires),
  '/birthdays': () => celebrations(NotificationsTab.birthday),
  '/workAnniversary': () => celebrations(NotificationsTab.workAnniversary),
  '/employeeDirectory': () => AppRouteInfo.employeeDirectoryScreen(),
  '/leaderboard': () => AppRouteInfo.leaderboardPage(),
  '/orderHistory': () => AppRouteInfo.orderHistoryScreen(),
  '/myBudgets': () => AppRouteInfo.budgetPage(),
  '/helpCenter': () => AppRouteInfo.helpCenter(),
  '/account': () => AppRouteInfo.accountSettingPage(),
  '/accountStatement': () => AppRouteInfo.accountStatementPage(),
  '/appreciations': () => AppRouteInfo.appreciateScreen({ isComingFromSidebar: true }),
  '/superSaver': () => AppRouteInfo.benefitsPage({ isCouponsAndDeals: false }),
  '/couponsDeals': () => AppRouteInfo.benefitsPage({ isCouponsAndDeals: true }),
  '/rewardStore': () => websitePage('/home/redemption/catalog'),
};

interface Options {
  /** For menus that have a way to sign out: what happens once the user has confirmed it. */
  readonly signOut?: () => void;
}

/**
 * Goes where an in-app path leads, such as "/leaderboard"; one that nobody knows leads nowhere. Ends
 * when the page there has closed.
 */
export async function openPath(path: string, { signOut }: Options = {}): Promise<void> {
  if (path === 'logout') askToSignOut(signOut);
  else if (Object.hasOwn(pages, path)) await appNavigator().push(pages[path]?.() as AppRouteInfo);
}

/** The page of the website on which colleagues are recognised. Ends when it has closed. */
export async function openAppreciateFeed(): Promise<void> {
  await appNavigator().push(websitePage('/home/appreciate-feed', { isAppBar: false }));
}

function askToSignOut(signOut: (() => void) | undefined): void {
  const question = AppPopupInfo.alert({
    title: text('areYouSure'),
    message: text('you_will_be_returned_to_login'),
    mainButtonTitle: text('logout'),
    secondButtonTitle: text('cancel'),
    onPositivePressed: signOut,
  });
  void appNavigator().showBottomSheet(question);
}
