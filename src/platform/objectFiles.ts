import type { Directory, FilesystemPlugin } from '@capacitor/filesystem';
import { clear, keys, set, values } from 'idb-keyval';
import { fromBase64, toBase64 } from './base64';
import { openBox } from './database';
import { nativePlugin } from './nativePlugin';

/** The stored objects of one kind: each a few bytes under its id. */
export interface ObjectFiles {
  list(): Promise<Uint8Array[]>;
  put(id: number, bytes: Uint8Array): Promise<void>;
  clear(): Promise<void>;
}

const root = 'com.morvane.teams';

export function openObjectFiles(kind: string): ObjectFiles {
  const plugin = nativePlugin<FilesystemPlugin>('Filesystem');
  if (plugin) return inFolder(plugin, `${root}/${kind}`);
  const files = inBrowser(`${root}/${kind}`);
  return {
    list: async () => (await files).list(),
    put: async (id, bytes) => (await files).put(id, bytes),
    clear: async () => (await files).clear(),
  };
}

/**
 * Without a database, as where the user blocks the site's data, or without room in it, objects last as long
 * as the page.
 */
async function inBrowser(name: string): Promise<ObjectFiles> {
  const left = memoryObjectFiles();
  try {
    const objects = openBox(name, 'objects');
    await keys(objects);
    return {
      list: async () => {
        const kept = await values<Uint8Array>(objects).catch(() => []);
        return [...kept, ...(await left.list())];
      },
      put: (id, bytes) => set(id, bytes, objects).catch(() => left.put(id, bytes)),
      clear: () => Promise.all([clear(objects), left.clear()]).then(() => {}),
    };
  } catch {
    return left;
  }
}

function inFolder(plugin: FilesystemPlugin, path: string): ObjectFiles {
  // An iPhone takes every other folder along into backups.
  const directory = 'LIBRARY_NO_CLOUD' as Directory.LibraryNoCloud;
  /** Until the first object is stored there is no folder. */
  const names = async () => {
    const found = await plugin.readdir({ path, directory }).catch(() => undefined);
    return found?.files.map(({ name }) => ({ path: `${path}/${name}`, directory })) ?? [];
  };
  return {
    async list() {
      const files = await Promise.all((await names()).map((file) => plugin.readFile(file)));
      return files.map(({ data }) => fromBase64(data as string));
    },
    async put(id, bytes) {
      const file = { path: `${path}/${id}`, directory, recursive: true };
      await plugin.writeFile({ ...file, data: toBase64(bytes) });
    },
    async clear() {
      await Promise.all((await names()).map((file) => plugin.deleteFile(file)));
    },
  };
}

/** Forgets everything with the process: for tests, and where nothing may be kept. */
export function memoryObjectFiles(): ObjectFiles {
  const objects = new Map<number, Uint8Array>();
  return {
    list: async () => [...objects.values()],
    put: async (id, bytes) => void objects.set(id, bytes),
    clear: async () => objects.clear(),
  };
}
