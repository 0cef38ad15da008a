import { preferences } from '#/core/preferences/preferences';
import { text } from '#/messages/text';
import { may } from '#/models/access/may';
import { AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { openAppreciateFeed } from '#/navigation/openPath';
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

const groupId = /^[0-9a-fA-F-]{50}$/;

/** The first rule that fits decides. */
const rules: readonly Rule[] = [
  [isSection('dashboard'), openDashboard],
  [isSection('budget', 'appreciate'), openBudgets],
  [({ rest }) => rest[0] === 'post', openPost],
  [isSection('leaderboard'), () => push(AppRouteInfo.leaderboardPage())],
  [({ section, rest }) => section === 'redemption' && rest.length > 1, () => {}],
  [isSection('create-appreciation', 'appreciate-feed', 'townhall-appreciate'), openAppreciateFeed],
  [
    ({ section }) => section.startsWith('appreciatelist'),
    ({ rest: [nominationId] }) => nominationId && push(AppRouteInfo.awardDetails({ nominationId })),
  ],
  [
    ({ section, rest }) => section === 'take-survey' && rest[0],
    ({ rest: [surveyId] }) => push(websitePage(`/home/take-survey/${surveyId}`)),
  ],
  [isSection('gift-failure', 'award-rollback', 'points-administration'), showActionNotAvailable],
  [websiteOnly, () => push(AppRouteInfo.pageNotFound())],
  [
    ({ rest }) => rest[0] === 'manage',
    ({ section }) => push(AppRouteInfo.groupInformationScreen({ groupId: section })),
  ],
  [
    ({ section, rest }) => rest.length === 0 && groupId.test(section),
    ({ section }) => push(AppRouteInfo.groupFeedScreen({ groupId: section })),
  ],
];

/** Opens the part of the app that a link names; says whether there is one. */
export async function openSection(url: URL): Promise<boolean> {
  const segments = url.pathname.split('/').filter(Boolean);
  for (const [index, segment] of segments.entries()) {
    const [section, ...rest] = segments.slice(index + 1);
    if (segment !== 'home' || section === undefined) continue;
    const place = { section, rest, url };
    const rule = rules.find(([fits]) => fits(place));
    if (rule) {
      rule[1](place);
      return true;
    }
    await appNavigator().push(AppRouteInfo.pageNotFound({ adminUrl: false }));
  }
  return false;
}

function openDashboard({ url }: Place): void {
  const encoded = url.searchParams.get('profileView');
  const userId = encoded && decoded(encoded);
  if (encoded === null) appNavigator().replaceAll([AppRouteInfo.main()]);
  else if (!userId) push(AppRouteInfo.pageNotFound());
  else {
    appNavigator().pop();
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

function openBudgets({ rest: [page = ''] }: Place): void {
  const isRequest = /pending-budget-request-list|approve-budget-request/.test(page);
  if (isRequest && may('budgets')) push(AppRouteInfo.budgetRequestsPage());
  else if (may('openBudgets')) {
    void appNavigator().popAndPush(AppRouteInfo.budgetPage());
  } else {
    const message =
      preferences().get('disable_budget_message') || text('action_not_available_title');
    appNavigator().showNeutralSnackBar(message);
  }
}

function openPost({ section: groupId, rest }: Place): void {
  const [, postId, part = '', commentId] = rest;
  if (!postId) return;
  push(
    AppRouteInfo.feedDetail({
      postId,
      groupId,
      commentId: part.includes('comment') ? commentId : '',
      fromScreen: 'from_notifications',
    }),
  );
}

function showActionNotAvailable(): void {
  const navigator = appNavigator();
  const childWidget = <ActionNotAvailableView onClose={() => navigator.pop()} />;
  void navigator.showBottomSheet(AppPopupInfo.commonBottomDetailsSheet({ childWidget }));
}
