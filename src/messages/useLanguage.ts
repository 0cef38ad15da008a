import { useSyncExternalStore } from 'react';
import { AppMessages, type CurrentLanguage } from './appMessages';

/**
 * Returns the current language. Screens read their texts while rendering, without subscribing to changes. The
 * root view therefore remounts them with `key={useLanguage().tag}`.
 */
export function useLanguage(): CurrentLanguage {
  return useSyncExternalStore(AppMessages.subscribe, () => AppMessages.current);
}
