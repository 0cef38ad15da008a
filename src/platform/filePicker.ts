/*
 * Lets the user choose one file or several videos, with the native plugin if it exists and
 * `chooseFiles` otherwise. Both ways return paths that end in the file's name. On phones, a picked
 * file is copied to memory, but videos stay where the plugin put them, because they can be too
 * large to copy.
 */
import type { FilePickerPlugin, PickFilesResult } from '@capawesome/capacitor-file-picker';
import { chooseFiles } from './chooseFiles';
import { copyToMemory, defaultIfCancelled, getFileSize, pathFromPluginUri } from './files';
import { mediaTypeOf } from './mediaTypes';
import { openWithoutOverlay } from './nativeOverlays';
import { nativePlugin } from './nativePlugin';

interface PickedVideo {
  readonly path: string;
  /** The size in bytes, which is known without reading the video. */
  readonly size: number;
}

/** The methods return an empty list if the user cancels. */
export interface FilePicker {
  /** The extensions are written without a dot, as in "pdf". */
  pickFile(extensions: readonly string[]): Promise<string[]>;
  pickVideos(): Promise<PickedVideo[]>;
}

export function createFilePicker(): FilePicker {
  const plugin = nativePlugin<FilePickerPlugin>('FilePicker');
  return plugin ? createNativePicker(plugin) : browserPicker;
}

function createNativePicker(plugin: FilePickerPlugin): FilePicker {
  async function pickFiles(choose: () => Promise<PickFilesResult>): Promise<PickedVideo[]> {
    // Cancelling yields the empty default, which passes through as an empty list. Other errors
    // reject.
    const { files } = await defaultIfCancelled(openWithoutOverlay(choose), { files: [] });
    return files.flatMap(({ path, name, size }) =>
      path ? [{ path: pathFromPluginUri(path, name), size }] : [],
    );
  }
  return {
    async pickFile(extensions) {
      // Extensions without a known media type are dropped, and the set merges those that share
      // one.
      const types = new Set(extensions.flatMap((extension) => mediaTypeOf(`.${extension}`) ?? []));
      const files = await pickFiles(() => plugin.pickFiles({ types: [...types], limit: 1 }));
      return Promise.all(files.map(({ path }) => copyToMemory(path)));
    },
    pickVideos: () => pickFiles(() => plugin.pickVideos()),
  };
}

const browserPicker: FilePicker = {
  // `join` puts commas between the entries: "pdf" and "png" become ".pdf,.png".
  pickFile: (extensions) =>
    chooseFiles({ accept: extensions.map((extension) => `.${extension}`).join() }),
  async pickVideos() {
    const paths = await chooseFiles({ accept: 'video/*', multiple: true });
    return Promise.all(paths.map(async (path) => ({ path, size: await getFileSize(path) })));
  },
};
