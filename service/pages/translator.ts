import { type CurrentLanguage, loadLanguage } from '#/messages/appMessages';
import type { MessageKey } from '#/messages/messageTable';
import { textIn } from '#/messages/text';
import { languageOfCode } from '#/models/language';
import { accounts } from '../company/accounts';
import type { Person } from '../company/people/person';
import { escapeText } from '../markup';
import type { RequestContext } from '../request-context';
import words from './words.json';

export interface Translator {
  readonly language: CurrentLanguage;
  /** Returns a text of the app, escaped for HTML. */
  readonly text: (key: MessageKey, ...values: readonly string[]) => string;
  /** Returns a text that only the website has. These texts need no escaping. */
  readonly websiteText: (word: keyof typeof words) => string;
  /** Formats a number of points, such as "6,655 points". */
  readonly points: (amount: number) => string;
}

/** Loads the texts in the language that the app uses. */
export async function createTranslator(
  { company, url }: RequestContext,
  visitor: Person,
): Promise<Translator> {
  const { localeCode } = languageOfCode(accounts(company).languageOf(visitor));
  const language = await loadLanguage(url.searchParams.get('lng') ?? localeCode);
  const text: Translator['text'] = (key, ...values) => escapeText(textIn(language, key, ...values));
  // Some systems can't format numbers in Khmer, which uses the same format as English.
  const numbers = new Intl.NumberFormat([language.tag, 'en'], {
    useGrouping: 'always',
    numberingSystem: 'latn',
  });
  const websiteText: Translator['websiteText'] = (word) => {
    const texts: Readonly<Record<string, string>> = words[word];
    return texts[language.tag] ?? words[word].en;
  };
  const points = (amount: number) =>
    text('value_points', numbers.format(amount), text('point_text'));
  return { language, text, websiteText, points };
}
