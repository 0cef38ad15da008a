import { englishTable, loadTable, type MessageTable, tableNameFor } from './messageTable';

export interface CurrentLanguage {
  /** The language tag, as the document and `Intl` take it: `zh-TW`. */
  readonly tag: string;
  readonly direction: 'ltr' | 'rtl';
  readonly texts: MessageTable;
}

let current: CurrentLanguage = { tag: 'en', direction: 'ltr', texts: englishTable };
let latestLoadId = 0;
const listeners = new Set<() => void>();

function applyLanguage(language: CurrentLanguage) {
  current = language;
  if (typeof document !== 'undefined') {
    document.documentElement.lang = language.tag;
    document.documentElement.dir = language.direction;
  }
  for (const listener of listeners) listener();
}

/** A language besides the app's own, for the local company, whose pages speak to several people at once. */
export async function loadLanguage(locale: string): Promise<CurrentLanguage> {
  const name = tableNameFor(locale);
  const texts = await loadTable(name);
  return { tag: name.replace('_', '-'), direction: name === 'ar' ? 'rtl' : 'ltr', texts };
}

export const AppMessages = {
  get current(): CurrentLanguage {
    return current;
  },

  /**
   * Fetches the texts of a locale and then switches the app to them. If they can't be fetched,
   * this rejects and the app keeps the language it has. Of several calls the newest wins.
   */
  async load(locale: string): Promise<void> {
    const applyLanguage = await AppMessages.prepare(locale);
    applyLanguage();
  },

  /**
   * The same in two steps, for what is to change together with the language: the app switches when
   * the given function is called. It says whether no newer call has been made meanwhile.
   */
  async prepare(locale: string): Promise<() => boolean> {
    const thisLoad = ++latestLoadId;
    const language = await loadLanguage(locale);
    return () => {
      const isNewest = thisLoad === latestLoadId;
      if (isNewest && language.texts !== current.texts) applyLanguage(language);
      return isNewest;
    };
  },

  /** Calls the listener after each switch; returns the way to stop that. */
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
