/*
 * Stores tokens with one cipher and reads them back with another on the same preferences, then
 * decrypts the last one with Node's own AES to pin the stored format byte by byte. A second test
 * takes Web Crypto away and expects the token to stay out of the preferences.
 */
import { createDecipheriv } from 'node:crypto';
import { expect, it, vi } from 'vitest';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { TokenCipher } from './tokenCipher';

it('stores a token in the encrypted format of the older app', async () => {
  const preferences = memoryPreferences();
  const cipher = new TokenCipher(preferences);
  expect(await cipher.readToken()).toBe('');

  // The last token fills exactly one block, so the padding needs another one.
  for (const token of ['first', 'ключ ключ', '0123456789abcdef']) {
    expect(await cipher.storeToken(token)).toBe(true);
    // A new cipher has nothing in memory, so it can only read what was stored.
    expect(await new TokenCipher(preferences).readToken()).toBe(token);
  }
  expect(await cipher.storeToken('')).toBe(false);

  const bytes = (base64: string | undefined) => Buffer.from(base64 ?? '', 'base64');
  const encryptedToken = preferences.get('authToken');
  const position = Number(preferences.plainStore.read(encryptedToken));
  const vector = bytes(preferences.get('randomKeyList')[position]);
  const decipher = createDecipheriv('aes-256-ctr', bytes(preferences.get('randomKey')), vector);
  const paddedToken = Buffer.concat([decipher.update(bytes(encryptedToken)), decipher.final()]);
  // Three tokens were stored and the empty one added no vector, so the last index is 2.
  expect(position).toBe(2);
  expect(paddedToken.toString('latin1')).toBe(`0123456789abcdef${'\x10'.repeat(16)}`);
});

it('keeps the token in memory if the browser has no Web Crypto API', async () => {
  vi.stubGlobal('crypto', {});
  const preferences = memoryPreferences();
  const cipher = new TokenCipher(preferences);
  await cipher.storeToken('t0ken');
  // Only the same cipher can answer here, as the token is in its private field.
  expect(await cipher.readToken()).toBe('t0ken');
  expect(preferences.get('authToken')).toBe('');
  vi.unstubAllGlobals();
});
