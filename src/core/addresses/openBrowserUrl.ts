import { browser } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { parseAddress } from './address';

/** What may leave the app. An address comes from anybody, and a script is one too. */
const openable = new Set(['http:', 'https:', 'mailto:', 'tel:']);

/** Opens an address outside the app; says whether anything was opened. */
export async function openBrowserUrl(address: string): Promise<boolean> {
  AppLogger.info(`Open BrowserUrl:: ${address}`, 'openBrowserUrl');
  const url = parseAddress(address);
  // A link that names a backend is a way to sign in, and the app's own business.
  if (!url || !openable.has(url.protocol) || address.includes('base_url')) return false;
  return browser().open(url.href);
}
