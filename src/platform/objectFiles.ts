import type { Directory, FilesystemPlugin } from '@capacitor/filesystem';
import { clear, createStore, set, values } from 'idb-keyval';
import { fromBase64, toBase64 } from './base64';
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
  return plugin ? inDocuments(plugin, `${root}/${kind}`) : inDatabase(`${root}/${kind}`);
}

function inDatabase(name: string): ObjectFiles {
  const objects = createStore(name, 'objects');
  return {
    list: () => values<Uint8Array>(objects),
    put: (id, bytes) => set(id, bytes, objects),
    clear: () => clear(objects),
  };
}

function inDocuments(plugin: FilesystemPlugin, path: string): ObjectFiles {
  const directory = 'DATA' as Directory.Data;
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
