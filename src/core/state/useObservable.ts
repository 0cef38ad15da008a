import { useRef, useSyncExternalStore } from 'react';
import type { Observable } from '#/core/observable';
import { equals } from '#/core/records/equality';

/**
 * Returns a part of an observable's value. The component re-renders only when this part changes.
 */
export function useObservable<T, Selected>(
  observable: Observable<T>,
  select: (value: T) => Selected,
): Selected {
  const last = useRef<{ readonly selected: Selected }>(undefined);

  const read = () => {
    const selected = select(observable.value);
    if (!last.current || !equals(last.current.selected, selected)) last.current = { selected };
    return last.current.selected;
  };
  return useSyncExternalStore(observable.subscribe, read);
}
