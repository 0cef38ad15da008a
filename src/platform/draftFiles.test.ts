/*
 * Checks that a draft file survives a reload, with a fake database that either accepts blobs or
 * refuses them. The second `createDraftFiles` call plays the reloaded page: it shares only the
 * database map with the first.
 */
import { expect, it, vi } from 'vitest';
import { createDraftFiles } from './draftFiles';
import { createFilePath, readFile } from './files';

const database = vi.hoisted(() => ({ files: new Map<string, unknown>(), storesBlobs: true }));

vi.mock('idb-keyval', () => ({
  createStore: () => undefined,
  get: async (path: string) => database.files.get(path),
  async set(path: string, file: unknown) {
    // Rejects with `null`, because the storage falls back to raw bytes only if the error is falsy.
    if (file instanceof Blob && !database.storesBlobs) return Promise.reject(null);
    database.files.set(path, file);
  },
}));

it.each([true, false])(
  'restores a file after a reload if the database stores blobs: %s',
  async (storesBlobs) => {
    database.storesBlobs = storesBlobs;
    const path = createFilePath(new Blob(['photo'], { type: 'image/png' }), 'team.png');
    await createDraftFiles().store(path);
    // Makes the old URL unreadable, as closing the page would.
    URL.revokeObjectURL(path.replace(/#.*/, ''));

    const restoredPath = await createDraftFiles().getReadablePath(path);
    expect(restoredPath).toMatch(/#\/team\.png$/);
    const content = await readFile(restoredPath);
    expect([await content.text(), content.type]).toEqual(['photo', 'image/png']);
  },
);
