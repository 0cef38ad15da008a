import { del, get, keys, set } from 'idb-keyval';
import { openBox } from './database';
import { fileNameOf } from './files';
import { mediaTypeOf } from './mediaTypes';
import { openPrivateFolder, type PrivateFolder } from './privateFolder';

/** Storage for the files of drafts. */
interface DraftStorage {
  /** For each file its path, or a unique part of it. */
  keys(): Promise<string[]>;
  read(path: string): Promise<Blob | undefined>;
  write(path: string, content: Blob): Promise<void>;
  remove(key: string): Promise<void>;
}

/** On phones a folder, since the end of a session deletes all databases of the web view. */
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
      return bytes && new Blob([bytes], { type: mediaTypeOf(fileNameOf(path)) });
    },
    write: async (path, content) =>
      folder.write(idOf(path), new Uint8Array(await content.arrayBuffer())),
    remove: folder.remove,
  };
}

function inDatabase(): DraftStorage {
  const files = openBox('drafts', 'files');
  return {
    keys: () => keys(files),
    read: (path) => get(path, files),
    write: (path, content) => set(path, content, files),
    remove: (path) => del(path, files),
  };
}
