import { AppMessages, type CurrentLanguage } from './appMessages';
import { englishTable, type MessageKey } from './messageTable';
import { withAppDirection } from './withAppDirection';

type Values = readonly (string | number)[];

/** Returns the text for a key in the current language. */
export const text = (key: MessageKey, ...values: Values): string =>
  textIn(AppMessages.current, key, ...values);

/**
 * Returns the text for a key, with `{1}`, `{2}` and so on replaced by the arguments. Placeholders inside the
 * arguments are not replaced, because users can write them.
 */
export function textIn(language: CurrentLanguage, key: MessageKey, ...values: Values): string {
  const { direction, texts } = language;
  const template = texts[key] ?? isolateEnglish(englishTable[key], direction);
  // Some translations add "(s)" to the name of the points, which may already be a plural.
  const sentence = template.replace(/\{([1-9])\}(?:\(s\))?/g, (placeholder, position) =>
    String(values[position - 1] ?? placeholder),
  );
  return template.startsWith('{') ? withAppDirection(sentence, language) : sentence;
}

/** Keeps the final period of an English text at its end on a right-to-left page. */
function isolateEnglish(english: string, direction: 'ltr' | 'rtl'): string {
  return direction === 'rtl' ? `\u200e${english}\u200e` : english;
}
