import { IonApp } from '@ionic/react';
import { Fragment, use, useEffect } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { CommonBlocContext } from '#/core/state/useOwnedBloc';
import { LaunchScreen } from '#/features/start/LaunchScreen';
import { useLanguage } from '#/messages/useLanguage';
import { appNavigator } from '#/navigation/appNavigator';
import { NavigatorView } from '#/navigation/NavigatorView';
import { PageFrame } from '#/navigation/pages/PageFrame';
import { appBloc } from './appBloc';
import { Branding } from './start/Branding';
import { isReloading } from './start/isReloading';

/** The app as a whole. Another language builds it anew: screens read their texts as they render. */
export function AppRoot() {
  const { tag } = useLanguage();
  const first = useObservable(appNavigator().root.pages, ([page]) => page);
  const isStarting = first?.route.variant === 'branding';
  // The toolkit's stack of pages takes its time, which is better spent below the launch picture.
  const fallback = isStarting && (
    <PageFrame>
      <Branding />
    </PageFrame>
  );
  const isStartingAnew = useObservable(isReloading(), (isSoon) => isSoon);
  return (
    <IonApp {...{ inert: isStartingAnew }}>
      <LaunchScreen isOver={!isStarting} />
      <Fragment key={tag}>
        <PageFrame>
          <AppBlocView />
          <NavigatorView fallback={fallback} />
        </PageFrame>
      </Fragment>
    </IonApp>
  );
}

/** What the app's own holder does shows above all pages: its loader, and what went wrong. */
function AppBlocView() {
  const frame = use(CommonBlocContext);
  useEffect(() => {
    appBloc().commonBloc = frame;
  }, [frame]);
  return null;
}
