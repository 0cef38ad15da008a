import { AppMessages, type CurrentLanguage } from './appMessages';

const rtlCharacter = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufeff]/;
const directionMarks = { ltr: '\u200e', rtl: '\u200f' };

/**
 * Adds an invisible direction mark to a sentence that begins with a name. Otherwise, a name in the other
 * writing direction would change the direction of the whole sentence.
 */
export function withAppDirection(
  sentence: string,
  { direction }: Pick<CurrentLanguage, 'direction'> = AppMessages.current,
): string {
  const firstLetter = /\p{L}/u.exec(sentence)?.[0];
  const hasAppDirection = !firstLetter || rtlCharacter.test(firstLetter) === (direction === 'rtl');
  return hasAppDirection ? sentence : directionMarks[direction] + sentence;
}
