import { useEffect, useState } from 'react';
import { findMentionQuery, type MentionQuery } from '#/core/rich-text/mentionQuery';
import type { Mentionable, MentionText } from '#/core/rich-text/mentionText';
import { useGuard } from '#/core/state/useGuard';
import { filterSuggestions, searchMentionables } from './mentionSearch';

export interface Suggestions {
  readonly query: MentionQuery;
  readonly all: readonly Mentionable[];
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
  const [found, setFound] = useState<readonly Mentionable[]>([]);
  const [mark, setMark] = useState({ term: '', place: 0 });
  const query = cursor === undefined ? undefined : findMentionQuery(value, cursor);
  const { trigger, term = '' } = query ?? {};

  useEffect(() => {
    if (!trigger) return;
    let isNewest = true;
    const find = async () => {
      const next = await searchMentionables({ trigger, term }, groupId);
      if (isNewest) setFound(next);
    };
    // Don't report errors, because the user hasn't requested suggestions.
    void guard(find, { reportError: 'never' });
    return () => {
      isNewest = false;
    };
  }, [guard, trigger, term, groupId]);

  const all = query ? filterSuggestions(query, found, value) : [];
  if (!query || all.length === 0) return undefined;
  const index = mark.term === term ? mark.place : 0;
  return {
    query,
    all,
    selectedIndex: Math.min(index, all.length - 1),
    selectIndex: (next) => setMark({ term, place: (next + all.length) % all.length }),
  };
}
