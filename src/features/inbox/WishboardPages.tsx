import { session } from '#/core/session/session';
import { encodePathSegment, joinUrl } from '#/core/urls/url';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppWebViewPage } from '#/shared/web/AppWebViewPage';

/** Shows the wishboard for a colleague's birthday or work anniversary. */
export const WishPage = ({ event, dateInfo, userId, close }: PageProps<'wishesScreen'>) => (
  <Wishboard pathSegments={[event, dateInfo, userId]} close={close} />
);

export const WishBoardPage = ({ wishboardId, close }: PageProps<'wishBoardPage'>) => (
  <Wishboard pathSegments={[wishboardId]} close={close} />
);

interface WishboardProps {
  /** The part of the URL path that identifies the wishboard. */
  readonly pathSegments: readonly string[];
  readonly close: () => void;
}

/** Shows a page of the company's website, because the app has no wishboards. */
function Wishboard({ pathSegments, close }: WishboardProps) {
  const path = `/home/wishboard/${pathSegments.map(encodePathSegment).join('/')}`;
  const { href } = joinUrl(session().baseUrl, path);
  return (
    <AppWebViewPage
      webUrl={href}
      title={text('home_wish_someone')}
      isAuth
      isAppBar
      canZoom
      close={close}
    />
  );
}
