import { useEffect, useState } from 'react';
import { lettersIn } from '#/core/format/lettersIn';

/** How long the user must pause before the search starts. */
const TYPING_MILLISECONDS = 300;

export interface SearchText {
  /** What stands in the field. */
  readonly typed: string;
  readonly type: (text: string) => void;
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
  const [typed, type] = useState('');
  const [term, setTerm] = useState('');
  const words = typed.trim();
  const wanted = lettersIn(words) < fewestLetters ? '' : words;
  useEffect(() => {
    // Once the field is empty, there is no more typing to wait for.
    const timer = setTimeout(() => setTerm(wanted), wanted ? TYPING_MILLISECONDS : 0);
    return () => clearTimeout(timer);
  }, [wanted]);
  return { typed, type, term: wanted && term };
}
