/**
 * Sorts attachments into file kinds by MIME type: exact matches with the image list come first,
 * then words contained in the type.
 */
export const imageMimeTypes: readonly string[] = [
  'image/jpeg',
  'image/gif',
  'image/jpg',
  'image/x-citrix-jpeg',
  'image/pjpeg',
  'image/png',
  'image/x-citrix-png',
  'image/x-png',
];

export type FileKind = 'image' | 'video' | 'pdf' | 'csv' | 'text' | 'xls' | 'ppt' | 'doc';

/** The first match counts, so the order of these entries matters. */
const MIME_TYPE_WORDS: readonly (readonly [word: string, kind: FileKind])[] = [
  ['video', 'video'],
  ['pdf', 'pdf'],
  ['csv', 'csv'],
  ['plain', 'text'],
  ['excel', 'xls'],
  ['spreadsheet', 'xls'],
  ['presentation', 'ppt'],
  ['powerpoint', 'ppt'],
  ['msword', 'doc'],
];

export function fileKindFromMimeType(mimeType: string): FileKind {
  if (imageMimeTypes.includes(mimeType)) return 'image';
  // 'application/vnd.ms-excel' contains 'excel' and gives 'xls'. A type without any of the words,
  // even an empty one, gives 'pdf'.
  return MIME_TYPE_WORDS.find(([word]) => mimeType.includes(word))?.[1] ?? 'pdf';
}
