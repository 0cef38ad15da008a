import {
  FetchGifDatum,
  FetchSignedVideoURL,
  FetchSignedVideoUrlResponse,
  GetThumbnail,
  GetThumbnailData,
  GetThumbnailResponse,
  GifData,
  UploadAttachmentResponse,
  UploadAttachmentResponseData,
  UploadAttachmentResponseModel,
} from '#/models/media/replies';
import type { Operations } from '../api/operation';
import { addressOf } from '../api/sources';
import { keep } from '../api/uploads';
import { pageOf, textIn } from '../api/variables';
import { files } from '../company/files';
import { findGifs, gifPath } from '../company/gifs';
import { previewOf } from '../company/web-pages';
import { Refusal } from '../http/refusal';

export const operations: Operations = {
  'feed.mutation.upload_attachment': async (_, { company, files: [file] }) => {
    if (!file) throw new Refusal(400, 'UPLOAD-400', 'No file came with the upload.');
    const uploadId = await keep(company, file);
    return new UploadAttachmentResponse({
      success: 1,
      data: new UploadAttachmentResponseData({
        uploadAttachmentResponseModel: new UploadAttachmentResponseModel({ uploadId }),
      }),
    });
  },

  'feed.query.fetch_signed_video__url': (variables, { company, address }) => {
    const signed =
      textIn(variables, 'action') === 'put'
        ? files(company).signForWriting(textIn(variables, 'folder'), textIn(variables, 'file_name'))
        : files(company).signForReading(pathIn(textIn(variables, 'url')));
    const signedUrl = address(`storage/${signed}`);
    const answer = new FetchSignedVideoURL({ success: 1, signedUrl });
    return FetchSignedVideoUrlResponse.of({ fetchSignedVideoURL: answer });
  },

  'feed_mobile.query.fetchGif_query': (variables, { media }) => {
    const found = pageOf(findGifs(textIn(variables, 'searchTerm')), variables);
    const fetchGifData = found.map((gif) => new FetchGifDatum({ url: media(gifPath(gif)) }));
    return GifData.of({ fetchGifData });
  },

  'feed.mutation.get_thumbnails_query': (variables, context) => {
    const preview = previewOf(context.company, textIn(variables, 'url'));
    const picture = preview && addressOf(preview.picture, context);
    const data =
      preview &&
      new GetThumbnailData({ ...preview, ogImage: picture, images: picture ? [picture] : [] });
    const getThumbnail = new GetThumbnailResponse({ success: preview ? '1' : '0', data });
    return { data: new GetThumbnail({ getThumbnail }) };
  },
};

/** What the app has stored of a file: its address, without what was signed. */
const pathIn = (url: string) => url.split('/chef/storage/').at(1)?.split('?').at(0) ?? '';
