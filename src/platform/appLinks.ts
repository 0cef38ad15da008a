import type { AppPlugin } from '@capacitor/app';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

interface AppLinks {
  initial(): Promise<string | undefined>;
  /** Calls the listener for links that arrive while the app is running. */
  onLink(listener: (link: string) => void): StopListening;
}

export function createAppLinks(): AppLinks {
  const plugin = nativePlugin<AppPlugin>('App');
  return plugin ? fromPlugin(plugin) : createBrowserAppLinks();
}

/**
 * Stores the last link, so that it is opened only once. iOS may reload an app in the background to
 * free memory, and `getLaunchUrl` then returns the last link again, whose sign-in ticket is already
 * used.
 */
const LAST_LINK_KEY = 'lastLink';

const fromPlugin = (plugin: AppPlugin): AppLinks => ({
  async initial() {
    const link = (await plugin.getLaunchUrl())?.url;
    if (!link || link === sessionStorage.getItem(LAST_LINK_KEY)) return undefined;
    sessionStorage.setItem(LAST_LINK_KEY, link);
    return link;
  },
  onLink: (listener) =>
    createStopListening(
      plugin.addListener('appUrlOpen', ({ url }) => {
        sessionStorage.setItem(LAST_LINK_KEY, url);
        listener(url);
      }),
    ),
});

/** Each link loads the app again in a browser, so no links arrive later. */
function createBrowserAppLinks(): AppLinks {
  const { pathname, search, href } = window.location;
  const link = pathname === '/' && !search ? undefined : href;
  // Remove the link from the address bar, unless it opens a page. It may contain a sign-in ticket,
  // which a reload must not use again.
  if (link && !pathname.startsWith('/home/')) {
    window.history.replaceState(window.history.state, '', '/');
  }
  return { initial: async () => link, onLink: () => () => {} };
}
