import type { StopListening } from '../stopListening';

/** Listeners that a test calls itself. */
export function listeners<T>() {
  const all = new Set<(value: T) => void>();
  return {
    add(listener: (value: T) => void): StopListening {
      all.add(listener);
      return () => all.delete(listener);
    },
    call(value: T): void {
      for (const listener of all) listener(value);
    },
  };
}
