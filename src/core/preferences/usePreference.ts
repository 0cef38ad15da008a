import { useObservable } from '#/core/state/useObservable';
import type { PreferenceKey, PreferenceValue } from './appPreferences';
import { preferences } from './preferences';

export function usePreference<K extends PreferenceKey>(key: K): PreferenceValue<K> {
  const allPreferences = preferences();
  return useObservable(allPreferences.changeCount, () => allPreferences.get(key));
}
