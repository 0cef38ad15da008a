import { useEffect, useState } from 'react';

/** Nobody reads what is found for half a word. */
const TYPING_MILLISECONDS = 300;

export interface SearchText {
  /** What stands in the field. */
  readonly typed: string;
  readonly type: (text: string) => void;
  /** What to search for: the text once somebody has paused, without the blanks around it. */
  readonly term: string;
}

/**
 * What a list is searched for. `SearchField` shows it, the list asks for its term:
 *
 *     const search = useSearchText();
 *     const groups = usePagedQuery(searchGroups, { joined: true, searchTerm: search.term });
 */
export function useSearchText(): SearchText {
  const [typed, type] = useState('');
  const [term, setTerm] = useState('');
  const wanted = typed.trim();
  useEffect(() => {
    // An emptied field is no half word.
    const timer = setTimeout(() => setTerm(wanted), wanted ? TYPING_MILLISECONDS : 0);
    return () => clearTimeout(timer);
  }, [wanted]);
  return { typed, type, term: wanted && term };
}
