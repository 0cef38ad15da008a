import { useState } from 'react';
import { useSearchText } from '#/core/state/useSearchText';

/** A text that no name has, to search for nobody. */
const NOBODY = '!!';

/**
 * What the directory is searched for. Nothing is asked before the first word; deleting the text letter by
 * letter ends with everybody, the cross with an empty list.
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
