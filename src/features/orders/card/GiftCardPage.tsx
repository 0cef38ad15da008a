import type { PageProps } from '#/navigation/pages/pageTable';
import { AppWebViewPage } from '#/shared/web/AppWebViewPage';

/** A gift card that is a web page of its shop. It opens without the user's session. */
export const GiftCardPage = ({ address: url, close }: PageProps<'giftCardPage'>) => (
  <AppWebViewPage webUrl={url} isAuth={false} isAppBar isSecret close={close} />
);
