/*
 * Encrypts a token with AES in counter mode and reads it back. The key, the list of counter blocks
 * and the encrypted token are separate preferences, and the plain store maps the encrypted token
 * to the index of its block. Reading goes from the encrypted token to the index and on to the
 * block, so entries of the list must keep their positions.
 */
import { singleton } from '#/core/locator/services';
import type { AppPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { fromBase64, toBase64 } from '#/platform/base64';

const blockSize = 16;

/**
 * Stores the token from the identity check until it is sent with the password. The token is
 * encrypted, and its key is in the secure storage.
 */
export class TokenCipher {
  /**
   * The token on pages without https. It isn't stored there, because the Web Crypto API is missing.
   */
  #unstoredToken = '';

  constructor(private readonly preferences: AppPreferences) {}

  async storeToken(token: string): Promise<boolean> {
    if (token === '') return false;
    // Emptied when Web Crypto is there, since `readToken` prefers this field to the stored token.
    this.#unstoredToken = crypto.subtle ? '' : token;
    if (this.#unstoredToken) return true;

    // Each token needs its own counter block: under the same key, a repeated one would give the
    // same key stream.
    const vector = crypto.getRandomValues(new Uint8Array(blockSize));
    const paddedToken = pad(new TextEncoder().encode(token));
    const key = await this.#key();
    const content = await crypto.subtle.encrypt(counterMode(vector), key, paddedToken);
    const encryptedToken = toBase64(new Uint8Array(content));

    const vectors = [...this.preferences.get('randomKeyList'), toBase64(vector)];
    await this.preferences.set('randomKeyList', vectors);
    // The index of the block just appended: "2" for the third one.
    await this.preferences.plainStore.write(encryptedToken, String(vectors.length - 1));
    // Written last because `readToken` starts here; its block and index must be there by then.
    await this.preferences.set('authToken', encryptedToken);
    return true;
  }

  async readToken(): Promise<string> {
    const encryptedToken = this.preferences.get('authToken');
    if (this.#unstoredToken || encryptedToken === '') return this.#unstoredToken;
    // A missing entry gives NaN, which finds no vector and so ends in the error below.
    const position = Number.parseInt(this.preferences.plainStore.read(encryptedToken) ?? '', 10);
    const vector = this.preferences.get('randomKeyList')[position];
    if (vector === undefined) throw new Error('The kept token has lost its vector');
    const mode = counterMode(fromBase64(vector));
    const paddedToken = await crypto.subtle.decrypt(
      mode,
      await this.#key(),
      fromBase64(encryptedToken),
    );
    return new TextDecoder().decode(unpad(new Uint8Array(paddedToken)));
  }

  /**
   * Creates the key on first use and then keeps it, since tokens encrypted with it can't be read
   * with another.
   */
  async #key(): Promise<CryptoKey> {
    const storedKey = this.preferences.get('randomKey');
    const bytes = storedKey ? fromBase64(storedKey) : crypto.getRandomValues(new Uint8Array(32));
    if (!storedKey) await this.preferences.set('randomKey', toBase64(bytes));
    return crypto.subtle.importKey('raw', bytes, 'AES-CTR', false, ['encrypt', 'decrypt']);
  }
}

const counterMode = (counter: BufferSource) => ({ name: 'AES-CTR', counter, length: 128 });

/** Adds PKCS#7 padding. Counter mode doesn't need it, but stored tokens have it. */
function pad(bytes: Uint8Array): Uint8Array<ArrayBuffer> {
  // From 1 to 16: 5 bytes get 11 more, and 16 bytes get another 16, so `unpad` finds a length in
  // the last byte.
  const paddingLength = blockSize - (bytes.length % blockSize);
  const paddedToken = new Uint8Array(bytes.length + paddingLength).fill(paddingLength);
  paddedToken.set(bytes);
  return paddedToken;
}

const unpad = (paddedToken: Uint8Array) =>
  paddedToken.subarray(0, paddedToken.length - (paddedToken.at(-1) ?? 0));

export const tokenCipher = singleton(() => new TokenCipher(preferences()));
