/*
 * Lists the languages of the app and finds the one that a code stands for. Each member carries two
 * codes, and the lookup compares its argument with both, so one table serves either source. The
 * two codes differ only for Canadian French and Traditional Chinese.
 */
import { enumeration, findMember, type MemberOf } from '#/core/records/enumeration';

/** The languages of the app, in the order in which users see them. */
export const AppLanguage = enumeration('AppLanguage', {
  en: { localeCode: 'en', displayName: 'English', serverCode: 'en' },
  hi: { localeCode: 'hi', displayName: 'Hindi (हिन्दी)', serverCode: 'hi' },
  es: { localeCode: 'es', displayName: 'Spanish (Español)', serverCode: 'es' },
  de: { localeCode: 'de', displayName: 'German(Deutsch)', serverCode: 'de' },
  ar: { localeCode: 'ar', displayName: 'Arabic (عربى)', serverCode: 'ar' },
  fr: { localeCode: 'fr', displayName: 'French (français)', serverCode: 'fr' },
  pl: { localeCode: 'pl', displayName: 'Polish (Polskie)', serverCode: 'pl' },
  vi: { localeCode: 'vi', displayName: 'Vietnamese (tiếng Việt)', serverCode: 'vi' },
  id: { localeCode: 'id', displayName: 'Indonesian (bahasa Indonesia)', serverCode: 'id' },
  pt: { localeCode: 'pt', displayName: 'Portuguese (português)', serverCode: 'pt' },
  zh: { localeCode: 'zh', displayName: 'Simplified Chinese (简体中文)', serverCode: 'zh' },
  frCa: {
    localeCode: 'fr_CA',
    displayName: 'Canadian French (français Canada)',
    serverCode: 'fr-ca',
  },
  it: { localeCode: 'it', displayName: 'Italian (Italiano)', serverCode: 'it' },
  nl: { localeCode: 'nl', displayName: 'Dutch (Nederlands)', serverCode: 'nl' },
  ms: { localeCode: 'ms', displayName: 'Malay (Bahasa Melayu)', serverCode: 'ms' },
  th: { localeCode: 'th', displayName: 'Thai (ภาษาไทย)', serverCode: 'th' },
  sv: { localeCode: 'sv', displayName: 'Swedish (Svenska)', serverCode: 'sv' },
  tr: { localeCode: 'tr', displayName: 'Turkish (Türkçe)', serverCode: 'tr' },
  ko: { localeCode: 'ko', displayName: 'Korean (한국인)', serverCode: 'ko' },
  km: { localeCode: 'km', displayName: 'Khmer (ខ្មែរ)', serverCode: 'km' },
  ja: { localeCode: 'ja', displayName: 'Japanese (日本)', serverCode: 'ja' },
  fil: { localeCode: 'fil', displayName: 'Filipino (Tagalog)', serverCode: 'fil' },
  zhTW: { localeCode: 'zh_TW', displayName: 'Traditional Chinese (繁體中文)', serverCode: 'zh-TW' },
});
/**
 * Shares its name with the constant, so that one import gives both the members and their type.
 */
export type AppLanguage = MemberOf<typeof AppLanguage>;

/** Returns the language for a code of the backend or of the app. Unknown codes return English. */
export function languageOfCode(code: string): AppLanguage {
  // The comparison is exact, including case and separator. "fr-ca" matches the `serverCode` of
  // `frCa` and "fr_CA" its `localeCode`, but "fr-CA" matches neither and ends as English, not as
  // French.
  const result = findMember(AppLanguage, ({ localeCode, serverCode }) =>
    [localeCode, serverCode].includes(code),
  );
  // Callers get a language for every string, so they can't tell an unknown code from "en".
  return result ?? AppLanguage.en;
}
