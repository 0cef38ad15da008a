import { IonApp } from '@ionic/react';
import { use, useEffect } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { CommonBlocContext } from '#/core/state/useOwnedBloc';
import { LaunchPicture } from '#/features/start/LaunchPicture';
import { useLanguage } from '#/messages/useLanguage';
import { appNavigator } from '#/navigation/appNavigator';
import { followBrowserHistory } from '#/navigation/history';
import { NavigatorView } from '#/navigation/NavigatorView';
import { PageFrame } from '#/navigation/PageFrame';
import type { OpenPage } from '#/navigation/pageStack';
import { PageTableContext } from '#/navigation/pageTable';
import { appBloc } from './appBloc';
import { routes } from './routes';

/** The app as a whole. Another language builds it anew: screens read their texts as they render. */
export function AppRoot() {
  const { tag } = useLanguage();
  const isStarting = useObservable(appNavigator().root.pages, isBranding);
  useEffect(() => followBrowserHistory(appNavigator()), []);
  return (
    <IonApp key={tag}>
      <LaunchPicture isOver={!isStarting} />
      <PageTableContext value={routes}>
        <PageFrame>
          <AppBlocFrame />
          <NavigatorView />
        </PageFrame>
      </PageTableContext>
    </IonApp>
  );
}

const isBranding = ([first]: readonly OpenPage[]) => first?.route.variant === 'branding';

/** What the app's own holder does shows above all pages: its loader, and what went wrong. */
function AppBlocFrame() {
  const frame = use(CommonBlocContext);
  useEffect(() => {
    appBloc().commonBloc = frame;
  }, [frame]);
  return null;
}
