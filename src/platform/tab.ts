import { nativePlugin } from './nativePlugin';

const KEY = 'tab';

/** Whether the app can be open in several tabs. */
export const hasTabs = () => !nativePlugin('App');

/** Names this tab, also after it was loaded again. A phone has only one. */
export function tabName(): string {
  if (!hasTabs()) return 'phone';
  try {
    const known = sessionStorage.getItem(KEY);
    if (known) return known;
    const name = newId();
    sessionStorage.setItem(KEY, name);
    return name;
  } catch {
    return newId();
  }
}

/** Unlike `crypto.randomUUID`, also where the page isn't a secure one. */
export const newId = () =>
  [...crypto.getRandomValues(new Uint32Array(3))].map((part) => part.toString(36)).join('');
