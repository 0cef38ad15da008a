import { AppMessages } from '#/messages/appMessages';
import { text } from '#/messages/text';

/**
 * Returns "SECOND APPROVER", "Final Approver" for the last level, or "APPROVER" without a level.
 */
export function approverLabel(level: number, totalLevel: number): string {
  if (level > 0 && level === totalLevel) return text('final_approver');
  const label = level > 0 ? `${ordinalWord(level)} ${text('approver')}` : text('approver');
  return label.toLocaleUpperCase(AppMessages.current.tag);
}

/** These words aren't translated. */
const ordinalWords = ['FORTH', 'FIFTH', 'SIXTH', 'SEVENTH', 'EIGHTH', 'NINTH', 'TENTH'];

function ordinalWord(level: number): string {
  if (level === 1) return text('first');
  if (level === 2) return text('second');
  if (level === 3) return text('third');
  return ordinalWords[level - 4] ?? `${level}${ordinalSuffixes[ordinalRules.select(level)]}`;
}

const ordinalRules = new Intl.PluralRules('en', { type: 'ordinal' });

const ordinalSuffixes: Record<Intl.LDMLPluralRule, string> = {
  zero: 'th',
  one: 'st',
  two: 'nd',
  few: 'rd',
  many: 'th',
  other: 'th',
};
