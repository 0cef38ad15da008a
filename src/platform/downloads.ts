import type { FileViewerPlugin } from '@capacitor/file-viewer';
import type { Directory, FilesystemPlugin } from '@capacitor/filesystem';
import { toDataUrl } from './files';
import { openWithoutOverlay } from './nativeOverlays';
import { nativePlugin } from './nativePlugin';

/** Files that the user fetched. Files of the same name are taken to be the same. */
export interface Downloads {
  /** Opens a file kept earlier; false where there is none. */
  openStored(name: string): Promise<boolean>;
  /** Keeps the file and opens it; a browser puts it among the user's downloads instead. */
  storeAndOpen(content: Blob, name: string): Promise<void>;
  /** Removes all that was kept. What a browser's user has downloaded is theirs. */
  clear(): Promise<void>;
}

export function createDownloads(): Downloads {
  const files = nativePlugin<FilesystemPlugin>('Filesystem');
  const viewer = nativePlugin<FileViewerPlugin>('FileViewer');
  return files && viewer ? createNativeDownloads(files, viewer) : browserDownloads;
}

function createNativeDownloads(files: FilesystemPlugin, viewer: FileViewerPlugin): Downloads {
  const directory = 'EXTERNAL' as Directory;
  const place = (name: string) => ({ path: `_${name}`, directory });
  // The whole address: an iPhone ends an app that names a file without "file:".
  const open = (uri: string) =>
    openWithoutOverlay(() => viewer.openDocumentFromLocalPath({ path: uri }));
  return {
    async openStored(name) {
      const storedFile = await files.stat(place(name)).catch(() => undefined);
      if (storedFile) await open(storedFile.uri);
      return storedFile !== undefined;
    },
    async storeAndOpen(content, name) {
      const [, data = ''] = (await toDataUrl(content)).split(',');
      const { uri } = await files.writeFile({ ...place(name), data });
      await open(uri);
    },
    async clear() {
      const storedFiles = (await files.readdir({ path: '', directory })).files;
      const ours = storedFiles.filter(({ name }) => name.startsWith('_'));
      await Promise.all(ours.map(({ name }) => files.deleteFile({ path: name, directory })));
    },
  };
}

const browserDownloads: Downloads = {
  openStored: async () => false,
  storeAndOpen: async (content, name) => downloadInBrowser(content, name),
  clear: async () => {},
};

export function downloadInBrowser(content: Blob, name: string): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = name;
  link.click();
  // The browser reads the content after the click has returned.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
