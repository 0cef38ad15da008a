import { mediaTypeOf } from '#/platform/mediaTypes';
import type { Company } from '../company';
import { files } from '../files';
import type { Random } from '../random';
import { createFile } from '../sample-files';
import type { Attachment } from './post';

/** Returns an attachment of the type that its file extension says, and creates the file. */
export function createAttachment(company: Company, random: Random, name: string): Attachment {
  const type = mediaTypeOf(name) ?? '';
  const companyFiles = files(company);
  if (type === 'image/gif') return { name, type, source: `media/download/gifs/${name}` };
  if (type.startsWith('image/')) {
    return { name, type, source: `media/download/landscapes/${random.hex(8)}.svg` };
  }
  const path = `feeds/${random.hex(8)}/${encodeURIComponent(name)}`;
  companyFiles.put(path, createFile(name));
  // The app plays videos without sending the session, so their URLs are signed.
  const isVideo = type.startsWith('video/');
  const source = isVideo
    ? `storage/${companyFiles.signForReading(path)}`
    : `media/download/${path}`;
  return { name, type, source };
}

export const createPhotos = (company: Company, random: Random, count: number) =>
  Array.from({ length: count }, () =>
    createAttachment(company, random, `IMG_${random.between(1000, 9999)}.jpg`),
  );
