import { setupIonicReact } from '@ionic/react';
import { type ReactNode, StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { appInfoService } from '#/core/config/appInfoService';
import { logBuildConfiguration } from '#/core/config/buildConfiguration';
import { preferences } from '#/core/preferences/preferences';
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
  await attempt(() => appInfoService().load());
  try {
    await preferences.open();
  } catch (error) {
    reportError(error);
    return show(<StartFailedPage />);
  }
  await attempt(migrateOlderSession);
  await appBloc().add(new AppInitiated());
  await show(<AppRoot />);
  const { startDeviceServices } = await import('./deviceServices');
  await startDeviceServices();
}

/** Takes the launch picture away as soon as there is something else to see. */
async function show(view: ReactNode): Promise<void> {
  const place = document.getElementById('root');
  if (place) createRoot(place).render(<StrictMode>{view}</StrictMode>);
  await attempt(hideSplashScreen);
}
