import { list, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';

/** The preview of a link, as the composer shows it. */
export class GetThumbnailModel extends record('GetThumbnailModel', {
  title: text(),
  description: text(),
  images: list(text()),
  type: text(),
  url: text(),
  ogImage: text(),
  groupName: text(),
}) {}

export class GifInfo extends record('GifInfo', {
  url: text(),
}) {}

export class UploadVideoDomain extends record('UploadVideoDomain', {
  success: truth(),
  videoUrl: text(),
}) {}
