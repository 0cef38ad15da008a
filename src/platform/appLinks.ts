import type { AppPlugin } from '@capacitor/app';
import { type StopListening, stopLater } from './listening';
import { nativePlugin } from './nativePlugin';

interface AppLinks {
  /** The link that started the app, if one did. */
  initial(): Promise<string | undefined>;
  /** Links that arrive while the app runs. */
  onLink(listener: (link: string) => void): StopListening;
}

export function createAppLinks(): AppLinks {
  const plugin = nativePlugin<AppPlugin>('App');
  return plugin ? ofPhone(plugin) : ofBrowser();
}

/**
 * An iPhone that needs memory ends the page of an app in the background and loads it anew later. It
 * then still names the last link, whose ticket has been used.
 */
const lastLink = 'lastLink';

const ofPhone = (plugin: AppPlugin): AppLinks => ({
  async initial() {
    const link = (await plugin.getLaunchUrl())?.url;
    if (!link || link === sessionStorage.getItem(lastLink)) return undefined;
    sessionStorage.setItem(lastLink, link);
    return link;
  },
  onLink: (listener) =>
    stopLater(
      plugin.addListener('appUrlOpen', ({ url }) => {
        sessionStorage.setItem(lastLink, url);
        listener(url);
      }),
    ),
});

/** A browser follows a link by loading the app at its address, and loads it anew for the next one. */
function ofBrowser(): AppLinks {
  const { pathname, search, href } = window.location;
  const link = pathname === '/' && !search ? undefined : href;
  // Any other than a page's may hold a ticket, and a reload must not follow it again.
  if (link && !pathname.startsWith('/home/')) {
    window.history.replaceState(window.history.state, '', '/');
  }
  return { initial: async () => link, onLink: () => () => {} };
}
