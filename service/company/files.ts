/*
 * Keeps uploaded files in memory, by path, and issues signatures that each allow one method on one
 * path. Neither put nor find looks at signatures, so callers have to ask isSigned first where one
 * is required.
 */
import { randomUUID } from 'node:crypto';
import { companyArea } from './company';

export interface StoredFile {
  readonly content: Uint8Array<ArrayBuffer>;
  readonly type: string;
}

/** Files that users have uploaded since the local backend started. */
class Files {
  private readonly storedFiles = new Map<string, StoredFile>();
  /** The method and path that each signature allows. */
  private readonly signatures = new Map<string, string>();

  keep(name: string, file: StoredFile): string {
    const path = `uploads/${randomUUID()}/${removeFolders(name)}`;
    this.storedFiles.set(path, file);
    return path;
  }

  find(path: string): StoredFile | undefined {
    return this.storedFiles.get(path);
  }

  signForWriting(folder: string, name: string): string {
    return this.sign('PUT', `${removeFolders(folder)}/${randomUUID()}/${removeFolders(name)}`);
  }

  signForReading(path: string): string {
    return this.sign('GET', path);
  }

  put(path: string, file: StoredFile): void {
    this.storedFiles.set(path, file);
  }

  isSigned(method: string, path: string, signature: string): boolean {
    // An unknown signature gives undefined, which matches nothing. One issued for GET doesn't
    // allow PUT on the same path.
    return this.signatures.get(signature) === `${method} ${path}`;
  }

  private sign(method: string, path: string): string {
    const signature = randomUUID();
    this.signatures.set(signature, `${method} ${path}`);
    return `${path}?signature=${signature}`;
  }
}

/**
 * Keeps the part after the last slash or backslash and encodes it: "a/b c.png" becomes
 * "b%20c.png".
 */
const removeFolders = (name: string) => encodeURIComponent(name.split(/[\\/]/).at(-1) ?? name);

export const files = companyArea('files', () => new Files());
