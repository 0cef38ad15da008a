import type { AppPlugin } from '@capacitor/app';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

interface AppLinks {
  /** Returns the link that started the app, also after the app has restarted. */
  initial(): Promise<string | undefined>;
  /**
   * Calls the listener once for each link: the one that started the app, and those that arrive while it is
   * running.
   */
  onLink(listener: (link: string) => void): StopListening;
}

export function createAppLinks(): AppLinks {
  const plugin = nativePlugin<AppPlugin>('App');
  return plugin ? fromPlugin(plugin) : createBrowserAppLinks();
}

const fromPlugin = (plugin: AppPlugin): AppLinks => ({
  initial: async () => (await plugin.getLaunchUrl())?.url,
  // The plugin stores a link until there is a listener, and then deletes it.
  onLink: (listener) =>
    createStopListening(plugin.addListener('appUrlOpen', ({ url }) => listener(url))),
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
  return {
    initial: async () => link,
    onLink(listener) {
      if (link) listener(link);
      return () => {};
    },
  };
}
