import { useState } from 'react';
import { useSearchText } from '#/core/state/useSearchText';

/** A text that no name has, to search for nobody. */
const TERM_WITHOUT_RESULTS = '!!';

/**
 * What the directory is searched for. Nothing is asked before the first word; deleting the text letter by
 * letter ends with everybody, the cross with an empty list.
 */
export function useEmployeeSearch() {
  const { inputText, setInputText, term } = useSearchText();
  const [whenEmpty, setWhenEmpty] = useState<string>();
  const write = (text: string, next: string) => {
    setInputText(text);
    setWhenEmpty(next);
  };
  return {
    inputText,
    setInputText: (text: string) => write(text, ''),
    clear: () => write('', TERM_WITHOUT_RESULTS),
    /** Undefined while there is nothing to ask yet. */
    term: inputText.trim() ? term || undefined : whenEmpty,
  };
}
