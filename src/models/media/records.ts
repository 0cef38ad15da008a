import { required } from '#/core/operations/operation';
import { complete } from '#/core/records/complete';
import { choice, text, truth } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { ImageType } from '#/models/enumerations';
import { FetchGifDatum, GetThumbnailData } from './replies';

/** The preview of a link, as the composer shows it. */
export class GetThumbnailModel extends record(
  'GetThumbnailModel',
  complete(GetThumbnailData, { without: ['secureImages'] }),
) {}

export class GifInfo extends record('GifInfo', {
  url: text(),
}) {}

/** A file that the user picked for a post or comment. */
export class LocalFilesEntity extends record('LocalFilesEntity', {
  type: choice(ImageType).or(ImageType.gallery),
  path: text(),
  name: text(),
  uploadAuthId: text(),
  isUploading: truth(),
}) {}

export const toGetThumbnailModel = mapper(GetThumbnailData, GetThumbnailModel);

export const toGifInfo = mapper(
  FetchGifDatum,
  GifInfo,
  { url: (reply) => required(reply.url, 'url') },
  { needsReply: true },
);
