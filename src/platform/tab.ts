import { nativePlugin } from './nativePlugin';

const TAB_ID_KEY = 'tab';

export const hasTabs = () => !nativePlugin('App');

let tabId: string | undefined;

/** Returns an id for this tab that survives a reload. Phones have only one "tab". */
export function getTabId(): string {
  if (!hasTabs()) return 'phone';
  tabId ??= takeStoredId() ?? createId();
  return tabId;
}

/**
 * Takes the id out of the session storage. It is only stored there while the page is hidden or
 * closed: the browser copies the storage when the user duplicates a tab, and the copy needs an id of
 * its own.
 */
function takeStoredId(): string | undefined {
  const store = () => sessionStorage.setItem(TAB_ID_KEY, getTabId());
  const remove = () => sessionStorage.removeItem(TAB_ID_KEY);
  try {
    const storedId = sessionStorage.getItem(TAB_ID_KEY) ?? undefined;
    remove();
    addEventListener('pagehide', store);
    document.addEventListener('visibilitychange', () => (document.hidden ? store() : remove()));
    return storedId;
  } catch {
    return undefined;
  }
}

/** Creates a random id. `crypto.randomUUID` is only available on secure pages (HTTPS). */
export const createId = () =>
  [...crypto.getRandomValues(new Uint32Array(3))].map((part) => part.toString(36)).join('');
