import { AppMessages, type CurrentLanguage } from './appMessages';

/** Arabic, Hebrew and their like. */
const rtlCharacter = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufeff]/;
const directionMarks = { ltr: '\u200e', rtl: '\u200f' };

/**
 * A sentence of the app that begins with somebody's name. Where texts choose their direction by their first
 * letter, a name that is read the other way would turn the whole sentence round: a mark that nobody sees goes
 * before it.
 */
export function withAppDirection(
  sentence: string,
  { direction }: Pick<CurrentLanguage, 'direction'> = AppMessages.current,
): string {
  const first = /\p{L}/u.exec(sentence)?.[0];
  const isOurs = !first || rtlCharacter.test(first) === (direction === 'rtl');
  return isOurs ? sentence : directionMarks[direction] + sentence;
}
