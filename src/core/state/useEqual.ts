import { useRef } from 'react';
import { equals } from '#/core/records/equality';

/** The same object as long as the value is equal, for what must not start again at every drawing. */
export function useEqual<T>(value: T): T {
  const kept = useRef(value);
  if (!equals(kept.current, value)) kept.current = value;
  return kept.current;
}
