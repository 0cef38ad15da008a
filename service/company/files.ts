import { randomUUID } from 'node:crypto';
import { area } from './company';

export interface StoredFile {
  readonly content: Uint8Array<ArrayBuffer>;
  readonly type: string;
}

/** What colleagues have uploaded since the service started. */
class Files {
  private readonly stored = new Map<string, StoredFile>();
  /** The path that each signature opens, and whether for writing. */
  private readonly signatures = new Map<string, string>();

  keep(name: string, file: StoredFile): string {
    const path = `uploads/${randomUUID()}/${withoutFolders(name)}`;
    this.stored.set(path, file);
    return path;
  }

  find(path: string): StoredFile | undefined {
    return this.stored.get(path);
  }

  /** An address to put one file at. */
  signForWriting(folder: string, name: string): string {
    return this.sign('PUT', `${withoutFolders(folder)}/${randomUUID()}/${withoutFolders(name)}`);
  }

  signForReading(path: string): string {
    return this.sign('GET', path);
  }

  put(path: string, file: StoredFile): void {
    this.stored.set(path, file);
  }

  isSigned(method: string, path: string, signature: string): boolean {
    return this.signatures.get(signature) === `${method} ${path}`;
  }

  private sign(method: string, path: string): string {
    const signature = randomUUID();
    this.signatures.set(signature, `${method} ${path}`);
    return `${path}?signature=${signature}`;
  }
}

const withoutFolders = (name: string) => encodeURIComponent(name.split(/[\\/]/).at(-1) ?? name);

export const files = area('files', () => new Files());
