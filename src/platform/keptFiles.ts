import { openDraftStorage } from './draftStorage';
import { fileNameOf, pathOf, readFile } from './files';

/**
 * The files of what isn't sent yet. The path of a file in memory dies with its page: here its content
 * outlives that, and the path goes on naming it.
 */
interface KeptFiles {
  keep(path: string): Promise<void>;
  /** Where the file can be read now. */
  find(path: string): Promise<string>;
  /** Of the others nothing stays. */
  keepOnly(isWanted: (path: string) => boolean): Promise<void>;
}

/** A file that the browser holds for this page. */
export const isInMemory = (path: string) => path.startsWith('blob:');

/** Without a database, or without room in it, files last as long as the page. */
export function createKeptFiles(): KeptFiles {
  let store: ReturnType<typeof openDraftStorage> | undefined;
  const inStore = async <T>(work: (files: NonNullable<typeof store>) => Promise<T>) => {
    try {
      store ??= openDraftStorage();
      return await work(store);
    } catch {
      return undefined;
    }
  };
  const kept = new Set<string>();
  const found = new Map<string, Promise<string>>();

  async function bringBack(path: string): Promise<string> {
    const content = await inStore((files) => files.read(path));
    return content ? pathOf(content, fileNameOf(path)) : path;
  }
  return {
    async keep(path) {
      if (!isInMemory(path) || kept.has(path)) return;
      kept.add(path);
      await inStore(async (files) => {
        if (!(await files.read(path))) await files.write(path, await readFile(path));
      });
    },
    find(path) {
      if (!isInMemory(path)) return Promise.resolve(path);
      const known = found.get(path) ?? bringBack(path);
      found.set(path, known);
      return known;
    },
    keepOnly: async (isWanted) =>
      inStore(async (files) => {
        const unwanted = (await files.keys()).filter((path) => !isWanted(path));
        for (const path of unwanted) await files.remove(path);
      }),
  };
}
