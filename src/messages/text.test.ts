import { expect, test } from 'vitest';
import { AppMessages } from './appMessages';
import { englishTable } from './messageTable';
import { text } from './text';

test.each([
  // A locale uses the texts of its region, its language, or English.
  ['fr_CA', 'fr-CA', () => text('language'), 'français Canada'],
  ['fr-FR', 'fr', () => text('language'), 'français'],
  ['zh-tw', 'zh-TW', () => text('see_all'), '看全部'],
  ['zh_Hant_TW', 'zh', () => text('see_all'), '查看全部'],
  ['in_ID', 'id', () => text('language'), 'bahasa Indonesia'],
  ['tl_PH', 'en', () => text('language'), 'English'],
  // A missing text is shown in English, even if a related language has it.
  ['fr_CA', 'fr-CA', () => text('recognized'), ' got recognized'],
  ['ar', 'ar', () => text('no_quick_links_found'), '\u200eNo quick links found\u200e'],
  // Arguments are inserted by number, and their content is not interpreted.
  ['zh', 'zh', () => text('work_anniversary_list_title', 5, 'ACME'), '在 ACME 完成 5 年'],
  ['en', 'en', () => text('balance', '{2}', '$&'), 'Balance: {2} $&'],
  ['pt', 'pt', () => text('add_coins', ''), 'Adicionar '],
  // A name in the other writing direction doesn't change the direction of the sentence.
  ['en', 'en', () => text('name_budget', 'خالد'), "\u200eخالد's budget"],
  ['ar', 'ar', () => text('value_points', 5, 'Stars'), '\u200f5 Stars'],
  // "(s)" isn't added to the name of the points.
  ['fr', 'fr', () => text('add_coins', 'Point(s)'), 'Ajouter Point(s)'],
  ['fr', 'fr', () => text('add_coins', text('point_text')), 'Ajouter points'],
])('%s uses the language %s: case %#', async (locale, tag, read, expected) => {
  await AppMessages.load(locale);
  expect([AppMessages.current.tag, read()]).toEqual([tag, expected]);
});

test('the latest choice of language wins, even if an earlier one loads later', async () => {
  const olderLoad = AppMessages.load('ar');
  await AppMessages.load('en');
  await olderLoad;
  expect(text('see_all')).toBe('See all');
});

test('every table has only keys and arguments of the English one', () => {
  const tables = import.meta.glob<Record<string, string>>('./*.json', {
    import: 'default',
    eager: true,
  });
  const english = new Map(Object.entries(englishTable));
  const isMatch = ([key, message]: [string, string]) =>
    english.has(key) &&
    (message.match(/\{.*?\}/g) ?? []).every((argument) => english.get(key)?.includes(argument));

  expect(Object.keys(tables)).toHaveLength(23);
  expect(
    Object.values(tables)
      .flatMap(Object.entries<string>)
      .filter((entry) => !isMatch(entry)),
  ).toEqual([]);
});
