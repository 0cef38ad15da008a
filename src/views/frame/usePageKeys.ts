import { use, useEffect, useEffectEvent } from 'react';
import { PageContext } from './PageContext';

/** What keys do on a page wherever the focus is, as long as nothing lies above it. */
export function usePageKeys(keys: Readonly<Record<string, () => void>>): void {
  const { isOnTop } = use(PageContext);
  const press = useEffectEvent(({ key }: KeyboardEvent) => {
    if (isOnTop()) keys[key]?.();
  });
  useEffect(() => {
    document.addEventListener('keydown', press);
    return () => document.removeEventListener('keydown', press);
  }, []);
}
