import { openBrowserUrl } from '#/core/urls/openBrowserUrl';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';

/** Opens a page in the browser. Shows an error if that isn't possible. */
export async function openWebsite(url: string): Promise<void> {
  if (await openBrowserUrl(url)) return;
  appNavigator().showErrorSnackBar(text('something_went_wrong'));
}
