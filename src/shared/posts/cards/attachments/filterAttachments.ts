import { imageMimeTypes } from '#/core/format/attachments';
import { itemsWithinPostLimit } from '#/core/format/truncate';
import { safeFileName } from '#/core/urls/url';
import type { Attachment } from '#/models/feed/records';

const officeMimeTypes = 'application/vnd.openxmlformats-officedocument';

const documentMimeTypes: readonly string[] = [
  'application/pdf',
  'text/plain',
  'text/csv',
  'application/vnd.ms-excel',
  'application/vnd.ms-excel.addin.macroenabled.12',
  'application/vnd.ms-excel.sheet.binary.macroenabled.12',
  'application/vnd.ms-excel.template.macroenabled.12',
  `${officeMimeTypes}.presentationml.presentation`,
  `${officeMimeTypes}.presentationml.slide`,
  `${officeMimeTypes}.presentationml.slideshow`,
  `${officeMimeTypes}.presentationml.template`,
  `${officeMimeTypes}.spreadsheetml.sheet`,
  `${officeMimeTypes}.spreadsheetml.template`,
  `${officeMimeTypes}.wordprocessingml.document`,
  `${officeMimeTypes}.wordprocessingml.template`,
  'application/vnd.ms-powerpoint',
  'application/vnd.ms-powerpoint.addin.macroenabled.12',
  'application/vnd.ms-powerpoint.slide.macroenabled.12',
  'application/vnd.ms-powerpoint.presentation.macroenabled.12',
  'application/vnd.ms-powerpoint.slideshow.macroenabled.12',
  'application/vnd.ms-powerpoint.template.macroenabled.12',
  'application/msword',
];

export const videoMimeTypes: readonly string[] = [
  'video/quicktime',
  'video/mp4',
  'video/x-msvideo',
  'video/x-matroska',
  'video/mpeg',
  'video/ogg',
  'video/mp2t',
  'video/webm',
  'video/3gpp',
  'video/3gpp2',
];

const filterByMimeType = (types: readonly string[]) => (attachments: readonly Attachment[]) =>
  itemsWithinPostLimit(
    attachments
      .filter(({ type }) => types.includes(type))
      .map((file) => file.copyWith({ name: safeFileName(file.name) })),
    ({ name }) => name,
  );

/** Files of other types aren't shown. */
export const filterImages = filterByMimeType(imageMimeTypes);
export const filterDocuments = filterByMimeType(documentMimeTypes);
export const filterVideos = filterByMimeType(videoMimeTypes);
