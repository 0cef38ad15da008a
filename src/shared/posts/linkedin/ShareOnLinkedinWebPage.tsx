import { useEffect } from 'react';
import { joinAddress } from '#/core/addresses/address';
import { session } from '#/core/session/session';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { Close } from '#/navigation/pages/pageTable';
import { AppWebViewPage } from '#/shared/web/AppWebViewPage';
import { LinkedinAccountChecked, LinkedinBloc } from './linkedinBloc';

interface ShareOnLinkedinWebPageProps {
  readonly item: PostDetailsEntity;
  readonly close: Close;
}

/** Has the user connect their account on LinkedIn's own pages, and goes on to what they want to share. */
export function ShareOnLinkedinWebPage({ item, close }: ShareOnLinkedinWebPageProps) {
  const bloc = useOwnedBloc(() => new LinkedinBloc());
  const isConnected = useBloc(bloc, (state) => state.linkedinAuth.success === 1);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the account is there
  useEffect(() => {
    if (isConnected && close())
      void appNavigator().push(AppRouteInfo.shareOnLinkedinScreen({ item }));
  }, [isConnected]);
  return (
    <AppWebViewPage
      webUrl={joinAddress(session().baseUrl, '/chef/integration/oauth/start/linkedin').href}
      isAuth
      isAppBar
      close={close}
      onUrlLoaded={(address) => {
        if (isWayBack(address)) void bloc.add(new LinkedinAccountChecked());
      }}
    />
  );
}

/** LinkedIn leads back to the service, whatever the user has answered there. */
const isWayBack = (address: URL) =>
  session().isOwn(address) && address.pathname.startsWith('/chef/integration/oauth/verify');
