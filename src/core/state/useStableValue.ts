import { useRef } from 'react';
import { equals } from '#/core/records/equality';

/** The same object as long as the value is equal, for what must not start again at every drawing. */
export function useStableValue<T>(value: T): T {
  const stableValue = useRef(value);
  if (!equals(stableValue.current, value)) stableValue.current = value;
  return stableValue.current;
}
