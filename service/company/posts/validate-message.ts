import { plainText } from '../plain-text';
import { RuleViolation } from '../rule-violation';
import type { Message } from './post';
import { unkindWords } from './texts/comments';

/** The content of a post or comment that is about to be published. */
export type MessageContent = Pick<Message, 'message' | 'people' | 'attachments' | 'link'>;

/** Throws if a post or comment is empty or contains an offensive word. */
export function validateMessage({ message, attachments, link }: MessageContent): void {
  const text = plainText(message);
  const isEmpty = text.trim() === '' && attachments.length === 0 && !link;
  if (isEmpty) throw new RuleViolation('There is nothing to read yet.');
  const words = new Set(text.toLowerCase().split(/[^\p{L}]+/u));
  const unkindWord = unkindWords.find((word) => words.has(word));
  if (unkindWord) throw new RuleViolation(`Please say it without “${unkindWord}”.`, unkindWord);
}
