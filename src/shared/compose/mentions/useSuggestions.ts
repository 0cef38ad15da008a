import { useEffect, useState } from 'react';
import { findMentionQuery, type MentionQuery } from '#/core/rich-text/mentionQuery';
import type { Mentionable, MentionText } from '#/core/rich-text/mentionText';
import { useGuard } from '#/core/state/useGuard';
import { filterSuggestions, searchMentionables } from './mentionSearch';

export interface Suggestions {
  readonly query: MentionQuery;
  readonly items: readonly Mentionable[];
  /** The index of the suggestion that Enter selects. */
  readonly selectedIndex: number;
  readonly selectIndex: (index: number) => void;
}

/** Returns suggestions for the word at the cursor, or `undefined` if there are none. */
export function useSuggestions(
  value: MentionText,
  cursor: number | undefined,
  groupId: string,
): Suggestions | undefined {
  const guard = useGuard();
  const [results, setResults] = useState<readonly Mentionable[]>([]);
  const [selection, setSelection] = useState({ term: '', index: 0 });
  const query = cursor === undefined ? undefined : findMentionQuery(value, cursor);
  const { trigger, term = '' } = query ?? {};

  useEffect(() => {
    if (!trigger) return;
    let isLatest = true;
    const find = async () => {
      const newResults = await searchMentionables({ trigger, term }, groupId);
      if (isLatest) setResults(newResults);
    };
    // Don't report errors, because the user hasn't requested suggestions.
    void guard(find, { reportError: 'never' });
    return () => {
      isLatest = false;
    };
  }, [guard, trigger, term, groupId]);

  const suggestions = query ? filterSuggestions(query, results, value) : [];
  if (!query || suggestions.length === 0) return undefined;
  const index = selection.term === term ? selection.index : 0;
  return {
    query,
    items: suggestions,
    selectedIndex: Math.min(index, suggestions.length - 1),
    selectIndex: (newIndex) =>
      setSelection({ term, index: (newIndex + suggestions.length) % suggestions.length }),
  };
}
