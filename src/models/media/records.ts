/*
 * Defines what the media operations return for link previews and GIFs, with the mappers that build
 * both from replies, and the record for a selected file, which has no mapper here.
 */
import { required } from '#/core/operations/operation';
import { boolean, enumMember, string } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
import { ImageType } from '#/models/enumerations';
import { FetchGifDatum, GetThumbnailData } from './replies';

/** The preview of a link in the post editor. */
export class GetThumbnailModel extends record(
  'GetThumbnailModel',
  requiredFields(GetThumbnailData, { without: ['secureImages'] }),
) {}

export class GifInfo extends record('GifInfo', {
  url: string(),
}) {}

/** A file that the user has selected for a post or comment. */
export class LocalFilesEntity extends record('LocalFilesEntity', {
  type: enumMember(ImageType).withDefault(ImageType.gallery),
  path: string(),
  name: string(),
  uploadAuthId: string(),
  isUploading: boolean(),
}) {}

/**
 * Needs no rules, because the model takes its fields from the reply and leaves out `secureImages`.
 */
export const toGetThumbnailModel = mapper(GetThumbnailData, GetThumbnailModel);

/**
 * A GIF has nothing but its URL, so the URL goes through `required` instead of falling back to a
 * default.
 */
export const toGifInfo = mapper(
  FetchGifDatum,
  GifInfo,
  { url: (reply) => required(reply.url, 'url') },
  { isReplyRequired: true },
);
