import { setupIonicReact } from '@ionic/react';
import { type ReactNode, StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { appInfoService } from '#/core/config/appInfoService';
import { logBuildConfiguration } from '#/core/config/buildConfiguration';
import { preferences } from '#/core/preferences/preferences';
import { ignoreRepeatedPress } from '#/navigation/ignoreRepeatedPress';
import { offerFailedUrl } from '#/navigation/offerFailedUrl';
import { pageTable } from '#/navigation/pages/pageTable';
import { restoreLostFocus } from '#/navigation/restoreFocus';
import { warnAtMaxLength } from '#/navigation/warnAtMaxLength';
import { hideSplashScreen } from '#/platform/splashScreen';
import { ErrorBoundary } from '#/views/frame/ErrorBoundary';
import { enableKeyboardScrolling } from '#/views/frame/keyboardScrolling';
import { preventFileDrops } from '#/views/frame/preventFileDrops';
import { resizeForKeyboard } from '#/views/frame/resizeForKeyboard';
import { supportPageTranslation } from '#/views/frame/supportPageTranslation';
import { allowTextSelection } from '#/views/theme/allowTextSelection';
import { fadeTransition, isMotionReduced } from '#/views/theme/fadeTransition';
import { enablePressFeedback } from '#/views/theme/pressFeedback';
import { AppRoot } from '../AppRoot';
import { appBloc } from '../appBloc';
import { AppInitiated } from '../appState';
import { routes } from '../routes';
import { handleSessionExpiry } from '../session/sessionExpiry';
import { migrateLegacySession } from './legacySession';
import { prefetchUserData } from './prefetchUserData';
import { StartFailedPage } from './StartFailedPage';
import { reportError, runOptionalStep, watchUncaughtErrors } from './uncaughtErrors';

/** Starts the app and shows its first page. Only a failure to open the stored data is fatal. */
export async function start(): Promise<void> {
  watchUncaughtErrors();
  logBuildConfiguration();
  setupIonicReact({
    mode: 'ios',
    // The navigator handles the back button. Ionic would close a popup in addition, such as a leave guard's
    // dialog.
    hardwareBackButton: false,
    navAnimation: isMotionReduced() ? fadeTransition : undefined,
  });
  enablePressFeedback();
  allowTextSelection();
  resizeForKeyboard();
  restoreLostFocus();
  ignoreRepeatedPress();
  supportPageTranslation();
  enableKeyboardScrolling();
  preventFileDrops();
  warnAtMaxLength();
  offerFailedUrl();
  pageTable.replace(routes);
  const element = document.getElementById('root') as HTMLElement;
  const root = createRoot(element, { onCaughtError: reportError });
  const show = (view: ReactNode) =>
    root.render(
      <StrictMode>
        <ErrorBoundary fallback={<StartFailedPage />}>{view}</ErrorBoundary>
      </StrictMode>,
    );
  // The page itself shows the launch screen until the stored data is available.
  void runOptionalStep(hideSplashScreen);
  const appInfo = runOptionalStep(() => appInfoService().load());
  try {
    await preferences.open();
    await appInfo;
  } catch (error) {
    reportError(error);
    return show(<StartFailedPage />);
  }
  await runOptionalStep(migrateLegacySession);
  handleSessionExpiry(appBloc());
  await appBloc().add(new AppInitiated());
  show(<AppRoot />);
  void runOptionalStep(prefetchUserData);
  const { startDeviceServices } = await import('./deviceServices');
  startDeviceServices();
}
