import type { AppLauncherPlugin } from '@capacitor/app-launcher';
import type { BrowserPlugin } from '@capacitor/browser';
import { Capacitor } from '@capacitor/core';
import { openWithoutOverlay } from './nativeOverlays';
import { nativePlugin } from './nativePlugin';

/** Opens web pages in a browser tab, and email addresses and phone numbers in other apps. */
export interface Browser {
  /** Returns false if nothing was opened. */
  open(url: URL): Promise<boolean>;
  close(): Promise<void>;
  /** Closes the browser tab on iOS, where it would cover the app. */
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
  async open(url) {
    if (opensOtherApp(url)) return (await apps.openUrl({ url: url.href })).completed;
    if (!isWebPage(url)) return false;
    // `AppLauncher` would open links to our own website in this app again.
    const tab = openWithoutOverlay(() => tabs.open({ url: url.href, toolbarColor: '#ffffff' }));
    // Fails if the phone has no browser, or doesn't allow its use.
    return tab.then(
      () => true,
      () => false,
    );
  },
  // Fails if the user has already closed the tab.
  close: () => tabs.close().catch(() => {}),
});

function createWebBrowser(): Browser {
  let tab: Window | null = null;
  return {
    async open(url) {
      if (opensOtherApp(url)) window.location.assign(url.href);
      if (!isWebPage(url)) return opensOtherApp(url);
      // Firefox runs other tasks while `window.open` opens a tab. Wait for a microtask, so that
      // they don't interrupt a React effect.
      await Promise.resolve();
      tab = window.open('about:blank');
      if (!tab) return false;
      // The opened page must not control this one.
      tab.opener = null;
      tab.location.replace(url.href);
      return true;
    },
    async close() {
      tab?.close();
      tab = null;
    },
    closeForApp: async () => {},
  };
}
