import { openDraftStorage } from './draftStorage';
import { createFilePath, getFileName, readFile } from './files';

/**
 * Stores the files of drafts. A `blob:` URL is valid only until the page closes. This store keeps
 * the content under that URL, and returns a new URL after a reload.
 */
interface DraftFiles {
  store(path: string): Promise<void>;
  /** Returns the URL from which the file can be read now. */
  getReadablePath(path: string): Promise<string>;
  deleteExcept(isKept: (path: string) => boolean): Promise<void>;
}

/** Whether the URL is valid only in the current page. */
export const isBlobUrl = (path: string) => path.startsWith('blob:');

/** If the database is unavailable or full, files are lost when the page closes. */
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
        const unusedPaths = (await files.keys()).filter((path) => !isKept(path));
        for (const path of unusedPaths) await files.remove(path);
      }),
  };
}
