import { preferences } from '#/core/preferences/preferences';
import { encodePathSegment } from '#/core/urls/url';
import { text } from '#/messages/text';
import { accessRights } from '#/models/access/accessRights';
import { hasPermission } from '#/models/access/permissions';
import { BottomTab } from '#/models/enumerations';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { openAppreciateFeed } from '#/navigation/openPath';
import { openSheet } from '#/navigation/openSheet';
import { pathSegments, routeForPath } from '#/navigation/routePaths';
import { showUserProfile } from '#/navigation/showUserProfile';
import { websiteRoute } from '#/navigation/websiteRoute';
import { fromBase64 } from '#/platform/base64';
import { ActionNotAvailableView } from '#/views/popup/ActionNotAvailableView';

/** The path of a link below "/home/". */
interface LinkPath {
  readonly section: string;
  readonly rest: readonly string[];
  readonly url: URL;
}

type LinkRule = readonly [matches: (path: LinkPath) => unknown, open: (path: LinkPath) => unknown];

const isSection =
  (...names: readonly string[]) =>
  ({ section }: LinkPath) =>
    names.includes(section);

const openRoute = (page: AppRouteInfo) => void appNavigator().push(page);

const isWebsiteOnly = isSection(
  'merchandise',
  'employee-benefits',
  'gift-cards-vouchers',
  'experience-activities',
  'points-history',
  'profile-settings',
  'report-insights',
  'creategroup',
  'groups',
  'jury-awards',
  'manage-leaderboard',
  'organisation-values',
  'todaysAnniversaries',
  'todaysNewjoinees',
  'todaysBirthday',
  'notification',
  'add-sap-company',
);

/** Links that need more than a look-up in the page table. The first rule that matches is used. */
const rules: readonly LinkRule[] = [
  [isSection('dashboard'), openDashboard],
  [isSection('more'), () => showMain(BottomTab.more)],
  [isSection('budget', 'appreciate'), openBudgets],
  [({ rest }) => rest[0] === 'post', openPost],
  // If the group is unknown, its segment in the link is empty: "/home//post/7".
  [
    ({ section, rest }) => section === 'post' && rest[0],
    ({ rest, url }) =>
      openPost({ section: preferences().get('groupID'), rest: ['post', ...rest], url }),
  ],
  [({ section, rest }) => section === 'redemption' && rest.length > 1, () => {}],
  [isSection('create-appreciation', 'appreciate-feed', 'townhall-appreciate'), openAppreciateFeed],
  [
    ({ section }) => section.startsWith('appreciatelist'),
    ({ rest }) => openPage(['appreciatelist', ...rest]),
  ],
  [
    ({ section, rest }) => section === 'take-survey' && rest[0],
    ({ rest: [surveyId = ''] }) =>
      openRoute(websiteRoute(`/home/take-survey/${encodePathSegment(surveyId)}`)),
  ],
  [isSection('gift-failure', 'award-rollback', 'points-administration'), showActionNotAvailable],
  [isWebsiteOnly, () => openRoute(AppRouteInfo.pageNotFound())],
];

/** Opens the page of the app for a link. Returns `false` if there is none. */
export async function openSection(url: URL): Promise<boolean> {
  const segments = pathSegments(url.pathname);
  for (const [index, segment] of segments.entries()) {
    const [section, ...rest] = segments.slice(index + 1);
    if (segment !== 'home' || section === undefined) continue;
    const path = { section, rest, url };
    const rule = rules.find(([matches]) => matches(path));
    if (rule) rule[1](path);
    if (rule || openPage([section, ...rest], url.searchParams)) return true;
    await appNavigator().push(AppRouteInfo.pageNotFound({ adminUrl: false }));
  }
  return false;
}

function openPage(segments: readonly string[], query?: URLSearchParams): boolean {
  const page = routeForPath(segments, query);
  if (page) openRoute(page);
  return page !== undefined;
}

function showMain(initialBottomTab?: BottomTab): void {
  const navigator = appNavigator();
  if (navigator.backToFirst()) navigator.replaceAll([AppRouteInfo.main({ initialBottomTab })]);
}

function openDashboard({ url }: LinkPath): void {
  const encodedUserId = url.searchParams.get('profileView');
  const userId = encodedUserId && decodeBase64(encodedUserId);
  if (encodedUserId === null) showMain();
  else if (!userId) openRoute(AppRouteInfo.pageNotFound());
  else {
    if (!appNavigator().hasLeaveGuard) appNavigator().pop();
    void showUserProfile(userId);
  }
}

function decodeBase64(base64: string): string | undefined {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(fromBase64(base64));
  } catch {
    return undefined;
  }
}

async function openBudgets({ rest }: LinkPath): Promise<void> {
  const areRightsKnown = () => preferences().get('are_rights_known');
  // Right after the sign-in, the permissions aren't loaded yet.
  if (!areRightsKnown()) await accessRights().refresh();
  const isRequest = /pending-budget-request-list|approve-budget-request/.test(rest[0] ?? '');
  if (isRequest && hasPermission('budgets')) openRoute(AppRouteInfo.budgetRequestsPage());
  else if (hasPermission('openBudgets') || !areRightsKnown()) {
    void appNavigator().popAndPush(routeForPath(['budget', ...rest]) ?? AppRouteInfo.budgetPage());
  } else {
    const message =
      preferences().get('disable_budget_message') || text('action_not_available_title');
    appNavigator().showNeutralSnackBar(message);
  }
}

function openPost({ section: groupId, rest }: LinkPath): void {
  const [, postId, part = '', comment = ''] = rest;
  if (!postId) return;
  const commentId = part.includes('comment') ? comment : '';
  openRoute(
    AppRouteInfo.feedDetail({ postId, groupId, commentId, fromScreen: 'from_notifications' }),
  );
}

function showActionNotAvailable(): void {
  void openSheet((close) => <ActionNotAvailableView onClose={close} />, { hasDragHandle: false });
}
