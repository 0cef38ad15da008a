import { Capacitor, CapacitorCookies } from '@capacitor/core';
import type { InAppBrowserPlugin } from '@capgo/inappbrowser';
import { nativePlugin } from './nativePlugin';

/** The cookies of websites that were opened inside the app. */
interface Cookies {
  clear(): Promise<void>;
}

export const createCookies = (): Cookies =>
  Capacitor.isNativePlatform() ? nativeCookies : browserCookies;

const nativeCookies: Cookies = {
  async clear() {
    // In this order: an iPhone copies what its web views have left to its HTTP client, and back again.
    await nativePlugin<InAppBrowserPlugin>('InAppBrowser')?.clearAllCookies();
    await CapacitorCookies.clearAllCookies();
  },
};

/** In a browser they belong to its user, and the app's own server leaves none. */
const browserCookies: Cookies = { clear: async () => {} };
