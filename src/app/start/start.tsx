import { setupIonicReact } from '@ionic/react';
import { type ReactNode, StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { analyticsService } from '#/core/analytics/analyticsService';
import { appInfoService } from '#/core/config/appInfoService';
import { logBuildConfiguration } from '#/core/config/buildConfiguration';
import { preferences } from '#/core/preferences/preferences';
import { appNavigator } from '#/navigation/appNavigator';
import { keepFocus } from '#/navigation/keepFocus';
import { pageTable } from '#/navigation/pages/pageTable';
import { protectNextRow } from '#/navigation/protectNextRow';
import { tellOfFullFields } from '#/navigation/tellOfFullFields';
import { tellOfUnopened } from '#/navigation/tellOfUnopened';
import { hideSplashScreen } from '#/platform/splashScreen';
import { makeRoomForKeyboard } from '#/views/frame/makeRoomForKeyboard';
import { outlastTranslation } from '#/views/frame/outlastTranslation';
import { refuseDrops } from '#/views/frame/refuseDrops';
import { scrollByKeys } from '#/views/frame/scrollByKeys';
import { WithoutFailure } from '#/views/frame/WithoutFailure';
import { fade, isMotionReduced } from '#/views/theme/fade';
import { keepSelections } from '#/views/theme/keepSelections';
import { showPresses } from '#/views/theme/showPresses';
import { AppRoot } from '../AppRoot';
import { appBloc } from '../appBloc';
import { AppInitiated } from '../appState';
import { routes } from '../routes';
import { followSessionExpiry } from '../session/sessionExpiry';
import { askEarly } from './askEarly';
import { migrateOlderSession } from './olderSession';
import { StartFailedPage } from './StartFailedPage';
import { attempt, reportError, watchUncaughtErrors } from './uncaughtErrors';

/** From the launch of the app to its first page. Only without its stores the app can't run. */
export async function start(): Promise<void> {
  watchUncaughtErrors();
  logBuildConfiguration();
  setupIonicReact({
    mode: 'ios',
    focusManagerPriority: ['heading'],
    // The navigator goes back; the toolkit would close one thing more, such as its question.
    hardwareBackButton: false,
    navAnimation: isMotionReduced() ? fade : undefined,
  });
  showPresses();
  keepSelections();
  makeRoomForKeyboard();
  keepFocus();
  protectNextRow();
  outlastTranslation();
  scrollByKeys();
  refuseDrops();
  tellOfFullFields();
  tellOfUnopened();
  pageTable.replace(routes);
  const element = document.getElementById('root') as HTMLElement;
  const root = createRoot(element, { onCaughtError: reportError });
  const show = (view: ReactNode) =>
    root.render(
      <StrictMode>
        <WithoutFailure instead={<StartFailedPage />}>{view}</WithoutFailure>
      </StrictMode>,
    );
  // The page itself shows the launch picture until the stores are open.
  void attempt(hideSplashScreen);
  const appInfo = attempt(() => appInfoService().load());
  try {
    await preferences.open();
    await appInfo;
  } catch (error) {
    reportError(error);
    return show(<StartFailedPage />);
  }
  await attempt(migrateOlderSession);
  followSessionExpiry({ navigator: appNavigator(), analytics: analyticsService() });
  await appBloc().add(new AppInitiated());
  show(<AppRoot />);
  void attempt(askEarly);
  const { startDeviceServices } = await import('./deviceServices');
  startDeviceServices();
}
