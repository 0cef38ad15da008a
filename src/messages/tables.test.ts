/*
 * Compares every language table with the English one: which keys exist, which arguments and outer
 * spaces the texts have, and whether they are translated at all. Known exceptions stand in the
 * lists at the top, and the tests demand an exact match with them. An exception that no longer
 * applies therefore fails just like a new deviation, and has to be removed from its list.
 */
import { describe, expect, test } from 'vitest';
import { englishTable, type MessageTable } from './messageTable';

/**
 * These keys are excused in all languages at once. Unlike the lists below, a key may stay here
 * while some tables already have it.
 */
const untranslatedKeys: readonly string[] = [];

/** Keys that are missing on purpose, in all languages or in a single one. The app shows the English text. */
const keptInEnglish = 'see_All year years your_group';
/**
 * Added to the common list above for the language in question. The property names are the file
 * names without `.json`, and the keys are separated by white space.
 */
const keptInEnglishByLanguage: Record<string, string> = {
  ar: 'login_type no_quick_links_found',
  de: 'login_type',
  es: 'login_type',
  fil: 'search_quick_links_hint',
  fr: 'login_type',
  fr_CA: 'login_type approval_failed_msg moved_to_reviewed recognized webview_alert_subtitle',
  hi: 'group_leave_msg',
  id: 'login_type yes_archive',
  it: 'login_type delete_comment_confirmation',
  ja: 'moved_to_reviewed no_posts_found',
  ms: 'login_type',
  nl: 'login_type no',
  pl: 'login_type',
  pt: 'login_type equivalent_to',
  sv: 'login_type',
  th: 'login_type',
  tr: 'login_type group_archive_alert_title',
  vi: 'login_type group_archive_alert_title',
  zh: 'login_type group_archive_alert_title',
  zh_TW: 'group_archive_alert_title',
};

/** Keys whose translation is the same word as in English. */
const sameAsEnglish: Record<string, string> = {
  ja: 'ok',
  de: 'bio budget_name budgets email filter min nominator ok support_centre time_ago_on version video',
  es: 'no social video',
  fil: `account activation_pin admin approver authenticity bio birthday catalog_nudges_notif_category email engagement_nudges_notif_category help_center home home_leaderboard hr icon_library inbox instant_cash leaderboard login_id max_limit min nominator ok oops order_id password perks profile sec support_centre tab_achievement version birthdayToday linked_awards search_group update wish video`,
  fr: `bio budgets description email min note notifications oops photos point_text questions
    tab_messages version vote votes`,
  fr_CA: `bio budgets description min note notifications oops photos point_text questions
    tab_messages version vote votes`,
  id: 'admin bio edit edit_budget_icon email filter nominator ok video',
  it: `account bio email home min no ok password sec social login video`,
  ms: `admin bio edit edit_budget_icon ok min sec video`,
  nl: `account awards bio email filter filters home home_leaderboard inbox leaderboard min nominator ok sec tab_award team_award teams update upload_video week video`,
  pl: `admin bio email min ok nominator`,
  pt: 'admin bio email hobbies min ok social',
  sv: `admin bio filter min ok order_id support_centre version home_leaderboard hr leaderboard nominator post_wish reward_store social super_saver_store video`,
  tr: 'video',
  vi: 'email ok video',
};

/** Keys whose text begins or ends with a space, unlike the English one, or the other way round. */
const ownSpacing: Record<string, string> = {
  ar: 'balance group_updated_successfully moved_to_reviewed recognized',
  hi: 'group_archive_alert_title no_matching_links_found_subtitle yes_leave',
  nl: 'interest',
  th: 'no_statement_found_subtitle you_reached_top_of_chart',
  tr: 'reserved_rights',
  zh_TW: 'yes_leave',
  fil: 'group_leave_alert_title',
  id: 'group_archive_alert_title',
};

/**
 * Loaded eagerly, because `describe.each` needs the tables while the tests are being collected.
 */
const tables = import.meta.glob<MessageTable>('./*.json', { import: 'default', eager: true });
/**
 * Cuts `./` and `.json` off the path, so `./fr_CA.json` becomes `fr_CA`. English is dropped, being
 * the standard for the others.
 */
const languages = Object.entries(tables)
  .map(([path, table]): [string, MessageTable] => [path.slice(2, -5), table])
  .filter(([name]) => name !== 'en');
