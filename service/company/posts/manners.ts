import { NotPossible } from '../not-possible';
import { plainText } from '../plain-text';
import type { Writing } from './post';
import { unkindWords } from './texts/comments';

/** The content of a post or comment that is about to be published. */
export type Draft = Pick<Writing, 'message' | 'people' | 'attachments' | 'link'>;

/** Throws if a post or comment is empty or contains an offensive word. */
export function check({ message, attachments, link }: Draft): void {
  const text = plainText(message);
  const isEmpty = text.trim() === '' && attachments.length === 0 && !link;
  if (isEmpty) throw new NotPossible('There is nothing to read yet.');
  const words = new Set(text.toLowerCase().split(/[^\p{L}]+/u));
  const unkind = unkindWords.find((word) => words.has(word));
  if (unkind) throw new NotPossible(`Please say it without “${unkind}”.`, unkind);
}
