import type { MentionText } from './mentionText';

/** The text that the user types to search for a colleague or core value. */
export interface MentionQuery {
  readonly trigger: string;
  readonly term: string;
  readonly start: number;
  readonly end: number;
}

/**
 * Returns the word before the cursor if it begins with "@" or "#". Other text may precede it
 * directly, since some languages have no spaces, but the "@" of an email address is ignored.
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
