import { setupIonicReact } from '@ionic/react';
import { type ReactNode, StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { appInfoService } from '#/core/config/appInfoService';
import { logBuildConfiguration } from '#/core/config/buildConfiguration';
import { preferences } from '#/core/preferences/preferences';
import { LaunchPicture } from '#/features/start/LaunchPicture';
import { hideSplashScreen } from '#/platform/splashScreen';
import { AppRoot } from '../AppRoot';
import { appBloc } from '../appBloc';
import { AppInitiated } from '../appState';
import { migrateOlderSession } from './olderSession';
import { StartFailedPage } from './StartFailedPage';
import { attempt, reportError, watchUncaughtErrors } from './uncaughtErrors';

/** From the launch of the app to its first page. Only without its stores the app can't run. */
export async function start(): Promise<void> {
  watchUncaughtErrors();
  logBuildConfiguration();
  setupIonicReact({ mode: 'ios' });
  const root = createRoot(document.getElementById('root') as HTMLElement);
  const show = (view: ReactNode) => root.render(<StrictMode>{view}</StrictMode>);
  show(<LaunchPicture />);
  void attempt(hideSplashScreen);

  await attempt(() => appInfoService().load());
  try {
    await preferences.open();
  } catch (error) {
    reportError(error);
    return show(<StartFailedPage />);
  }
  await attempt(migrateOlderSession);
  await appBloc().add(new AppInitiated());
  show(<AppRoot />);

  const { startDeviceServices } = await import('./deviceServices');
  void startDeviceServices();
  // The next page is there by the time that it is needed.
  await (preferences().get('isLoggedIn') ? import('../mainPages') : import('../signInPages'));
}
