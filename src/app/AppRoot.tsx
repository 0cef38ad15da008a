import { IonApp } from '@ionic/react';
import { Fragment, use, useEffect } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { CommonBlocContext } from '#/core/state/useOwnedBloc';
import { LaunchPicture } from '#/features/start/LaunchPicture';
import { useLanguage } from '#/messages/useLanguage';
import { appNavigator } from '#/navigation/appNavigator';
import { NavigatorView } from '#/navigation/NavigatorView';
import { PageFrame } from '#/navigation/pages/PageFrame';
import { appBloc } from './appBloc';
import { Branding } from './start/Branding';
import { startingAnew } from './start/startingAnew';

/** The app as a whole. Another language builds it anew: screens read their texts as they render. */
export function AppRoot() {
  const { tag } = useLanguage();
  const first = useObservable(appNavigator().root.pages, ([page]) => page);
  const isStarting = first?.route.variant === 'branding';
  // The toolkit's stack of pages takes its time, which is better spent below the launch picture.
  const instead = isStarting && (
    <PageFrame>
      <Branding />
    </PageFrame>
  );
  const isStartingAnew = useObservable(startingAnew(), (isSoon) => isSoon);
  return (
    <IonApp {...{ inert: isStartingAnew }}>
      <LaunchPicture isOver={!isStarting} />
      <Fragment key={tag}>
        <PageFrame>
          <AppBlocFrame />
          <NavigatorView instead={instead} />
        </PageFrame>
      </Fragment>
    </IonApp>
  );
}

/** What the app's own holder does shows above all pages: its loader, and what went wrong. */
function AppBlocFrame() {
  const frame = use(CommonBlocContext);
  useEffect(() => {
    appBloc().commonBloc = frame;
  }, [frame]);
  return null;
}
