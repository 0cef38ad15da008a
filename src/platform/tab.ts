import { nativePlugin } from './nativePlugin';

const TAB_ID_KEY = 'tab';

/** Whether the app can be open in several tabs. */
export const hasTabs = () => !nativePlugin('App');

/** Names this tab, also after it was loaded again. A phone has only one. */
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

/** Unlike `crypto.randomUUID`, also where the page isn't a secure one. */
export const createId = () =>
  [...crypto.getRandomValues(new Uint32Array(3))].map((part) => part.toString(36)).join('');
