import { analyticsService } from '#/core/analytics/analyticsService';
import { crashReports } from '#/core/device';
import { appNavigator } from '#/navigation/appNavigator';
import { syncBrowserHistory } from '#/navigation/browserHistory';
import { onBackButton } from '#/platform/backButton';
import { closeOrphanedWebPages } from '#/platform/nativeOverlays';
import { loadMissingFonts } from '#/views/theme/fallbackFonts';
import { appBloc } from '../appBloc';
import { receiveLinks } from '../links/receiveLinks';
import { openTappedNotifications, showIncomingMessages } from '../push/receiveNotifications';
import { updatePushToken } from '../push/registerDevice';
import { reportCurrentUser } from '../session/reportCurrentUser';
import { watchSubmissions } from '../session/resumeSubmissions';
import { reportPageViews } from './pageViews';
import { syncTabs } from './syncTabs';
import { runOptionalStep } from './uncaughtErrors';

/** Starts everything that the first page doesn't need. Each step may fail, or wait for a permission. */
export function startDeviceServices(): void {
  void runOptionalStep(closeOrphanedWebPages);
  onBackButton(() => appNavigator().back());
  reportPageViews();
  reportCurrentUser();
  watchSubmissions();
  syncTabs();
  openTappedNotifications();
  updatePushToken(appBloc());
  void runOptionalStep(receiveLinks);
  // Do this last, because it changes the URL that `receiveLinks` reads.
  syncBrowserHistory(appNavigator());
  void runOptionalStep(loadMissingFonts);
  void runOptionalStep(() => crashReports().start());
  void runOptionalStep(() => analyticsService().configure());
  void runOptionalStep(showIncomingMessages);
}
