import { browser } from '#/core/device';
import { ignoreRepeatedTaps } from '#/core/ignoreRepeatedTaps';
import { AppLogger } from '#/core/logging/appLogger';
import { Observable } from '#/core/observable';
import { safeUrl } from './safeUrl';

export const failedUrl = new Observable<URL | undefined>(undefined);

/** Returns false if nothing was opened. */
export async function openBrowserUrl(link: string): Promise<boolean> {
  AppLogger.info(`Open BrowserUrl:: ${link}`, 'openBrowserUrl');
  const url = safeUrl(link);
  // Links with a backend's URL are sign-in links, which the app handles itself.
  if (!url || link.includes('base_url')) return false;
  return ignoreRepeatedTaps(url.href, async () => {
    const isOpened = await browser().open(url);
    if (!isOpened) failedUrl.set(url);
    return isOpened;
  });
}
