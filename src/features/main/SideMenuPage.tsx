/*
 * Frames the side menu with a title bar, pull-to-refresh and a loading placeholder. It works on
 * the shared main bloc, so it shows and refreshes the same state as the main page. Requests go to
 * the bloc as events, and the new state comes back through `useBloc`.
 */
import { IonButton, IonButtons, IonTitle, IonToolbar } from '@ionic/react';
import { close as closeIcon } from 'ionicons/icons';
import { useEffect } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useRefetch } from '#/core/state/useRefetch';
import { text } from '#/messages/text';
import { accessRights } from '#/models/access/accessRights';
import { Icon } from '#/views/art/Icon';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { usePageTitle } from '#/views/frame/PageContext';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { type MainBloc, mainBloc } from './mainBloc';
import { RefreshSideMenu, SideMenuRedesignApiCall } from './records';
import { SideMenuContent } from './SideMenuContent';

interface SideMenuPageProps {
  /** Signs out. Called after the user has confirmed it. */
  readonly signOut: () => void;
  readonly close: () => void;
}

export function SideMenuPage({ signOut, close }: SideMenuPageProps) {
  const bloc = mainBloc();
  // The refresh handler finishes without waiting for the load.
  return (
    <AppScaffold
      topBar={<TitleBar close={close} />}
      onRefresh={async () => void bloc.add(new RefreshSideMenu())}
    >
      <Menu bloc={bloc} signOut={signOut} />
    </AppScaffold>
  );
}

function Menu({ bloc, signOut }: Pick<SideMenuPageProps, 'signOut'> & { readonly bloc: MainBloc }) {
  // Selects the whole state, because `SideMenuContent` receives all of it.
  const state = useBloc(bloc, (current) => current);
  // A quiet refresh runs in the background, so the current menu isn't replaced by the placeholder.
  useRefetch(() => bloc.add(new RefreshSideMenu({ isQuiet: true })));
  // The failure is read when the effect runs, not observed. A failure that comes up later doesn't
  // start another refresh from here.
  useEffect(() => {
    // Retry if the permissions couldn't be loaded. Otherwise, menu items would be missing.
    if (accessRights().failure.value) void bloc.add(new RefreshSideMenu());
  }, [bloc]);
  // This return has to stay below the hooks, since React needs the same hooks in the same order at
  // each render.
  if (state.isSideNavigationLoading) {
    return <LoadingPlaceholderList tile="avatarAndLine" count={7} />;
  }
  // The button only repeats the request for the user, whose failure made it appear.
  // `RefreshSideMenu` would load the team and the access rights as well.
  const tryAgain = () => void bloc.add(new SideMenuRedesignApiCall());
  return <SideMenuContent state={state} signOut={signOut} onRetry={tryAgain} />;
}

function TitleBar({ close }: Pick<SideMenuPageProps, 'close'>) {
  usePageTitle(text('profile'));
  return (
    <IonToolbar>
      <IonButtons slot="start">
        <IonButton aria-label={text('close')} onClick={close}>
          <Icon slot="icon-only" icon={closeIcon} />
        </IonButton>
      </IonButtons>
      <IonTitle>
        <h1>{text('profile')}</h1>
      </IonTitle>
    </IonToolbar>
  );
}
