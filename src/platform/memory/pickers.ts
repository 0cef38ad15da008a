/*
 * Answers each request for a photo, video or file from one fixed list of paths, and records the
 * names of saved photos.
 */
import type { Camera } from '../camera';
import type { FilePicker } from '../filePicker';
import type { Gallery } from '../gallery';

type Pickers = Camera & Gallery & FilePicker;

/** A fake camera, gallery and file picker. The user always selects the given files. */
export function memoryPickers(...paths: string[]): Pickers & { readonly saved: string[] } {
  const saved: string[] = [];
  return {
    saved,
    isSlow: false,
    requestPermission: async () => true,
    // Without any paths, this is `undefined`, as if no photo was taken.
    takePhoto: async () => paths[0],
    // The listener is never called, and there is nothing to stop.
    onRestoredPhoto: () => () => {},
    pickPhotos: async () => paths,
    pickPhoto: async () => paths[0],
    // Slicing gives an empty list if there are no paths.
    pickFile: async () => paths.slice(0, 1),
    pickVideos: async () => paths.map((path) => ({ path, size: 1 })),
    savePhoto: async (_, name) => void saved.push(name),
  };
}
