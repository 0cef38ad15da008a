import { withTimeout } from '#/platform/withTimeout';
import en from './en.json';

export type MessageKey = keyof typeof en;

/** The texts of one locale. English has them all and stands in for what another table lacks. */
export type MessageTable = Partial<Record<MessageKey, string>>;

const loaders = import.meta.glob<MessageTable>(['./*.json', '!./en.json'], { import: 'default' });

/** `in` is what older phones call Indonesian. */
const languageAliases: Record<string, string> = { in: 'id' };

/**
 * The table that serves a locale such as `fr_CA`, `pt-BR` or `de`: the region's own if there is
 * one, else the language's, else the English one.
 */
export function tableNameFor(locale: string): string {
  const [, language = locale, region = ''] = /^([a-z]{2,3})[-_](.*)$/i.exec(locale) ?? [];
  const code = language.toLowerCase();
  const candidates = [`${language}_${region.toUpperCase()}`, languageAliases[code] ?? code];
  return candidates.find((name) => Object.hasOwn(loaders, `./${name}.json`)) ?? 'en';
}

/**
 * How long the app, which may not even have started, waits for a language, in milliseconds. What comes later
 * is there when it is asked for again.
 */
const LOAD_TIMEOUT_MS = 5000;

export async function loadTable(name: string): Promise<MessageTable> {
  const loading = loaders[`./${name}.json`]?.();
  return loading ? withTimeout(loading, LOAD_TIMEOUT_MS, `No texts for ${name}`) : en;
}

export { en as englishTable };
