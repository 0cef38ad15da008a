import { IonButton, IonButtons, IonTitle, IonToolbar } from '@ionic/react';
import { close } from 'ionicons/icons';
import { useEffect } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import { accessRights } from '#/models/access/accessRights';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { type MainBloc, mainBloc } from './mainBloc';
import { RefreshSideMenu, SideMenuRedesignApiCall } from './records';
import { SideMenuContent } from './SideMenuContent';

interface SideMenuPageProps {
  /** What follows when the user has confirmed it. */
  readonly signOut: () => void;
}

/** What is the user's own: profile, recognitions, points and orders, team, and the app's settings. */
export function SideMenuPage({ signOut }: SideMenuPageProps) {
  const bloc = mainBloc();
  return (
    <AppScaffold topBar={<TitleBar />} onRefresh={async () => void bloc.add(new RefreshSideMenu())}>
      <Menu bloc={bloc} signOut={signOut} />
    </AppScaffold>
  );
}

function Menu({ bloc, signOut }: SideMenuPageProps & { readonly bloc: MainBloc }) {
  const state = useBloc(bloc, (current) => current);
  useEffect(() => {
    // Rows would be missing that the user has a right to.
    if (accessRights().hasFailed.value) void bloc.add(new RefreshSideMenu());
  }, [bloc]);
  if (state.isSideNavigationLoading) {
    return <LoadingPlaceholderList tile="avatarAndLine" count={7} />;
  }
  const tryAgain = () => void bloc.add(new SideMenuRedesignApiCall());
  return <SideMenuContent state={state} signOut={signOut} onRetry={tryAgain} />;
}

function TitleBar() {
  return (
    <IonToolbar>
      <IonButtons slot="start">
        <IonButton aria-label={text('close')} onClick={() => appNavigator().pop()}>
          <Icon slot="icon-only" icon={close} />
        </IonButton>
      </IonButtons>
      <IonTitle>{text('profile')}</IonTitle>
    </IonToolbar>
  );
}
