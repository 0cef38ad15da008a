import type { FilePickerPlugin, PickFilesResult } from '@capawesome/capacitor-file-picker';
import { chooseFiles } from './chooseFiles';
import { pathOfPlace, unlessCancelled } from './files';
import { mediaTypeOf } from './mediaTypes';
import { nativePlugin } from './nativePlugin';

/** Each gives the paths of the chosen files; none when the user chose nothing. */
export interface FilePicker {
  /** One file with one of the endings, such as "pdf". */
  pickFile(endings: readonly string[]): Promise<string[]>;
  pickVideos(): Promise<string[]>;
}

export function createFilePicker(): FilePicker {
  const plugin = nativePlugin<FilePickerPlugin>('FilePicker');
  return plugin ? ofPhone(plugin) : ofBrowser;
}

function ofPhone(plugin: FilePickerPlugin): FilePicker {
  async function pathsOf(choice: Promise<PickFilesResult>): Promise<string[]> {
    const { files } = await unlessCancelled(choice, { files: [] });
    return files.flatMap(({ path }) => (path ? [pathOfPlace(path)] : []));
  }
  return {
    pickFile(endings) {
      const types = new Set(endings.flatMap((ending) => mediaTypeOf(`.${ending}`) ?? []));
      return pathsOf(plugin.pickFiles({ types: [...types], limit: 1 }));
    },
    pickVideos: () => pathsOf(plugin.pickVideos()),
  };
}

const ofBrowser: FilePicker = {
  pickFile: (endings) => chooseFiles({ accept: endings.map((ending) => `.${ending}`).join() }),
  pickVideos: () => chooseFiles({ accept: 'video/*', multiple: true }),
};
