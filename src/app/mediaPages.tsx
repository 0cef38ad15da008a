/*
 * Connects shared views to the app's navigator, passing it on directly or as a callback that
 * closes the page, so that routes can show them.
 */
import { appNavigator } from '#/navigation/appNavigator';
import { AppWebViewPage } from '#/shared/web/AppWebViewPage';
import { ScreenNotFoundPage } from '#/shared/web/ScreenNotFoundPage';
import { ProfileImageViewer } from '#/views/media/ProfileImageViewer';

type WebPage = Pick<Parameters<typeof AppWebViewPage>[0], 'webUrl' | 'isAuth' | 'isAppBar'>;

/**
 * Looks up the navigator at each call, so it still works after the navigator is replaced.
 */
const close = () => appNavigator().pop();

export const WebPage = (page: WebPage) => <AppWebViewPage {...page} navigator={appNavigator()} />;

export const NotFound = ({ adminUrl }: { readonly adminUrl?: boolean }) => (
  <ScreenNotFoundPage adminUrl={adminUrl} onBack={close} />
);

export const FullScreenPicture = ({ item }: { readonly item: string }) => (
  <ProfileImageViewer item={item} onClose={close} />
);
