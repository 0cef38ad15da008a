import { session } from '#/core/session/session';
import { useGuard } from '#/core/state/useGuard';
import { useResume } from '#/core/state/useResume';
import { joinUrl } from '#/core/urls/url';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppWebViewPage } from '#/shared/web/AppWebViewPage';
import { isConnected } from './isConnected';

/** Has the user connect their account on LinkedIn's own pages, and goes on to what they want to share. */
export function ShareOnLinkedinWebPage({ item, close }: PageProps<'shareOnLinkedinWebScreen'>) {
  const guard = useGuard();
  const goOn = async () => {
    if (!(await isConnected()) || !close()) return;
    void appNavigator().push(AppRouteInfo.shareOnLinkedinScreen({ item }));
  };
  // LinkedIn may have had to open in a tab of its own.
  useResume(() => guard(goOn, { reportError: false }));
  return (
    <AppWebViewPage
      title={text('share_on_linkedin')}
      webUrl={joinUrl(session().baseUrl, '/chef/integration/oauth/start/linkedin').href}
      isAuth
      isAppBar
      close={close}
      onUrlLoaded={(address) => {
        // Of several such addresses only the last may find the account connected.
        if (isReturnUrl(address)) void guard(goOn);
      }}
    />
  );
}

/** LinkedIn leads back to the service, whatever the user has answered there. */
const isReturnUrl = (address: URL) =>
  session().isBackendUrl(address) && address.pathname.startsWith('/chef/integration/oauth/verify');
