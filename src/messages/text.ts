import { AppMessages, type CurrentLanguage } from './appMessages';
import { englishTable, type MessageKey } from './messageTable';
import { withAppDirection } from './withAppDirection';

type Values = readonly (string | number)[];

/** The text for a key in the language that the app speaks. */
export const text = (key: MessageKey, ...values: Values): string =>
  textIn(AppMessages.current, key, ...values);

/**
 * The text for a key, `{1}`, `{2}` and so on replaced by the arguments. They are other people's text, so they
 * are put in as they are and never searched for placeholders.
 */
export function textIn(language: CurrentLanguage, key: MessageKey, ...values: Values): string {
  const { direction, texts } = language;
  const template = texts[key] ?? isolateEnglish(englishTable[key], direction);
  // Some tables add "(s)" to the name of a company's points, which has it already.
  const sentence = template.replace(/\{([1-9])\}(?:\(s\))?/g, (hole, position) =>
    String(values[position - 1] ?? hole),
  );
  return template.startsWith('{') ? withAppDirection(sentence, language) : sentence;
}

/** On a page that runs the other way, English would have its last full stop in front. */
function isolateEnglish(english: string, direction: 'ltr' | 'rtl'): string {
  return direction === 'rtl' ? `\u200e${english}\u200e` : english;
}
