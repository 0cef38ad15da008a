import { AppLogger } from '#/core/logging/appLogger';
import { run } from '#/core/operations/run';
import { ImageType } from '#/models/enumerations';
import { uploadAttachment } from '#/models/media/operations';
import type { LocalFilesEntity } from '#/models/media/records';

type Files = readonly LocalFilesEntity[];

/** The files that a holder keeps in its state. */
export interface FileList {
  read(): Files;
  write(files: Files): void;
}

/** Adds files that are not there yet, and stores them one after the other. */
export async function addAndStore(list: FileList, added: Files): Promise<void> {
  const known = new Set(list.read().map(({ path }) => path));
  const fresh = added.filter(({ path }) => !known.has(path));
  list.write([...list.read(), ...fresh]);
  for (const file of fresh) if (!isStored(file)) await store(list, file.path);
}

/** What was taken out of the list while it was on its way stays out. */
export async function store(list: FileList, path: string): Promise<void> {
  const note = (changes: Partial<Pick<LocalFilesEntity, 'isUploading' | 'uploadAuthId'>>) =>
    list.write(list.read().map((file) => (file.path === path ? file.copyWith(changes) : file)));
  if (!list.read().some((file) => file.path === path)) return;
  note({ isUploading: true });
  note({ isUploading: false, uploadAuthId: await idAfterUpload(path) });
}

export const remove = (list: FileList, path: string) =>
  list.write(list.read().filter((file) => file.path !== path));

async function idAfterUpload(path: string): Promise<string> {
  try {
    return await run(uploadAttachment, undefined, { file: path });
  } catch (error) {
    AppLogger.error('Upload Attachment Error', { name: 'uploads', error });
    return '';
  }
}

/** A file that could not be stored waits for another try, or to be taken out. */
export function hasFailed({ type, isUploading, uploadAuthId }: LocalFilesEntity): boolean {
  return type !== ImageType.gif && !isUploading && uploadAuthId === '';
}

export const isStored = (file: LocalFilesEntity) => !file.isUploading && !hasFailed(file);
