import type { AppPlugin } from '@capacitor/app';
import { type StopListening, stopLater } from './listening';
import { nativePlugin } from './nativePlugin';

export interface AppLinks {
  /** The link that started the app, if one did. */
  initial(): Promise<string | undefined>;
  /** Links that arrive while the app runs. */
  onLink(listener: (link: string) => void): StopListening;
}

export function createAppLinks(): AppLinks {
  const plugin = nativePlugin<AppPlugin>('App');
  return plugin ? ofPhone(plugin) : ofBrowser();
}

const ofPhone = (plugin: AppPlugin): AppLinks => ({
  initial: async () => (await plugin.getLaunchUrl())?.url || undefined,
  onLink: (listener) => stopLater(plugin.addListener('appUrlOpen', ({ url }) => listener(url))),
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
