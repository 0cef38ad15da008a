/*
 * Feeds handmade byte strings to sanitizePhoto and checks which pictures it keeps, shortens or
 * rejects. No picture is decoded: the stubbed Image reports the shared `size`, so a test sets that
 * before the call. The value carries over to later tests, and the PNG cases run first with 0 × 0
 * pixels, which passes the pixel limit.
 */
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
        // Fires after the current code has run, because countPixels assigns `onload` only after it
        // has created the image.
        setTimeout(() => this.onload());
      }
    },
  );
});

/**
 * Reversing the bytes turns a little-endian length into the big-endian one of PNG. sanitizePng
 * skips the four bytes of `sum.` without checking them.
 */
const chunk = (name: string, content = '') =>
  String.fromCharCode(...new Uint8Array(new Uint32Array([content.length]).buffer).reverse()) +
  `${name}${content}sum.`;

const png = (side: string, ...chunks: readonly string[]) =>
  ['\x89PNG\r\n\x1a\n', chunk('IHDR', `${side}${side}12345`), ...chunks].join('');

/**
 * Stores one byte per character. A Blob made from the string itself would encode \x89 as two UTF-8
 * bytes.
 */
const fileOf = (text: string) =>
  new Blob([Uint8Array.from(text, (character) => character.charCodeAt(0))]);

/**
 * 512 and 8,192 pixels per side. 8,192² is about 67 million, above the 4 million up to which
 * sanitizePng keeps animation chunks.
 */
const [small, large] = ['\0\0\x02\0', '\0\0\x20\0'];
const pixelData = chunk('IDAT', 'points') + chunk('fdAT', 'more points') + chunk('IEND');

test.each([
  ['stays animated if it is small', png(small, chunk('acTL'), chunk('fcTL'), pixelData), undefined],
  [
    'loses its animation if it is large',
    png(large, chunk('acTL'), pixelData),
    png(large, pixelData),
  ],
  [
    'loses comments and large color profiles',
    png(small, chunk('zTXt', 'note'), chunk('iCCP', 'x'.repeat(30_000)), chunk('PLTE'), pixelData),
    png(small, chunk('PLTE'), pixelData),
  ],
])('a PNG file %s', async (_, original, expected = original) => {
  // `toEqual` treats any two array buffers as equal.
  expect(await (await sanitizePhoto(fileOf(original))).arrayBuffer()).toStrictEqual(
    await fileOf(expected).arrayBuffer(),
  );
});

/**
 * The flags are at index 20. \x10 & 2 is 0, so this counts as a photo, while \x12 & 2 is 2, an
 * animation.
 */
const webp = 'RIFF....WEBPVP8X....\x10.........';
test('rejects a GIF with thousands of frames', async () => {
  size = { naturalWidth: 9, naturalHeight: 9 };
  const gif = `GIF89a${'!\xf9\x04'.repeat(2_000)}`;
  await expect(sanitizePhoto(fileOf(gif))).rejects.toThrow('too large');
});

test('rejects AVIF files', async () => {
  size = { naturalWidth: 9, naturalHeight: 9 };
  const picture = fileOf('\0\0\0\x1cftypavif'.padEnd(40));
  await expect(sanitizePhoto(picture)).rejects.toThrow('does not show');
});

// 4,000² is 16 million pixels: below the 65 million for photos, but above the 4 million for
// animations.
test.each([
  ['a high-resolution photo', '\xff\xd8', 8_000, true],
  ['a photo that needs too much memory', '\xff\xd8', 10_000, false],
  ['a GIF as large as a screen', 'GIF89a', 1_500, true],
  ['a GIF as large as a photo', 'GIF89a', 4_000, false],
  ['a WebP photo', webp, 4_000, true],
  ['a WebP animation of the same size', webp.replace('\x10', '\x12'), 4_000, false],
])('checks the size of %s', async (_, start, side, isAllowed) => {
  size = { naturalWidth: side, naturalHeight: side };
  const photo = sanitizePhoto(fileOf(start.padEnd(40)));
  await (isAllowed ? photo : expect(photo).rejects.toThrow('too large'));
});
