import { useSyncExternalStore } from 'react';
import { AppMessages, type CurrentLanguage } from './appMessages';

/**
 * The current language. Screens read their texts while they render and don't watch the language
 * themselves: the root view gives its content `key={useLanguage().tag}`, which builds it anew.
 */
export function useLanguage(): CurrentLanguage {
  return useSyncExternalStore(AppMessages.subscribe, () => AppMessages.current);
}
