import type { FilePickerPlugin, PickFilesResult } from '@capawesome/capacitor-file-picker';
import { chooseFiles } from './chooseFiles';
import {
  createFilePath,
  defaultIfCancelled,
  getFileName,
  getFileSize,
  pathFromPluginUri,
  readFile,
} from './files';
import { mediaTypeOf } from './mediaTypes';
import { openWithoutOverlay } from './nativeOverlays';
import { nativePlugin } from './nativePlugin';

interface PickedVideo {
  readonly path: string;
  /** In bytes, so that a large film needn't be read to learn its size. */
  readonly size: number;
}

/** Gives nothing when the user chose nothing. */
export interface FilePicker {
  /** The path of one file with one of the endings, such as "pdf". */
  pickFile(endings: readonly string[]): Promise<string[]>;
  pickVideos(): Promise<PickedVideo[]>;
}

export function createFilePicker(): FilePicker {
  const plugin = nativePlugin<FilePickerPlugin>('FilePicker');
  return plugin ? createNativePicker(plugin) : browserPicker;
}

function createNativePicker(plugin: FilePickerPlugin): FilePicker {
  async function pickFiles(choose: () => Promise<PickFilesResult>): Promise<PickedVideo[]> {
    const { files } = await defaultIfCancelled(openWithoutOverlay(choose), { files: [] });
    return files.flatMap(({ path, name, size }) =>
      path ? [{ path: pathFromPluginUri(path, name), size }] : [],
    );
  }
  return {
    async pickFile(endings) {
      const types = new Set(endings.flatMap((ending) => mediaTypeOf(`.${ending}`) ?? []));
      const files = await pickFiles(() => plugin.pickFiles({ types: [...types], limit: 1 }));
      // A picked picture is shown as well, but Android would look for it in a place that ends in its name.
      return Promise.all(
        files.map(async ({ path }) => createFilePath(await readFile(path), getFileName(path))),
      );
    },
    pickVideos: () => pickFiles(() => plugin.pickVideos()),
  };
}

const browserPicker: FilePicker = {
  pickFile: (endings) => chooseFiles({ accept: endings.map((ending) => `.${ending}`).join() }),
  async pickVideos() {
    const paths = await chooseFiles({ accept: 'video/*', multiple: true });
    return Promise.all(paths.map(async (path) => ({ path, size: await getFileSize(path) })));
  },
};
