// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { createGallery } from './gallery';
import { nativePlugin } from './nativePlugin';

vi.mock('./nativePlugin');

it('keeps an earlier saved photo with the same name', async () => {
  const album = new Set<string>();
  vi.mocked(nativePlugin).mockReturnValue({
    // The plugin overwrites files. Without a name, it uses the current time.
    savePhoto: async ({ fileName = `IMG_${album.size}` }) => album.add(fileName),
  });
  for (const content of ['lake', 'forest'])
    await createGallery().savePhoto(new Blob([content]), 'photo-1.jpg');
  expect(album.size).toBe(2);
});
