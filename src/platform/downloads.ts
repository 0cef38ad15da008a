import type { FileViewerPlugin } from '@capacitor/file-viewer';
import type { Directory, FilesystemPlugin } from '@capacitor/filesystem';
import { dataUrlOf } from './files';
import { nativePlugin } from './nativePlugin';
import { onFreeScreen } from './phoneScreen';

/** Files that the user fetched. Files of the same name are taken to be the same. */
export interface Downloads {
  /** Opens a file kept earlier; false where there is none. */
  openKept(name: string): Promise<boolean>;
  /** Keeps the file and opens it; a browser puts it among the user's downloads instead. */
  keep(content: Blob, name: string): Promise<void>;
  /** Removes all that was kept. What a browser's user has downloaded is theirs. */
  clear(): Promise<void>;
}

export function createDownloads(): Downloads {
  const files = nativePlugin<FilesystemPlugin>('Filesystem');
  const viewer = nativePlugin<FileViewerPlugin>('FileViewer');
  return files && viewer ? ofPhone(files, viewer) : ofBrowser;
}

function ofPhone(files: FilesystemPlugin, viewer: FileViewerPlugin): Downloads {
  const directory = 'EXTERNAL' as Directory;
  const place = (name: string) => ({ path: `_${name}`, directory });
  // The whole address: an iPhone ends an app that names a file without "file:".
  const open = (uri: string) => onFreeScreen(() => viewer.openDocumentFromLocalPath({ path: uri }));
  return {
    async openKept(name) {
      const kept = await files.stat(place(name)).catch(() => undefined);
      if (kept) await open(kept.uri);
      return kept !== undefined;
    },
    async keep(content, name) {
      const [, data = ''] = (await dataUrlOf(content)).split(',');
      const { uri } = await files.writeFile({ ...place(name), data });
      await open(uri);
    },
    async clear() {
      const kept = (await files.readdir({ path: '', directory })).files;
      const ours = kept.filter(({ name }) => name.startsWith('_'));
      await Promise.all(ours.map(({ name }) => files.deleteFile({ path: name, directory })));
    },
  };
}

const ofBrowser: Downloads = {
  openKept: async () => false,
  keep: async (content, name) => saveByBrowser(content, name),
  clear: async () => {},
};

export function saveByBrowser(content: Blob, name: string): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = name;
  link.click();
  // The browser reads the content after the click has returned.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
