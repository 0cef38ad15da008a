import { browser } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { Observable } from '#/core/observable';
import { onceForQuickTaps } from '#/core/onceForQuickTaps';
import { openableAddress } from './openableAddress';

/** The last address that the device could not open. */
export const unopened = new Observable<URL | undefined>(undefined);

/** Opens an address outside the app; says whether anything was opened. */
export async function openBrowserUrl(address: string): Promise<boolean> {
  AppLogger.info(`Open BrowserUrl:: ${address}`, 'openBrowserUrl');
  const url = openableAddress(address);
  // A link that names a backend is a way to sign in, and the app's own business.
  if (!url || address.includes('base_url')) return false;
  return onceForQuickTaps(url.href, async () => {
    const isOpened = await browser().open(url);
    if (!isOpened) unopened.set(url);
    return isOpened;
  });
}
