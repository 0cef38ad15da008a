import { useRef } from 'react';
import { equals } from '#/core/records/equality';

/** Returns the same object as long as the value is equal, for use as a hook dependency. */
export function useStableValue<T>(value: T): T {
  const stableValue = useRef(value);
  if (!equals(stableValue.current, value)) stableValue.current = value;
  return stableValue.current;
}
