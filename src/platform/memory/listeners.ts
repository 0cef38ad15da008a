import type { StopListening } from '../stopListening';

export function listeners<T>() {
  const registered = new Set<(value: T) => void>();
  return {
    add(listener: (value: T) => void): StopListening {
      registered.add(listener);
      return () => registered.delete(listener);
    },
    call(value: T): void {
      for (const listener of registered) listener(value);
    },
  };
}
