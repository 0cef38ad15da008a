import { del, get, keys, set } from 'idb-keyval';
import { openObjectStore } from './database';
import { getFileName } from './files';
import { mediaTypeOf } from './mediaTypes';
import { openPrivateFolder, type PrivateFolder } from './privateFolder';

interface DraftStorage {
  /** Returns the path of each file, or a unique part of it. */
  keys(): Promise<string[]>;
  read(path: string): Promise<Blob | undefined>;
  write(path: string, content: Blob): Promise<void>;
  remove(key: string): Promise<void>;
}

/** Uses a folder on phones, because signing out deletes all databases of the web view. */
export function openDraftStorage(): DraftStorage {
  const folder = openPrivateFolder('com.morvane.teams/drafts');
  return folder ? inFolder(folder) : inDatabase();
}

function inFolder(folder: PrivateFolder): DraftStorage {
  /** The UUID in "blob:https://localhost/…#/lake.png". */
  const idOf = (path: string) => path.replace(/#.*/, '').replace(/.*\//, '');
  return {
    keys: folder.names,
    async read(path) {
      const bytes = await folder.read(idOf(path)).catch(() => undefined);
      return bytes && new Blob([bytes], { type: mediaTypeOf(getFileName(path)) });
    },
    write: (path, content) => folder.write(idOf(path), content),
    remove: folder.remove,
  };
}

interface FileBytes {
  readonly type: string;
  readonly bytes: ArrayBuffer;
}

function inDatabase(): DraftStorage {
  const files = openObjectStore('drafts', 'files');
  return {
    keys: () => keys(files),
    async read(path) {
      const file = await get<Blob | FileBytes>(path, files);
      if (!file || file instanceof Blob) return file;
      return new Blob([file.bytes], { type: file.type });
    },
    async write(path, content) {
      try {
        await set(path, content, files);
      } catch (error) {
        // In private windows, WebKit rejects a `Blob` without a reason (`null`), but stores its bytes.
        if (error) throw error;
        const file: FileBytes = { type: content.type, bytes: await content.arrayBuffer() };
        await set(path, file, files);
      }
    },
    remove: (path) => del(path, files),
  };
}
