import { AppMessages } from './appMessages';
import { englishTable, type MessageKey } from './table';

/**
 * The text for a key in the current language, `{1}` and `{2}` replaced by the arguments. They are
 * other people's text, so they are put in as they are and never searched for placeholders.
 */
export function text(key: MessageKey, ...values: readonly (string | number)[]): string {
  const { direction, texts } = AppMessages.current;
  const template = texts[key] ?? inItsDirection(englishTable[key], direction);
  return template.replace(/\{([12])\}(\(s\))?/g, (hole, position, ending = '') => {
    const value = String(values[position - 1] ?? hole);
    // The name of a company's points has it already.
    return value.endsWith('(s)') ? value : value + ending;
  });
}

/** On a page that runs the other way, English would have its last full stop in front. */
function inItsDirection(english: string, direction: 'ltr' | 'rtl'): string {
  return direction === 'rtl' ? `\u200e${english}\u200e` : english;
}
