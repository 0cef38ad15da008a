import { withTimeout } from '#/platform/withTimeout';
import en from './en.json';

export type MessageKey = keyof typeof en;

/** The texts of one locale. Missing ones are shown in English. */
export type MessageTable = Partial<Record<MessageKey, string>>;

const loaders = import.meta.glob<MessageTable>(['./*.json', '!./en.json'], { import: 'default' });

/** Old Android versions use the code `in` for Indonesian. */
const languageAliases: Record<string, string> = { in: 'id' };

/**
 * Returns the name of the table for a locale such as `fr_CA`, `pt-BR` or `de`: that of the region, the
 * language, or English.
 */
export function tableNameFor(locale: string): string {
  const [, language = locale, region = ''] = /^([a-z]{2,3})[-_](.*)$/i.exec(locale) ?? [];
  const code = language.toLowerCase();
  const candidates = [`${language}_${region.toUpperCase()}`, languageAliases[code] ?? code];
  return candidates.find((name) => Object.hasOwn(loaders, `./${name}.json`)) ?? 'en';
}

/**
 * Milliseconds after which loading a language fails. The download continues, so a later attempt may find it
 * complete.
 */
const LOAD_TIMEOUT_MS = 5000;

export async function loadTable(name: string): Promise<MessageTable> {
  const download = loaders[`./${name}.json`]?.();
  return download ? withTimeout(download, LOAD_TIMEOUT_MS, `No texts for ${name}`) : en;
}

export { en as englishTable };
