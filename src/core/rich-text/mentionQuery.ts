import type { MentionText } from './mentionText';

/** The word being typed to find a colleague or a core value. */
export interface MentionQuery {
  readonly trigger: string;
  readonly term: string;
  readonly start: number;
  readonly end: number;
}

/**
 * The word that ends at the cursor, if it begins with "@" or "#". Languages without blanks may have text
 * right before it, but the "@" of an e-mail address starts no search.
 */
export function findMentionQuery(
  { text, mentions }: MentionText,
  end: number,
): MentionQuery | undefined {
  const [, trigger, term = ''] = /(?<![\w.%+-])([@#])([^\s@#]*)$/.exec(text.slice(0, end)) ?? [];
  if (!trigger || /^[\p{L}\p{N}]/u.test(text.slice(end))) return undefined;
  const start = end - term.length - 1;
  const isPicked = mentions.some((mention) => mention.start === start && mention.end === end);
  return isPicked ? undefined : { trigger, term, start, end };
}
