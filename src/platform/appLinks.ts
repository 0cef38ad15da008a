import type { AppPlugin } from '@capacitor/app';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

interface AppLinks {
  /** The link that started the app, if one did. */
  initial(): Promise<string | undefined>;
  /** Links that arrive while the app runs. */
  onLink(listener: (link: string) => void): StopListening;
}

export function createAppLinks(): AppLinks {
  const plugin = nativePlugin<AppPlugin>('App');
  return plugin ? fromPlugin(plugin) : createBrowserAppLinks();
}

/**
 * An iPhone that needs memory ends the page of an app in the background and loads it anew later. It
 * then still names the last link, whose ticket has been used.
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

/** A browser follows a link by loading the app at its address, and loads it anew for the next one. */
function createBrowserAppLinks(): AppLinks {
  const { pathname, search, href } = window.location;
  const link = pathname === '/' && !search ? undefined : href;
  // Any other than a page's may hold a ticket, and a reload must not follow it again.
  if (link && !pathname.startsWith('/home/')) {
    window.history.replaceState(window.history.state, '', '/');
  }
  return { initial: async () => link, onLink: () => () => {} };
}
