import {
  FetchGifDatum,
  FetchSignedVideoUrlResponse,
  GetThumbnail,
  GifData,
  UploadAttachmentResponse,
} from '#/models/media/replies';
import { answer, fill } from '../api/answer';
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
    return fill(UploadAttachmentResponse, {
      success: 1,
      data: {
        uploadAttachmentResponseModel: { uploadId },
      },
    });
  },

  'feed.query.fetch_signed_video__url': (variables, { company, address }) => {
    const signed =
      textIn(variables, 'action') === 'put'
        ? files(company).signForWriting(textIn(variables, 'folder'), textIn(variables, 'file_name'))
        : files(company).signForReading(pathIn(textIn(variables, 'url')));
    const signedUrl = address(`storage/${signed}`);
    return answer(FetchSignedVideoUrlResponse, { fetchSignedVideoURL: { success: 1, signedUrl } });
  },

  'feed_mobile.query.fetchGif_query': (variables, { media }) => {
    const found = pageOf(findGifs(textIn(variables, 'searchTerm')), variables);
    const fetchGifData = found.map((gif) => new FetchGifDatum({ url: media(gifPath(gif)) }));
    return answer(GifData, { fetchGifData });
  },

  'feed.mutation.get_thumbnails_query': (variables, context) => {
    const preview = previewOf(context.company, textIn(variables, 'url'));
    const picture = preview && addressOf(preview.picture, context);
    const data = preview && { ...preview, ogImage: picture, images: picture ? [picture] : [] };
    return { data: fill(GetThumbnail, { getThumbnail: { success: preview ? '1' : '0', data } }) };
  },
};

/** Returns the storage path in a URL, without the signature. */
const pathIn = (url: string) => url.split('/chef/storage/').at(1)?.split('?').at(0) ?? '';
