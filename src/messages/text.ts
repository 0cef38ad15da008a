import { AppMessages } from './appMessages';
import { englishTable, type MessageKey } from './table';

/**
 * The text for a key in the current language, `{1}` and `{2}` replaced by the arguments. They are
 * other people's text, so they are put in as they are and never searched for placeholders.
 */
export function text(key: MessageKey, ...values: readonly (string | number)[]): string {
  const template = AppMessages.current.texts[key] ?? englishTable[key];
  return template.replace(/\{([12])\}/g, (hole, position) => String(values[position - 1] ?? hole));
}
