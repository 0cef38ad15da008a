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
    this.#unstoredToken = crypto.subtle ? '' : token;
    if (this.#unstoredToken) return true;

    const vector = crypto.getRandomValues(new Uint8Array(blockSize));
    const padded = pad(new TextEncoder().encode(token));
    const key = await this.#key();
    const content = await crypto.subtle.encrypt(counterMode(vector), key, padded);
    const encrypted = toBase64(new Uint8Array(content));

    const vectors = [...this.preferences.get('randomKeyList'), toBase64(vector)];
    await this.preferences.set('randomKeyList', vectors);
    await this.preferences.plain.write(encrypted, String(vectors.length - 1));
    await this.preferences.set('authToken', encrypted);
    return true;
  }

  async readToken(): Promise<string> {
    const encrypted = this.preferences.get('authToken');
    if (this.#unstoredToken || encrypted === '') return this.#unstoredToken;
    const position = Number.parseInt(this.preferences.plain.read(encrypted) ?? '', 10);
    const vector = this.preferences.get('randomKeyList')[position];
    if (vector === undefined) throw new Error('The kept token has lost its vector');
    const mode = counterMode(fromBase64(vector));
    const padded = await crypto.subtle.decrypt(mode, await this.#key(), fromBase64(encrypted));
    return new TextDecoder().decode(unpad(new Uint8Array(padded)));
  }

  async #key(): Promise<CryptoKey> {
    const stored = this.preferences.get('randomKey');
    const bytes = stored ? fromBase64(stored) : crypto.getRandomValues(new Uint8Array(32));
    if (!stored) await this.preferences.set('randomKey', toBase64(bytes));
    return crypto.subtle.importKey('raw', bytes, 'AES-CTR', false, ['encrypt', 'decrypt']);
  }
}

const counterMode = (counter: BufferSource) => ({ name: 'AES-CTR', counter, length: 128 });

/** Adds PKCS#7 padding. Counter mode doesn't need it, but stored tokens have it. */
function pad(bytes: Uint8Array): Uint8Array<ArrayBuffer> {
  const missing = blockSize - (bytes.length % blockSize);
  const padded = new Uint8Array(bytes.length + missing).fill(missing);
  padded.set(bytes);
  return padded;
}

const unpad = (padded: Uint8Array) => padded.subarray(0, padded.length - (padded.at(-1) ?? 0));

export const tokenCipher = singleton(() => new TokenCipher(preferences()));
