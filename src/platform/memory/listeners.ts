/*
 * Keeps a set of callbacks and passes each value to them synchronously, in the order they were
 * added.
 */
import type { StopListening } from '../stopListening';

export function listeners<T>() {
  // A function that is added twice is called once, and either stop function removes it.
  const registeredListeners = new Set<(value: T) => void>();
  return {
    add(listener: (value: T) => void): StopListening {
      registeredListeners.add(listener);
      return () => registeredListeners.delete(listener);
    },
    call(value: T): void {
      for (const listener of registeredListeners) listener(value);
    },
  };
}
