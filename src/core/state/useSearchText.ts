import { useEffect, useState } from 'react';
import { weightedLength } from '#/core/format/weightedLength';

const DEBOUNCE_MS = 300;

export interface SearchText {
  readonly inputText: string;
  readonly setInputText: (text: string) => void;
  /** The debounced and trimmed text, for the query. */
  readonly term: string;
}

/**
 * Holds the text of a search. Pass it to a `SearchField`, and its `term` to the query:
 *
 *     const search = useSearchText();
 *     const groups = usePagedQuery(searchGroups, { joined: true, searchTerm: search.term });
 *
 * The term is empty until the text has `minLength` characters, since shorter ones would match
 * nearly everything.
 */
export function useSearchText(minLength = 1): SearchText {
  const [inputText, setInputText] = useState('');
  const [term, setTerm] = useState('');
  const text = inputText.trim();
  const newTerm = weightedLength(text) < minLength ? '' : text;
  useEffect(() => {
    // Clear the term immediately when the field is empty.
    const timer = setTimeout(() => setTerm(newTerm), newTerm ? DEBOUNCE_MS : 0);
    return () => clearTimeout(timer);
  }, [newTerm]);
  return { inputText, setInputText, term: newTerm && term };
}
