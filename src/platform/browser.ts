import type { AppLauncherPlugin } from '@capacitor/app-launcher';
import type { BrowserPlugin } from '@capacitor/browser';
import { Capacitor } from '@capacitor/core';
import { openWithoutOverlay } from './nativeOverlays';
import { nativePlugin } from './nativePlugin';

/** What leaves the app: pages in a tab of the browser, mail and telephone numbers in their apps. */
export interface Browser {
  /** False when nothing was opened. */
  open(address: URL): Promise<boolean>;
  /** Closes the page that was opened last. */
  close(): Promise<void>;
  /** An iPhone lays the page over the app, where it would hide what opens next. */
  closeForApp(): Promise<void>;
}

export function createBrowser(): Browser {
  const tabs = nativePlugin<BrowserPlugin>('Browser');
  const apps = nativePlugin<AppLauncherPlugin>('AppLauncher');
  return tabs && apps ? createNativeBrowser(tabs, apps) : createWebBrowser();
}

const isWebPage = ({ protocol }: URL) => /^https?:$/.test(protocol);
const opensOtherApp = ({ protocol }: URL) => /^(mailto|tel):$/.test(protocol);

const createNativeBrowser = (tabs: BrowserPlugin, apps: AppLauncherPlugin): Browser => ({
  async closeForApp() {
    if (Capacitor.getPlatform() === 'ios') await this.close();
  },
  async open(address) {
    if (opensOtherApp(address)) return (await apps.openUrl({ url: address.href })).completed;
    if (!isWebPage(address)) return false;
    // Not through the launcher: it would bring links of our own website back to this app.
    const tab = openWithoutOverlay(() => tabs.open({ url: address.href, toolbarColor: '#ffffff' }));
    // A phone may have no browser, or may not be allowed to use it.
    return tab.then(
      () => true,
      () => false,
    );
  },
  // Its user may have closed it already.
  close: () => tabs.close().catch(() => {}),
});

function createWebBrowser(): Browser {
  let tab: Window | null = null;
  return {
    async open(address) {
      if (opensOtherApp(address)) window.location.assign(address.href);
      if (!isWebPage(address)) return opensOtherApp(address);
      // Other work goes on in Firefox while a tab opens: React's must not be in the middle of an effect.
      await Promise.resolve();
      tab = window.open('about:blank');
      if (!tab) return false;
      // The opened page must not steer this one.
      tab.opener = null;
      tab.location.replace(address.href);
      return true;
    },
    async close() {
      tab?.close();
      tab = null;
    },
    closeForApp: async () => {},
  };
}
