import { inPath, joinAddress } from '#/core/addresses/address';
import { session } from '#/core/session/session';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppWebViewPage } from '#/shared/web/AppWebViewPage';

/** The wishboard of a colleague's birthday or anniversary. */
export const WishPage = ({ event, dateInfo, userId, close }: PageProps<'wishesScreen'>) => (
  <Wishboard steps={[event, dateInfo, userId]} close={close} />
);

export const WishBoardPage = ({ wishboardId, close }: PageProps<'wishBoardPage'>) => (
  <Wishboard steps={[wishboardId]} close={close} />
);

interface WishboardProps {
  /** What names the board, below all of them. */
  readonly steps: readonly string[];
  readonly close: () => void;
}

/** The company's website has the boards. */
function Wishboard({ steps, close }: WishboardProps) {
  const path = `/home/wishboard/${steps.map(inPath).join('/')}`;
  const { href } = joinAddress(session().baseUrl, path);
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
