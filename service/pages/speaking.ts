import { type CurrentLanguage, loadLanguage } from '#/messages/appMessages';
import type { MessageKey } from '#/messages/table';
import { textIn } from '#/messages/text';
import { languageOfCode } from '#/models/language';
import type { Call } from '../call';
import { accounts } from '../company/accounts';
import type { Person } from '../company/people/person';
import { escapeText } from '../markup';
import words from './words.json';

export interface Speaking {
  readonly language: CurrentLanguage;
  /** Returns a text of the app, escaped for HTML. */
  readonly say: (key: MessageKey, ...values: readonly string[]) => string;
  /** Returns a text that only the website has. These texts need no escaping. */
  readonly sayHere: (word: keyof typeof words) => string;
  /** Formats a number of points, such as "6,655 points". */
  readonly points: (amount: number) => string;
}

/** Loads the texts in the language that the app uses. */
export async function speakingTo({ company, url }: Call, visitor: Person): Promise<Speaking> {
  const { localeCode } = languageOfCode(accounts(company).languageOf(visitor));
  const language = await loadLanguage(url.searchParams.get('lng') ?? localeCode);
  const say: Speaking['say'] = (key, ...values) => escapeText(textIn(language, key, ...values));
  // Some systems can't format numbers in Khmer, which uses the same format as English.
  const numbers = new Intl.NumberFormat([language.tag, 'en'], {
    useGrouping: 'always',
    numberingSystem: 'latn',
  });
  const sayHere: Speaking['sayHere'] = (word) => {
    const texts: Readonly<Record<string, string>> = words[word];
    return texts[language.tag] ?? words[word].en;
  };
  const points = (amount: number) => say('value_points', numbers.format(amount), say('point_text'));
  return { language, say, sayHere, points };
}
