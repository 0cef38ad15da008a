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
  const lastSelection = useRef<{ readonly selected: Selected }>(undefined);

  const readSelected = () => {
    const selectedValue = select(observable.value);
    if (!lastSelection.current || !equals(lastSelection.current.selected, selectedValue))
      lastSelection.current = { selected: selectedValue };
    return lastSelection.current.selected;
  };
  return useSyncExternalStore(observable.subscribe, readSelected);
}
