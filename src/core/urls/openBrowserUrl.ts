import { browser } from '#/core/device';
import { ignoreRepeatedTaps } from '#/core/ignoreRepeatedTaps';
import { AppLogger } from '#/core/logging/appLogger';
import { Observable } from '#/core/observable';
import { safeUrl } from './safeUrl';

/** The last address that the device could not open. */
export const failedUrl = new Observable<URL | undefined>(undefined);

/** Opens an address outside the app; says whether anything was opened. */
export async function openBrowserUrl(address: string): Promise<boolean> {
  AppLogger.info(`Open BrowserUrl:: ${address}`, 'openBrowserUrl');
  const url = safeUrl(address);
  // A link that names a backend is a way to sign in, and the app's own business.
  if (!url || address.includes('base_url')) return false;
  return ignoreRepeatedTaps(url.href, async () => {
    const isOpened = await browser().open(url);
    if (!isOpened) failedUrl.set(url);
    return isOpened;
  });
}
