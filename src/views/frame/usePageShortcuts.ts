import { use, useEffect, useEffectEvent } from 'react';
import { PageContext } from './PageContext';

/** What keys do on a page wherever the focus is, as long as nothing lies above it. */
export function usePageShortcuts(keys: Readonly<Record<string, () => void>>): void {
  const { isTopEntry } = use(PageContext);
  const handlePress = useEffectEvent(({ key }: KeyboardEvent) => {
    if (isTopEntry()) keys[key]?.();
  });
  useEffect(() => {
    document.addEventListener('keydown', handlePress);
    return () => document.removeEventListener('keydown', handlePress);
  }, []);
}
