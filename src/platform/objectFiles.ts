/*
 * Chooses where objects are kept: in a private folder if there is one, otherwise in the browser's
 * database, and in memory if that fails. Callers get the same interface in each case and aren't
 * told which one is used.
 */
import { clear, keys, set, values } from 'idb-keyval';
import { openObjectStore } from './database';
import { openPrivateFolder, type PrivateFolder } from './privateFolder';

/** Stores objects of one kind, each as bytes under its id. */
export interface ObjectFiles {
  list(): Promise<Uint8Array[]>;
  put(id: number, bytes: Uint8Array<ArrayBuffer>): Promise<void>;
  clear(): Promise<void>;
}

const root = 'com.morvane.teams';

export function openObjectFiles(kind: string): ObjectFiles {
  const folder = openPrivateFolder(`${root}/${kind}`);
  if (folder) return openInFolder(folder);
  // Opening starts at once, and all methods wait for the same promise, so calls made before it
  // settles aren't lost.
  const files = openInBrowser(`${root}/${kind}`);
  return {
    list: async () => (await files).list(),
    put: async (id, bytes) => (await files).put(id, bytes),
    clear: async () => (await files).clear(),
  };
}

/** Falls back to memory if the database is full, or if the user blocks site data. */
async function openInBrowser(name: string): Promise<ObjectFiles> {
  const fallbackFiles = memoryObjectFiles();
  try {
    const objects = openObjectStore(name, 'objects');
    // Tests whether the database can be read. If this fails, the `catch` below selects memory for
    // all later calls.
    await keys(objects);
    return {
      list: async () => {
        // A failed read counts as empty, so objects that are only in memory are still listed.
        const storedObjects = await values<Uint8Array>(objects).catch(() => []);
        return [...storedObjects, ...(await fallbackFiles.list())];
      },
      // An object that can't be stored goes to memory, where it lasts only until the page closes.
      put: (id, bytes) => set(id, bytes, objects).catch(() => fallbackFiles.put(id, bytes)),
      // Both places are cleared, because earlier writes may have gone to either. A failure of the
      // database rejects the result.
      clear: () => Promise.all([clear(objects), fallbackFiles.clear()]).then(() => {}),
    };
  } catch {
    return fallbackFiles;
  }
}

/**
 * The functions are taken out of the folder object, so they must work without `this`.
 */
const openInFolder = ({ names, read, write, remove }: PrivateFolder): ObjectFiles => ({
  list: async () => Promise.all((await names()).map(read)),
  // The id becomes the file name: 7 is written as "7".
  put: (id, bytes) => write(String(id), new Blob([bytes])),
  clear: async () => void (await Promise.all((await names()).map(remove))),
});

export function memoryObjectFiles(): ObjectFiles {
  const objects = new Map<number, Uint8Array>();
  return {
    list: async () => [...objects.values()],
    put: async (id, bytes) => void objects.set(id, bytes),
    clear: async () => objects.clear(),
  };
}
