import { preferences } from '#/core/preferences/preferences';
import { failedUrl } from '#/core/urls/openBrowserUrl';
import { text } from '#/messages/text';
import { confirm } from './confirm';
import { copyText } from './copyText';

/**
 * Shows a URL that the device could not open, so that the user can copy it. Work phones may have no browser,
 * and browsers may block new tabs. The pages before the sign-in show their failures themselves.
 */
export function offerFailedUrl(): void {
  failedUrl.subscribe(async () => {
    // Show only the mail address or telephone number, without the scheme.
    const url = failedUrl.value?.href.replace(/^(mailto|tel):/, '');
    if (!url || !preferences().get('isLoggedIn')) return;
    const shouldCopy = await confirm({
      title: text('action_not_available_title'),
      message: url,
      mainButtonTitle: text('copy_link'),
    });
    if (shouldCopy) await copyText(url, text('link_copied'));
  });
}
