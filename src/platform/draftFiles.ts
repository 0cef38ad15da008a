import { openDraftStorage } from './draftStorage';
import { createFilePath, getFileName, readFile } from './files';

/**
 * The files of what isn't sent yet. The path of a file in memory dies with its page: here its content
 * outlives that, and the path goes on naming it.
 */
interface DraftFiles {
  store(path: string): Promise<void>;
  /** Where the file can be read now. */
  getReadablePath(path: string): Promise<string>;
  /** Of the others nothing stays. */
  deleteExcept(isKept: (path: string) => boolean): Promise<void>;
}

/** A file that the browser holds for this page. */
export const isBlobUrl = (path: string) => path.startsWith('blob:');

/** Without a database, or without room in it, files last as long as the page. */
export function createDraftFiles(): DraftFiles {
  let store: ReturnType<typeof openDraftStorage> | undefined;
  const inStore = async <T>(task: (files: NonNullable<typeof store>) => Promise<T>) => {
    try {
      store ??= openDraftStorage();
      return await task(store);
    } catch {
      return undefined;
    }
  };
  const storedPaths = new Set<string>();
  const restoredPaths = new Map<string, Promise<string>>();

  async function restoreFile(path: string): Promise<string> {
    const content = await inStore((files) => files.read(path));
    return content ? createFilePath(content, getFileName(path)) : path;
  }
  return {
    async store(path) {
      if (!isBlobUrl(path) || storedPaths.has(path)) return;
      storedPaths.add(path);
      await inStore(async (files) => {
        if (!(await files.read(path))) await files.write(path, await readFile(path));
      });
    },
    getReadablePath(path) {
      if (!isBlobUrl(path)) return Promise.resolve(path);
      const restoredPath = restoredPaths.get(path) ?? restoreFile(path);
      restoredPaths.set(path, restoredPath);
      return restoredPath;
    },
    deleteExcept: async (isKept) =>
      inStore(async (files) => {
        const unwanted = (await files.keys()).filter((path) => !isKept(path));
        for (const path of unwanted) await files.remove(path);
      }),
  };
}
