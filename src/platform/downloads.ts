import type { FileViewerPlugin } from '@capacitor/file-viewer';
import type { Directory, FilesystemPlugin } from '@capacitor/filesystem';
import { fileToBase64 } from './files';
import { openWithoutOverlay } from './nativeOverlays';
import { nativePlugin } from './nativePlugin';

/** Files that the user has downloaded, identified by their names. */
export interface Downloads {
  /** Returns false if no file with this name is stored. */
  openStored(name: string): Promise<boolean>;
  /** Stores the file and opens it. In browsers, it only saves the file as a download. */
  storeAndOpen(content: Blob, name: string): Promise<void>;
  /** Deletes the stored files. Downloads in browsers stay. */
  clear(): Promise<void>;
}

export function createDownloads(): Downloads {
  const files = nativePlugin<FilesystemPlugin>('Filesystem');
  const viewer = nativePlugin<FileViewerPlugin>('FileViewer');
  return files && viewer ? createNativeDownloads(files, viewer) : browserDownloads;
}

function createNativeDownloads(files: FilesystemPlugin, viewer: FileViewerPlugin): Downloads {
  const directory = 'EXTERNAL' as Directory;
  const fileAt = (name: string) => ({ path: `_${name}`, directory });
  // Pass the whole URL. Without "file:", the viewer crashes on iOS.
  const openFile = (uri: string) =>
    openWithoutOverlay(() => viewer.openDocumentFromLocalPath({ path: uri }));
  return {
    async openStored(name) {
      const storedFile = await files.stat(fileAt(name)).catch(() => undefined);
      if (storedFile) await openFile(storedFile.uri);
      return storedFile !== undefined;
    },
    async storeAndOpen(content, name) {
      const data = await fileToBase64(content);
      const { uri } = await files.writeFile({ ...fileAt(name), data });
      await openFile(uri);
    },
    async clear() {
      const storedFiles = (await files.readdir({ path: '', directory })).files;
      const temporaryFiles = storedFiles.filter(({ name }) => name.startsWith('_'));
      await Promise.all(
        temporaryFiles.map(({ name }) => files.deleteFile({ path: name, directory })),
      );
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
  // Browsers read the blob only after `click` has returned.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
