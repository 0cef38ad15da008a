import { englishTable, loadTable, type MessageTable, tableNameFor } from './messageTable';

export interface CurrentLanguage {
  /** The language tag for the document and for `Intl`, such as `zh-TW`. */
  readonly tag: string;
  readonly direction: 'ltr' | 'rtl';
  readonly texts: MessageTable;
}

let currentLanguage: CurrentLanguage = { tag: 'en', direction: 'ltr', texts: englishTable };
let latestLoadId = 0;
const listeners = new Set<() => void>();

function applyLanguage(language: CurrentLanguage) {
  currentLanguage = language;
  if (typeof document !== 'undefined') {
    document.documentElement.lang = language.tag;
    document.documentElement.dir = language.direction;
  }
  for (const listener of listeners) listener();
}

/** Loads a language without switching to it, for the pages of the local backend. */
export async function loadLanguage(locale: string): Promise<CurrentLanguage> {
  const name = tableNameFor(locale);
  const texts = await loadTable(name);
  return { tag: name.replace('_', '-'), direction: name === 'ar' ? 'rtl' : 'ltr', texts };
}

export const AppMessages = {
  get current(): CurrentLanguage {
    return currentLanguage;
  },

  /**
   * Loads the texts of a locale, then switches the app to them. If that fails, it rejects and keeps the
   * current language. The latest call wins.
   */
  async load(locale: string): Promise<void> {
    const applyLanguage = await AppMessages.prepare(locale);
    applyLanguage();
  },

  /**
   * Like `load`, but returns a function that switches the language, so that other changes can happen at the
   * same time. It returns `false` if a newer call has been made.
   */
  async prepare(locale: string): Promise<() => boolean> {
    const thisLoad = ++latestLoadId;
    const language = await loadLanguage(locale);
    return () => {
      const isNewest = thisLoad === latestLoadId;
      if (isNewest && language.texts !== currentLanguage.texts) applyLanguage(language);
      return isNewest;
    };
  },

  /** Calls the listener after each change of the language. Returns a function that unsubscribes. */
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
