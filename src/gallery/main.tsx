/*
 * Starts the gallery inside the app's own navigation. It signs in, swaps the main page in the page
 * table, installs a navigator that begins at that page, and then renders.
 */
import { IonApp, setupIonicReact } from '@ionic/react';
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import '#/views/theme/theme.css';
import { routes } from '#/app/routes';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { NavigatorView } from '#/navigation/NavigatorView';
import { AppNavigator } from '#/navigation/navigator';
import { pageTable } from '#/navigation/pages/pageTable';
import { enablePressFeedback } from '#/views/theme/pressFeedback';
import { openDemoSession } from './demoSession';
import { Gallery } from './Gallery';

setupIonicReact({ mode: 'ios' });
enablePressFeedback();

/**
 * Replaces the main page of the app with the gallery, so that pages and popups open as in the app.
 */
async function start(element: HTMLElement): Promise<void> {
  await openDemoSession();
  // `main` comes after the spread so that it overrides the app's own entry, while the other routes
  // stay reachable.
  pageTable.replace({ ...routes, main: { name: 'Gallery', page: { load: async () => Gallery } } });
  // Has to be in place before rendering, since `NavigatorView` shows what the navigator holds.
  appNavigator.replace(new AppNavigator(AppRouteInfo.main()));
  createRoot(element).render(
    <StrictMode>
      <IonApp>
        <NavigatorView />
      </IonApp>
    </StrictMode>,
  );
}

void start(document.getElementById('root') as HTMLElement);
