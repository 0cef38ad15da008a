import { reply } from '#/core/operations/reply';
import { integer, list, nested, text, words } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class UploadAttachmentResponseModel extends record('UploadAttachmentResponseModel', {
  uploadId: text('upload_id'),
}) {}

export class UploadAttachmentResponseData extends record('UploadAttachmentResponseData', {
  uploadAttachmentResponseModel: nested(UploadAttachmentResponseModel, 'UploadAttachment'),
}) {}

export class UploadAttachmentResponse extends record('UploadAttachmentResponse', {
  data: nested(UploadAttachmentResponseData, 'data'),
  success: integer('success'),
  message: text('message'),
}) {}

export class FetchGifDatum extends record('FetchGifDatum', {
  url: text('url'),
}) {}

export class GifData extends reply('GifData', 'Data', {
  fetchGifData: list(FetchGifDatum, 'fetchGifData'),
}) {}

export class SecureImagesNetwork extends record('SecureImagesNetwork', {
  title: text('src'),
}) {}

export class GetThumbnailData extends record('GetThumbnailData', {
  title: words('title'),
  description: words('description'),
  images: list(text(), 'images'),
  type: text('type'),
  url: text('url'),
  ogImage: text('ogImage'),
  groupName: words('group_name'),
  secureImages: list(SecureImagesNetwork, 'secureImages'),
}) {}

export class GetThumbnailResponse extends record('GetThumbnailResponse', {
  success: text('success'),
  message: text('message'),
  data: nested(GetThumbnailData, 'data'),
}) {}

export class GetThumbnail extends record('GetThumbnail', {
  getThumbnail: nested(GetThumbnailResponse, 'getThumbnail'),
}) {}

export class FetchSignedVideoURL extends record('FetchSignedVideoURL', {
  success: integer('success'),
  signedUrl: text('signed_url').secret(),
}) {}

export class FetchSignedVideoUrlResponse extends reply(
  'FetchSignedVideoUrlResponse',
  'FetchSignedVideoUrlData',
  {
    fetchSignedVideoURL: nested(FetchSignedVideoURL, 'fetchSignedVideoURL'),
  },
) {}
