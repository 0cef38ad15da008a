import type { FilePickerPlugin, PickFilesResult } from '@capawesome/capacitor-file-picker';
import { chooseFiles } from './chooseFiles';
import { fileNameOf, pathOf, pathOfPlace, readFile, sizeOf, unlessCancelled } from './files';
import { mediaTypeOf } from './mediaTypes';
import { nativePlugin } from './nativePlugin';
import { onFreeScreen } from './phoneScreen';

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
  return plugin ? ofPhone(plugin) : ofBrowser;
}

function ofPhone(plugin: FilePickerPlugin): FilePicker {
  async function chosen(choose: () => Promise<PickFilesResult>): Promise<PickedVideo[]> {
    const { files } = await unlessCancelled(onFreeScreen(choose), { files: [] });
    return files.flatMap(({ path, name, size }) =>
      path ? [{ path: pathOfPlace(path, name), size }] : [],
    );
  }
  return {
    async pickFile(endings) {
      const types = new Set(endings.flatMap((ending) => mediaTypeOf(`.${ending}`) ?? []));
      const files = await chosen(() => plugin.pickFiles({ types: [...types], limit: 1 }));
      // A picked picture is shown as well, but Android would look for it in a place that ends in its name.
      return Promise.all(
        files.map(async ({ path }) => pathOf(await readFile(path), fileNameOf(path))),
      );
    },
    pickVideos: () => chosen(() => plugin.pickVideos()),
  };
}

const ofBrowser: FilePicker = {
  pickFile: (endings) => chooseFiles({ accept: endings.map((ending) => `.${ending}`).join() }),
  async pickVideos() {
    const paths = await chooseFiles({ accept: 'video/*', multiple: true });
    return Promise.all(paths.map(async (path) => ({ path, size: await sizeOf(path) })));
  },
};
