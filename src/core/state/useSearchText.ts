import { useEffect, useState } from 'react';
import { weightedLength } from '#/core/format/weightedLength';

/** How long the user must pause before the search starts. */
const DEBOUNCE_MS = 300;

export interface SearchText {
  /** What stands in the field. */
  readonly inputText: string;
  readonly setInputText: (text: string) => void;
  /** What to search for: the text once the user has paused, without the blanks around it. */
  readonly term: string;
}

/**
 * What a list is searched for. `SearchField` shows it, the list asks for its term:
 *
 *     const search = useSearchText();
 *     const groups = usePagedQuery(searchGroups, { joined: true, searchTerm: search.term });
 *
 * Where one or two letters would find nearly everything, there is no term before `fewestLetters`.
 */
export function useSearchText(fewestLetters = 1): SearchText {
  const [inputText, setInputText] = useState('');
  const [term, setTerm] = useState('');
  const text = inputText.trim();
  const newTerm = weightedLength(text) < fewestLetters ? '' : text;
  useEffect(() => {
    // Once the field is empty, there is no more typing to wait for.
    const timer = setTimeout(() => setTerm(newTerm), newTerm ? DEBOUNCE_MS : 0);
    return () => clearTimeout(timer);
  }, [newTerm]);
  return { inputText, setInputText, term: newTerm && term };
}
