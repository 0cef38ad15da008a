import { IonButton, IonButtons, IonIcon, IonTitle, IonToolbar } from '@ionic/react';
import { close } from 'ionicons/icons';
import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { mainBloc } from './mainBloc';
import { RefreshSideMenu, SideMenuRedesignApiCall } from './records';
import { SideMenuContent } from './SideMenuContent';

interface SideMenuPageProps {
  /** What follows when the user has confirmed it. */
  readonly signOut: () => void;
}

/** What is the user's own: profile, recognitions, points and orders, team, and the app's settings. */
export function SideMenuPage({ signOut }: SideMenuPageProps) {
  const bloc = mainBloc();
  const state = useBloc(bloc, (current) => current);
  const hasFailed = state.onSideNavError !== '' && state.accountItemSideMenuList.length === 0;
  return (
    <AppScaffold topBar={<TitleBar />} onRefresh={async () => void bloc.add(new RefreshSideMenu())}>
      {state.isSideNavigationLoading && <LoadingPlaceholderList tile="avatarAndLine" count={7} />}
      {!state.isSideNavigationLoading && hasFailed && (
        <IonButton
          fill="clear"
          expand="block"
          onClick={() => bloc.add(new SideMenuRedesignApiCall())}
        >
          {text('retry')}
        </IonButton>
      )}
      {!state.isSideNavigationLoading && !hasFailed && (
        <SideMenuContent state={state} signOut={signOut} />
      )}
    </AppScaffold>
  );
}

function TitleBar() {
  return (
    <IonToolbar>
      <IonButtons slot="start">
        <IonButton aria-label={text('close')} onClick={() => appNavigator().pop()}>
          <IonIcon slot="icon-only" icon={close} />
        </IonButton>
      </IonButtons>
      <IonTitle>{text('profile')}</IonTitle>
    </IonToolbar>
  );
}
