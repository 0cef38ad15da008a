/*
 * Checks that chosen or taken photos are copied, not just referenced by the path that the phone
 * returned. All three ways to get a photo run through the same steps.
 */
import { expect, it, vi } from 'vitest';
import { createCamera } from './camera';
import { readFile } from './files';
import { createGallery } from './gallery';
import { nativePlugin } from './nativePlugin';

vi.mock('./nativePlugin');

it.each([
  ['photos from the gallery', async () => (await createGallery().pickPhotos(50))[0]],
  ['new photos', () => createCamera().takePhoto(50)],
  [
    'photos that were taken before a restart',
    () => new Promise<string>((resolve) => createCamera().onRestoredPhoto(resolve)),
  ],
])('keeps %s after the phone has deleted its files', async (_, choosePhoto) => {
  const webPath = URL.createObjectURL(new Blob(['lake']));
  // One fake plugin serves the camera and the gallery, and every method returns the same photo.
  vi.mocked(nativePlugin).mockReturnValue({
    getPhoto: async () => ({ webPath }),
    pickImages: async () => ({ photos: [{ webPath }] }),
    // Reports the restored photo as soon as a listener is added.
    addListener: async (_event: string, listener: (result: object) => void) =>
      listener({ pluginId: 'Camera', data: { webPath } }),
    rmdir: async () => {},
  });
  const path = await choosePhoto();
  // Revoking the URL stands for the deleted file. It must happen after the photo was chosen and
  // before it is read, so that only a copy can still contain "lake".
  URL.revokeObjectURL(webPath);
  expect(await (await readFile(path ?? '')).text()).toBe('lake');
});
