import { equals } from '#/core/records/equality';
import { isObject } from '#/core/records/fields';
import { editableText } from './editableText';
import type { MentionText } from './mentionText';

/** What is written on the website has headings, lists and links, which stay unless its words have changed. */
export function unchangedBody(before: string, { text, mentions }: MentionText): object | undefined {
  const known = editableText(before);
  if (text !== known.text || !equals(mentions, known.mentions)) return undefined;
  try {
    const body: unknown = JSON.parse(before);
    return isObject(body) ? body : undefined;
  } catch {
    return undefined;
  }
}
