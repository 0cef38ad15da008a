/**
 * Finds the media type of a file by the extension in its path, without looking at the content. The
 * keys must be lower case, because the extension is lowercased before the lookup.
 */
const mediaTypes: Readonly<Record<string, string>> = {
  jpe: 'image/jpeg',
  jpeg: 'image/jpeg',
  jpg: 'image/jpeg',
  jfif: 'image/jpeg',
  png: 'image/png',
  pnz: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  heic: 'image/heic',
  heif: 'image/heif',

  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  xls: 'application/vnd.ms-excel',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  doc: 'application/msword',
  pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  ppt: 'application/vnd.ms-powerpoint',
  pdf: 'application/pdf',
  txt: 'text/plain',
  csv: 'text/csv',

  mov: 'video/quicktime',
  qt: 'video/quicktime',
  mp4: 'video/mp4',
  m4v: 'video/x-m4v',
  avi: 'video/x-msvideo',
  mkv: 'video/x-matroska',
  mpg: 'video/mpeg',
  mpeg: 'video/mpeg',
  ogv: 'video/ogg',
  ts: 'video/mp2t',
  webm: 'video/webm',
  '3gp': 'video/3gpp',
  '3g2': 'video/3gpp2',
};

export function mediaTypeOf(path: string): string | undefined {
  // "Photo.JPG" gives "jpg". Without a dot, `lastIndexOf` returns -1 and the slice starts at 0, so
  // the whole path counts as the extension.
  const extension = path.slice(path.lastIndexOf('.') + 1).toLowerCase();
  // A plain lookup would also find inherited members, such as `constructor` for "a.constructor".
  return Object.hasOwn(mediaTypes, extension) ? mediaTypes[extension] : undefined;
}
