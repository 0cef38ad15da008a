/*
 * Checks that `pointsIn` multiplies the sides found in a file's header, and returns 0 for a JPEG.
 */
import { expect, test } from 'vitest';
import { pointsIn } from './pointsIn';

test.each([
  ['GIF', 'GIF89a\x80\x3e\x10\x27', 16_000 * 10_000],
  ['PNG', '\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\x3e\x80\0\0\x27\x10', 16_000 * 10_000],
  ['WebP', 'RIFF\0\0\0\0WEBPVP8X\x0a\0\0\0\x02\0\0\0\x7f\x3e\0\x0f\x27\0', 16_000 * 10_000],
  ['JPEG', '\xff\xd8\xff\xe0', 0],
])('the points of a %s', async (_, start, points) => {
  // One byte per character, padded beyond the 30 that `pointsIn` needs.
  const bytes = Uint8Array.from(start.padEnd(40, '\0'), (sign) => sign.charCodeAt(0));
  expect(await pointsIn(new Blob([bytes]))).toBe(points);
});
