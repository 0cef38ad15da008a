/*
 * Describes the backend's replies for uploads, GIFs, link previews and signed video URLs. Their
 * nesting varies, so each operation follows its own path to the value it needs.
 */
import { reply } from '#/core/operations/reply';
import { integer, list, nested, shortText, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class UploadAttachmentResponseModel extends record('UploadAttachmentResponseModel', {
  uploadId: string('upload_id'),
}) {}

/**
 * The backend's key is `UploadAttachment`, with a capital letter, and differs from the property
 * name.
 */
export class UploadAttachmentResponseData extends record('UploadAttachmentResponseData', {
  uploadAttachmentResponseModel: nested(UploadAttachmentResponseModel, 'UploadAttachment'),
}) {}

/**
 * Declares `data` itself because `success` and `message` stand beside it at the top level. The
 * upload id lies at `data.uploadAttachmentResponseModel.uploadId`.
 */
export class UploadAttachmentResponse extends record('UploadAttachmentResponse', {
  data: nested(UploadAttachmentResponseData, 'data'),
  success: integer('success'),
  message: string('message'),
}) {}

export class FetchGifDatum extends record('FetchGifDatum', {
  url: string('url'),
}) {}

export class GifData extends reply('GifData', 'Data', {
  fetchGifData: list(FetchGifDatum, 'fetchGifData'),
}) {}

export class SecureImagesNetwork extends record('SecureImagesNetwork', {
  title: string('src'),
}) {}

export class GetThumbnailData extends record('GetThumbnailData', {
  title: shortText('title'),
  description: shortText('description'),
  images: list(string(), 'images'),
  type: string('type'),
  url: string('url'),
  ogImage: string('ogImage'),
  groupName: shortText('group_name'),
  secureImages: list(SecureImagesNetwork, 'secureImages'),
}) {}

/**
 * `success` is a string here, but an integer in the other replies of this group.
 */
export class GetThumbnailResponse extends record('GetThumbnailResponse', {
  success: string('success'),
  message: string('message'),
  data: nested(GetThumbnailData, 'data'),
}) {}

/**
 * Has no outer `data`: the preview lies at `getThumbnail.data`, and the query sets its own
 * `shape`.
 */
export class GetThumbnail extends record('GetThumbnail', {
  getThumbnail: nested(GetThumbnailResponse, 'getThumbnail'),
}) {}

/**
 * A signed URL grants access to whoever holds it, hence the secret field.
 */
export class FetchSignedVideoURL extends record('FetchSignedVideoURL', {
  success: integer('success'),
  signedUrl: string('signed_url').secret(),
}) {}

/**
 * Serves both playing and uploading, which differ only in their variables.
 */
export class FetchSignedVideoUrlResponse extends reply(
  'FetchSignedVideoUrlResponse',
  'FetchSignedVideoUrlData',
  {
    fetchSignedVideoURL: nested(FetchSignedVideoURL, 'fetchSignedVideoURL'),
  },
) {}
