import type { Directory, FilesystemPlugin } from '@capacitor/filesystem';
import { fromBase64 } from './base64';
import { fileToBase64 } from './files';
import { nativePlugin } from './nativePlugin';

/** A folder on a phone that only the app can read. */
export interface PrivateFolder {
  names(): Promise<string[]>;
  /** Rejects if the file doesn't exist. */
  read(name: string): Promise<Uint8Array<ArrayBuffer>>;
  write(name: string, content: Blob): Promise<void>;
  remove(name: string): Promise<void>;
}

/** Returns `undefined` in browsers. */
export function openPrivateFolder(folder: string): PrivateFolder | undefined {
  const plugin = nativePlugin<FilesystemPlugin>('Filesystem');
  if (!plugin) return undefined;
  // iOS includes all other directories in backups.
  const directory = 'LIBRARY_NO_CLOUD' as Directory.LibraryNoCloud;
  const fileAt = (name: string) => ({ path: `${folder}/${name}`, directory });
  return {
    async names() {
      // The folder doesn't exist before the first file is written.
      const result = await plugin.readdir({ path: folder, directory }).catch(() => undefined);
      return result?.files.map(({ name }) => name) ?? [];
    },
    read: async (name) => fromBase64((await plugin.readFile(fileAt(name))).data as string),
    async write(name, content) {
      const data = await fileToBase64(content);
      await plugin.writeFile({ ...fileAt(name), data, recursive: true });
    },
    remove: (name) => plugin.deleteFile(fileAt(name)),
  };
}
