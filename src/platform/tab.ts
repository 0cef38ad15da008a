import { nativePlugin } from './nativePlugin';

const TAB_ID_KEY = 'tab';

export const hasTabs = () => !nativePlugin('App');

/** Returns an id for this tab that survives a reload. Phones have only one "tab". */
export function getTabId(): string {
  if (!hasTabs()) return 'phone';
  try {
    const storedId = sessionStorage.getItem(TAB_ID_KEY);
    if (storedId) return storedId;
    const name = createId();
    sessionStorage.setItem(TAB_ID_KEY, name);
    return name;
  } catch {
    return createId();
  }
}

/** Creates a random id. `crypto.randomUUID` is only available on secure pages (HTTPS). */
export const createId = () =>
  [...crypto.getRandomValues(new Uint32Array(3))].map((part) => part.toString(36)).join('');
