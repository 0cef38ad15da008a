import { preferences } from '#/core/preferences/preferences';
import { failedUrl } from '#/core/urls/openBrowserUrl';
import { text } from '#/messages/text';
import { confirm } from './confirm';
import { copyText } from './copyText';

/**
 * Shows the address that the device could not open. A phone for work may have no browser, and a browser may
 * hold a new tab back. The pages before the sign-in tell their failures themselves.
 */
export function offerFailedUrl(): void {
  failedUrl.subscribe(async () => {
    // Of a mail address or a telephone number, only what one would write down.
    const address = failedUrl.value?.href.replace(/^(mailto|tel):/, '');
    if (!address || !preferences().get('isLoggedIn')) return;
    const isWanted = await confirm({
      title: text('action_not_available_title'),
      message: address,
      mainButtonTitle: text('copy_link'),
    });
    if (isWanted) await copyText(address, text('link_copied'));
  });
}
