import { Capacitor, CapacitorCookies } from '@capacitor/core';
import type { InAppBrowserPlugin } from '@capgo/capacitor-inappbrowser';
import { nativePlugin } from './nativePlugin';

/** The cookies of websites that were opened inside the app. */
interface Cookies {
  clear(): Promise<void>;
}

export const createCookies = (): Cookies =>
  Capacitor.isNativePlatform() ? nativeCookies : browserCookies;

const nativeCookies: Cookies = {
  async clear() {
    // Keep this order. iOS copies the remaining cookies of web views to its HTTP client, and back.
    await nativePlugin<InAppBrowserPlugin>('CapgoInAppBrowser')?.clearAllCookies();
    await CapacitorCookies.clearAllCookies();
  },
};

/** Browser users manage their cookies themselves, and the app's server sets none. */
const browserCookies: Cookies = { clear: async () => {} };
