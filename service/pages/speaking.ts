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
  /** A text of the app, as it may stand in a page. */
  readonly say: (key: MessageKey, ...values: readonly string[]) => string;
  /** What only the website says: its own words, in which nothing needs to be escaped. */
  readonly sayHere: (word: keyof typeof words) => string;
  /** "6,655 points" */
  readonly points: (amount: number) => string;
}

/** The language of the visitor's app, for pages that have its words. */
export async function speakingTo({ company, url }: Call, visitor: Person): Promise<Speaking> {
  const { localeCode } = languageOfCode(accounts(company).languageOf(visitor));
  const language = await loadLanguage(url.searchParams.get('lng') ?? localeCode);
  const say: Speaking['say'] = (key, ...values) => escapeText(textIn(language, key, ...values));
  // Khmer, which not every system knows, groups as English does.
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
