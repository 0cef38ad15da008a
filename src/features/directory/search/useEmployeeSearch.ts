import { useState } from 'react';
import { useSearchText } from '#/core/state/useSearchText';

/** Nobody is called so. */
const NOBODY = '!!';

/**
 * What the directory is searched for. Nothing is asked before the first word; a text taken back letter by
 * letter ends with everybody, the cross with nobody.
 */
export function useEmployeeSearch() {
  const { typed, type, term } = useSearchText();
  const [whenEmpty, setWhenEmpty] = useState<string>();
  const write = (text: string, next: string) => {
    type(text);
    setWhenEmpty(next);
  };
  return {
    typed,
    type: (text: string) => write(text, ''),
    clear: () => write('', NOBODY),
    /** Undefined while there is nothing to ask yet. */
    term: typed.trim() ? term || undefined : whenEmpty,
  };
}
