/*
 * Checks that both spellings of a regional code find the same language, and that unmatched codes
 * give English.
 */
import { expect, test } from 'vitest';
import { AppLanguage, languageOfCode } from './language';

// Each regional language appears twice because its two stored codes differ; the last two rows
// exercise the fallback.
test.each([
  ['fr-ca', AppLanguage.frCa],
  ['fr_CA', AppLanguage.frCa],
  ['zh-TW', AppLanguage.zhTW],
  ['zh_TW', AppLanguage.zhTW],
  ['xx', AppLanguage.en],
  ['', AppLanguage.en],
])('the language code "%s" stands for %s', (code, language) => {
  expect(languageOfCode(code)).toBe(language);
});
