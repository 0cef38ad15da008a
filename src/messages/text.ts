import { AppMessages, type CurrentLanguage } from './appMessages';
import { englishTable, type MessageKey } from './table';

type Values = readonly (string | number)[];

/** The text for a key in the language that the app speaks. */
export const text = (key: MessageKey, ...values: Values): string =>
  textIn(AppMessages.current, key, ...values);

/**
 * The text for a key, `{1}` and `{2}` replaced by the arguments. They are other people's text, so they
 * are put in as they are and never searched for placeholders.
 */
export function textIn(
  { direction, texts }: CurrentLanguage,
  key: MessageKey,
  ...values: Values
): string {
  const template = texts[key] ?? inItsDirection(englishTable[key], direction);
  // Some tables add "(s)" to the name of a company's points, which has it already.
  return template.replace(/\{([12])\}(?:\(s\))?/g, (hole, position) =>
    String(values[position - 1] ?? hole),
  );
}

/** On a page that runs the other way, English would have its last full stop in front. */
function inItsDirection(english: string, direction: 'ltr' | 'rtl'): string {
  return direction === 'rtl' ? `\u200e${english}\u200e` : english;
}
