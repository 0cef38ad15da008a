import { use, useEffect, useEffectEvent } from 'react';
import { PageContext } from './PageContext';

/**
 * Handles key presses on a page, wherever the focus is. Ignores them while something covers the
 * page.
 */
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
