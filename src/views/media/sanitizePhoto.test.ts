import { beforeEach, expect, test, vi } from 'vitest';
import { sanitizePhoto } from './sanitizePhoto';

/** The size that the browser reports for a picture. */
let size = { naturalWidth: 0, naturalHeight: 0 };

beforeEach(() => {
  vi.stubGlobal(
    'Image',
    class {
      src = '';
      onload = () => {};
      constructor() {
        Object.assign(this, size);
        setTimeout(() => this.onload());
      }
    },
  );
});

const part = (name: string, content = '') =>
  String.fromCharCode(...new Uint8Array(new Uint32Array([content.length]).buffer).reverse()) +
  `${name}${content}sum.`;

const png = (side: string, ...parts: readonly string[]) =>
  ['\x89PNG\r\n\x1a\n', part('IHDR', `${side}${side}12345`), ...parts].join('');

const fileOf = (text: string) =>
  new Blob([Uint8Array.from(text, (character) => character.charCodeAt(0))]);

const [small, large] = ['\0\0\x02\0', '\0\0\x20\0'];
const points = part('IDAT', 'points') + part('fdAT', 'more points') + part('IEND');

test.each([
  ['moves where it is small', png(small, part('acTL'), part('fcTL'), points), undefined],
  ['stands still where it is large', png(large, part('acTL'), points), png(large, points)],
  [
    'loses its notes, and colours that would fill the memory',
    png(small, part('zTXt', 'note'), part('iCCP', 'x'.repeat(30_000)), part('PLTE'), points),
    png(small, part('PLTE'), points),
  ],
])('a PNG picture %s', async (_, written, drawn = written) => {
  // `toEqual` treats any two array buffers as equal.
  expect(await (await sanitizePhoto(fileOf(written))).arrayBuffer()).toStrictEqual(
    await fileOf(drawn).arrayBuffer(),
  );
});

const still = 'RIFF....WEBPVP8X....\x10.........';
test('a GIF of thousands of frames does not show', async () => {
  size = { naturalWidth: 9, naturalHeight: 9 };
  const film = `GIF89a${'!\xf9\x04'.repeat(2_000)}`;
  await expect(sanitizePhoto(fileOf(film))).rejects.toThrow('too large');
});

test('a picture that may have parts without number does not show', async () => {
  size = { naturalWidth: 9, naturalHeight: 9 };
  const picture = fileOf('\0\0\0\x1cftypavif'.padEnd(40));
  await expect(sanitizePhoto(picture)).rejects.toThrow('does not show');
});

test.each([
  ['a photo of a good camera', '\xff\xd8', 8_000, true],
  ['a photo that fills the memory', '\xff\xd8', 10_000, false],
  ['a GIF as large as a screen', 'GIF89a', 1_500, true],
  ['a GIF as large as a photo', 'GIF89a', 4_000, false],
  ['a WebP photo', still, 4_000, true],
  ['a WebP film of that size', still.replace('\x10', '\x12'), 4_000, false],
])('%s shows: %s', async (_, start, side, isShown) => {
  size = { naturalWidth: side, naturalHeight: side };
  const photo = sanitizePhoto(fileOf(start.padEnd(40)));
  await (isShown ? photo : expect(photo).rejects.toThrow('too large'));
});
