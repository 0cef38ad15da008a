import { inPath } from '#/core/addresses/address';
import { preferences } from '#/core/preferences/preferences';
import { text } from '#/messages/text';
import { accessRights } from '#/models/access/accessRights';
import { may } from '#/models/access/may';
import { BottomTab } from '#/models/enumerations';
import { AppRouteInfo } from '#/models/navigation';
import { routeAt, stepsIn } from '#/navigation/addresses';
import { appNavigator } from '#/navigation/appNavigator';
import { openAppreciateFeed } from '#/navigation/openPath';
import { openSheet } from '#/navigation/openSheet';
import { showUserProfile } from '#/navigation/showUserProfile';
import { websitePage } from '#/navigation/websitePage';
import { fromBase64 } from '#/platform/base64';
import { ActionNotAvailableView } from '#/views/popup/ActionNotAvailableView';

/** The steps of a link's path behind "home". */
interface Place {
  readonly section: string;
  readonly rest: readonly string[];
  readonly url: URL;
}

type Rule = readonly [fits: (place: Place) => unknown, open: (place: Place) => unknown];

const isSection =
  (...names: readonly string[]) =>
  ({ section }: Place) =>
    names.includes(section);

const push = (page: AppRouteInfo) => void appNavigator().push(page);

/** Only the website has these. */
const websiteOnly = isSection(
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

/** What leads elsewhere than to a page, or asks for a right first. The first rule that fits decides. */
const rules: readonly Rule[] = [
  [isSection('dashboard'), openDashboard],
  [isSection('more'), () => showMain(BottomTab.more)],
  [isSection('budget', 'appreciate'), openBudgets],
  [({ rest }) => rest[0] === 'post', openPost],
  // The group's place is empty in links made where none was known: "/home//post/7".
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
    ({ rest: [surveyId = ''] }) => push(websitePage(`/home/take-survey/${inPath(surveyId)}`)),
  ],
  [isSection('gift-failure', 'award-rollback', 'points-administration'), showActionNotAvailable],
  [websiteOnly, () => push(AppRouteInfo.pageNotFound())],
];

/** Opens the part of the app that a link names; says whether there is one. */
export async function openSection(url: URL): Promise<boolean> {
  const segments = stepsIn(url.pathname);
  for (const [index, segment] of segments.entries()) {
    const [section, ...rest] = segments.slice(index + 1);
    if (segment !== 'home' || section === undefined) continue;
    const place = { section, rest, url };
    const rule = rules.find(([fits]) => fits(place));
    if (rule) rule[1](place);
    if (rule || openPage([section, ...rest], url.searchParams)) return true;
    await appNavigator().push(AppRouteInfo.pageNotFound({ adminUrl: false }));
  }
  return false;
}

function openPage(steps: readonly string[], query?: URLSearchParams): boolean {
  const page = routeAt(steps, query);
  if (page) push(page);
  return page !== undefined;
}

function showMain(initialBottomTab?: BottomTab): void {
  const navigator = appNavigator();
  if (navigator.backToFirst()) navigator.replaceAll([AppRouteInfo.main({ initialBottomTab })]);
}

function openDashboard({ url }: Place): void {
  const encoded = url.searchParams.get('profileView');
  const userId = encoded && decoded(encoded);
  if (encoded === null) showMain();
  else if (!userId) push(AppRouteInfo.pageNotFound());
  else {
    if (!appNavigator().isHeld) appNavigator().pop();
    void showUserProfile(userId);
  }
}

function decoded(base64: string): string | undefined {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(fromBase64(base64));
  } catch {
    return undefined;
  }
}

async function openBudgets({ rest }: Place): Promise<void> {
  const areRightsKnown = () => preferences().get('are_rights_known');
  // Right after the sign-in the user's rights aren't known yet.
  if (!areRightsKnown()) await accessRights().refresh();
  const isRequest = /pending-budget-request-list|approve-budget-request/.test(rest[0] ?? '');
  if (isRequest && may('budgets')) push(AppRouteInfo.budgetRequestsPage());
  else if (may('openBudgets') || !areRightsKnown()) {
    void appNavigator().popAndPush(routeAt(['budget', ...rest]) ?? AppRouteInfo.budgetPage());
  } else {
    const message =
      preferences().get('disable_budget_message') || text('action_not_available_title');
    appNavigator().showNeutralSnackBar(message);
  }
}

function openPost({ section: groupId, rest }: Place): void {
  const [, postId, part = '', comment = ''] = rest;
  if (!postId) return;
  const commentId = part.includes('comment') ? comment : '';
  push(AppRouteInfo.feedDetail({ postId, groupId, commentId, fromScreen: 'from_notifications' }));
}

function showActionNotAvailable(): void {
  void openSheet((close) => <ActionNotAvailableView onClose={close} />, { hasHandle: false });
}