const english = Object.entries(englishTable);

test('there are 23 languages', () => {
  // English is the 23rd. The number has to be raised with each new table, and it also notices a
  // glob that finds too little.
  expect(languages).toHaveLength(22);
});

// After duplicates are removed and the rest is sorted, the first placeholder must be `{1}`, the
// second `{2}` and so on. A text with just `{2}` fails, and one without placeholders passes.
test('English numbers its arguments from {1}', () => {
  const wrongTexts = english.filter(([, text]) => {
    const placeholders = [...new Set(text.match(/\{.*?\}/g))].sort();
    return placeholders.some((place, index) => place !== `{${index + 1}}`);
  });
  expect(wrongTexts).toEqual([]);
});

describe.each(languages)('%s', (name, table: Record<string, string>) => {
  // Accepts undefined for languages without a list. The filter removes the empty string that
  // splitting an empty list yields.
  const keysIn = (list = '') => list.split(/\s+/).filter(Boolean);
  // Returns the keys, in the order of the English table, for which the predicate holds. A missing
  // translation is replaced by the English text, so it counts as equal and isn't reported again by
  // the tests on arguments and spacing.
  const keysWhere = (predicate: (translation: string, english: string, key: string) => boolean) =>
    english.filter(([key, text]) => predicate(table[key] ?? text, text, key)).map(([key]) => key);

  test('has all texts, except those that are missing on purpose', () => {
    const keptKeys = [...keysIn(keptInEnglish), ...keysIn(keptInEnglishByLanguage[name])];
    const missingKeys = english.map(([key]) => key).filter((key) => !(key in table));
    const hint =
      'Add new texts to `untranslatedKeys`, at the top of this file, until they are translated';
    expect(missingKeys.filter((key) => !untranslatedKeys.includes(key)).sort(), hint).toEqual(
      keptKeys.sort(),
    );
    // The opposite direction: a key that was removed or renamed in English must not linger in a
    // translation.
    expect(Object.keys(table).filter((key) => !(key in englishTable))).toEqual([]);
  });

  test('uses the same arguments as English', () => {
    // Sorting allows a translation to reorder its arguments, so `{2} … {1}` matches `{1} … {2}`.
    // Repetitions count, however: using `{1}` twice differs from using it once.
    const argumentsOf = (text: string) => (text.match(/\{.*?\}/g) ?? []).sort().join();
    const otherArguments = keysWhere(
      (translation, text) => argumentsOf(translation) !== argumentsOf(text),
    );
    // The Thai and Vietnamese texts don't name the person whose points are deducted.
    expect(otherArguments).toEqual(['th', 'vi'].includes(name) ? ['how_many_deduct_points'] : []);
  });

  test('begins and ends with a space where English does', () => {
    // Gives one string for both ends, such as `true,false` for a text with a space at the start
    // only.
    const ends = (text: string) =>
      [/^\s/, /\s$/].map((boundarySpace) => boundarySpace.test(text)).join();
    const otherSpacing = keysWhere((translation, text, key) => {
      // This text follows a name, and most languages separate the two.
      return ends(translation) !== ends(text) && key !== 'name_nomination';
    });
    // Nothing is sorted here, so the keys in `ownSpacing` must follow the order of the English
    // table.
    expect(otherSpacing).toEqual(keysIn(ownSpacing[name]));
  });

  test('is translated', () => {
    // Ignores placeholders, punctuation, spaces and case, so `OK!` and `Ok` count as the same
    // text.
    const lettersOf = (text: string) => text.replace(/\{.\}|[^\p{L}]/gu, '').toLowerCase();
    // Names, URLs, pronouns and codes.
    const isInternational = (text: string) =>
      /^(Tavrin|www\..+|\w+\/.+|[a-z]+[A-Z].+|\P{L}*)$/u.test(text);
    // The check for `key in table` is needed because `keysWhere` fills gaps with English, which
    // would make every missing text look untranslated.
    const sameTexts = keysWhere(
      (translation, text, key) =>
        key in table && lettersOf(translation) === lettersOf(text) && !isInternational(text),
    );
    // Both sides are sorted, so the order within `sameAsEnglish` is free.
    expect(sameTexts.sort()).toEqual(keysIn(sameAsEnglish[name]).sort());
  });
});
