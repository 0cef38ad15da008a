import { analyticsService } from '#/core/analytics/analyticsService';
import { crashReports } from '#/core/device';
import { appNavigator } from '#/navigation/appNavigator';
import { followBrowserHistory } from '#/navigation/history';
import { onBackButton } from '#/platform/backButton';
import { closeLeftWebPages } from '#/platform/phoneScreen';
import { addMissingLetters } from '#/views/theme/letters';
import { appBloc } from '../appBloc';
import { receiveLinks } from '../links/receiveLinks';
import { followTappedNotifications, showIncomingMessages } from '../push/receiveNotifications';
import { followPushAddress } from '../push/registerDevice';
import { followUser } from '../session/followUser';
import { followChanges } from '../session/recallChanges';
import { followOtherTabs } from './otherTabs';
import { reportPageViews } from './pageViews';
import { attempt } from './uncaughtErrors';

/** What the first page doesn't wait for. Each part may fail, or wait for the user's permission. */
export function startDeviceServices(): void {
  void attempt(closeLeftWebPages);
  onBackButton(() => appNavigator().back());
  reportPageViews();
  followUser();
  followChanges();
  followOtherTabs();
  followTappedNotifications();
  followPushAddress(appBloc());
  void attempt(receiveLinks);
  // Only now: it would change the address that has brought a link.
  followBrowserHistory(appNavigator());
  void attempt(addMissingLetters);
  void attempt(() => crashReports().start());
  void attempt(() => analyticsService().configure());
  void attempt(showIncomingMessages);
}
