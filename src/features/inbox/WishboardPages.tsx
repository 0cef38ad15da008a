import { session } from '#/core/session/session';
import { encodePathSegment, joinUrl } from '#/core/urls/url';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppWebViewPage } from '#/shared/web/AppWebViewPage';

/** The wishboard of a colleague's birthday or anniversary. */
export const WishPage = ({ event, dateInfo, userId, close }: PageProps<'wishesScreen'>) => (
  <Wishboard pathSegments={[event, dateInfo, userId]} close={close} />
);

export const WishBoardPage = ({ wishboardId, close }: PageProps<'wishBoardPage'>) => (
  <Wishboard pathSegments={[wishboardId]} close={close} />
);

interface WishboardProps {
  /** What names the board, below all of them. */
  readonly pathSegments: readonly string[];
  readonly close: () => void;
}

/** The company's website has the boards. */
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
