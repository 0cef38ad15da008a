import { useEffect, useState } from 'react';
import type { Mentionable, MentionText } from '#/core/rich-text/mentionText';
import { type TypedWord, typedWord } from '#/core/rich-text/typedWord';
import { useGuard } from '#/core/state/useGuard';
import { findMentionable, suggestionsFor } from './mentionSearch';

export interface Suggestions {
  readonly word: TypedWord;
  readonly all: readonly Mentionable[];
  /** The place of the one that a keyboard would pick. */
  readonly marked: number;
  readonly mark: (place: number) => void;
}

/** The colleagues or core values that the word at the cursor may mean; undefined when there are none. */
export function useSuggestions(
  value: MentionText,
  cursor: number | undefined,
  groupId: string,
): Suggestions | undefined {
  const guard = useGuard();
  const [found, setFound] = useState<readonly Mentionable[]>([]);
  const [mark, setMark] = useState({ term: '', place: 0 });
  const word = cursor === undefined ? undefined : typedWord(value, cursor);
  const { trigger, term = '' } = word ?? {};

  useEffect(() => {
    if (!trigger) return;
    let isNewest = true;
    const find = async () => {
      const next = await findMentionable({ trigger, term }, groupId);
      if (isNewest) setFound(next);
    };
    // Suggestions come unasked, so a failure isn't reported.
    void guard(find, { reportError: 'never' });
    return () => {
      isNewest = false;
    };
  }, [guard, trigger, term, groupId]);

  const all = word ? suggestionsFor(word, found, value) : [];
  if (!word || all.length === 0) return undefined;
  const place = mark.term === term ? mark.place : 0;
  return {
    word,
    all,
    marked: Math.min(place, all.length - 1),
    mark: (next) => setMark({ term, place: (next + all.length) % all.length }),
  };
}
