import { useState } from 'react';
import { useSearchText } from '#/core/state/useSearchText';

/** A search term that matches no name. */
const TERM_WITHOUT_RESULTS = '!!';

/**
 * The state of the directory search. It is empty at first. Deleting the text lists everybody, and
 * the clear button empties the list.
 */
export function useEmployeeSearch() {
  const { inputText, setInputText, term } = useSearchText();
  const [whenEmpty, setWhenEmpty] = useState<string>();
  const update = (text: string, emptyTerm: string) => {
    setInputText(text);
    setWhenEmpty(emptyTerm);
  };
  return {
    inputText,
    setInputText: (text: string) => update(text, ''),
    clear: () => update('', TERM_WITHOUT_RESULTS),
    /** The search term, or `undefined` if no search is needed. */
    term: inputText.trim() ? term || undefined : whenEmpty,
  };
}
