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

/** Lets the user connect their LinkedIn account, and then opens the page for sharing the post. */
export function ShareOnLinkedinWebPage({ item, close }: PageProps<'shareOnLinkedinWebScreen'>) {
  const guard = useGuard();
  const openSharePage = async () => {
    if (!(await isConnected()) || !close()) return;
    void appNavigator().push(AppRouteInfo.shareOnLinkedinScreen({ item }));
  };
  // LinkedIn may have opened in another tab.
  useResume(() => guard(openSharePage, { reportError: false }));
  return (
    <AppWebViewPage
      title={text('share_on_linkedin')}
      webUrl={joinUrl(session().baseUrl, '/chef/integration/oauth/start/linkedin').href}
      isAuth
      isAppBar
      close={close}
      onUrlLoaded={(url) => {
        // Several of these URLs can load. The account may be connected only after the last one.
        if (isReturnUrl(url)) void guard(openSharePage);
      }}
    />
  );
}

/** LinkedIn redirects to this page, whether or not the user has agreed. */
const isReturnUrl = (url: URL) =>
  session().isBackendUrl(url) && url.pathname.startsWith('/chef/integration/oauth/verify');
