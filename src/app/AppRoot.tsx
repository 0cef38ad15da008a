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

/**
 * The root of the app. A change of the language remounts everything, since screens read their texts while
 * rendering.
 */
export function AppRoot() {
  const { tag } = useLanguage();
  const firstPage = useObservable(appNavigator().root.pages, ([page]) => page);
  const isStarting = firstPage?.route.variant === 'branding';
  const isReloadingPages = useObservable(isReloading(), (isSoon) => isSoon);
  // Ionic's page stack is slow to create. Don't load it until start-up has finished, behind the launch
  // screen. When a session ends, only the launch screen stays until the app restarts.
  const fallback = isStarting && <PageFrame>{!isReloadingPages && <Branding />}</PageFrame>;
  return (
    <IonApp {...{ inert: isReloadingPages }}>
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

/** Shows the loader and the errors of `appBloc` above all pages. */
function AppBlocView() {
  const commonBloc = use(CommonBlocContext);
  useEffect(() => {
    appBloc().commonBloc = commonBloc;
  }, [commonBloc]);
  return null;
}
