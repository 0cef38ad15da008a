import { inPath, joinAddress } from '#/core/addresses/address';
import { session } from '#/core/session/session';
import { text } from '#/messages/text';
import { AppWebViewPage } from '#/shared/web/AppWebViewPage';

interface WishboardViewProps {
  /** What names the board, below all of them. */
  readonly steps: readonly string[];
  readonly close: () => void;
}

/** The company's website has the boards. */
export function WishboardView({ steps, close }: WishboardViewProps) {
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
