import { openBrowserUrl } from '#/core/urls/openBrowserUrl';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';

/** Opens a page of the website in the browser, or says that it can't. */
export async function openWebsite(address: string): Promise<void> {
  if (await openBrowserUrl(address)) return;
  appNavigator().showErrorSnackBar(text('something_went_wrong'));
}
