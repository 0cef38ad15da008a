/*
 * Deals with media around posts: storing uploads, signing storage URLs, searching GIFs and
 * previewing links. Uploaded bytes come as files in the context, while the other handlers work
 * from text in the variables. Results that point to files are turned into full URLs before they go
 * into a reply.
 */
import {
  FetchGifDatum,
  FetchSignedVideoUrlResponse,
  GetThumbnail,
  GifData,
  UploadAttachmentResponse,
} from '#/models/media/replies';
import { createRecord, createReply } from '../api/create-reply';
import { toUrl } from '../api/media-urls';
import type { OperationTable } from '../api/operation';
import { storeUpload } from '../api/store-upload';
import { getPage, getText } from '../api/variables';
import { files } from '../company/files';
import { findGifs, gifPath } from '../company/gifs';
import { createLinkPreview } from '../company/link-previews';
import { ErrorReply } from '../http/error-reply';

export const operations: OperationTable = {
  'feed.mutation.upload_attachment': async (_, { company, files: [file] }) => {
    // Only the first uploaded file is used. This check runs before anything is stored and answers
    // with status 400.
    if (!file) throw new ErrorReply(400, 'UPLOAD-400', 'No file came with the upload.');
    // Has to be awaited, because the reply carries the id of the stored file.
    const uploadId = await storeUpload(company, file);
    return createRecord(UploadAttachmentResponse, {
      success: 1,
      data: {
        uploadAttachmentResponseModel: { uploadId },
      },
    });
  },

  'feed.query.fetch_signed_video__url': (variables, { company, baseUrl }) => {
    // For 'put' the path is built from a folder and a file name, as there is no file yet. Any
    // other action signs for reading and takes the path from an existing URL:
    // "/chef/storage/a/b.png?x=1" gives "a/b.png", so an old signature is dropped before a new one
    // is made.
    const signedPath =
      getText(variables, 'action') === 'put'
        ? files(company).signForWriting(
            getText(variables, 'folder'),
            getText(variables, 'file_name'),
          )
        : files(company).signForReading(getStoragePath(getText(variables, 'url')));
    const signedUrl = baseUrl(`storage/${signedPath}`);
    return createReply(FetchSignedVideoUrlResponse, {
      fetchSignedVideoURL: { success: 1, signedUrl },
    });
  },

  'feed_mobile.query.fetchGif_query': (variables, { mediaUrl }) => {
    const matches = getPage(findGifs(getText(variables, 'searchTerm')), variables);
    const fetchGifData = matches.map((gif) => new FetchGifDatum({ url: mediaUrl(gifPath(gif)) }));
    return createReply(GifData, { fetchGifData });
  },

  'feed.mutation.get_thumbnails_query': (variables, context) => {
    const preview = createLinkPreview(context.company, getText(variables, 'url'));
    const picture = preview && toUrl(preview.picture, context);
    // Without a preview, data stays empty and success is '0'. Otherwise the full picture URL is
    // set after the spread, and images is an empty list when there is no picture, never a list
    // with a missing entry.
    const data = preview && { ...preview, ogImage: picture, images: picture ? [picture] : [] };
    return {
      data: createRecord(GetThumbnail, { getThumbnail: { success: preview ? '1' : '0', data } }),
    };
  },
};

/** Returns the storage path in a URL, without the signature. */
const getStoragePath = (url: string) => url.split('/chef/storage/').at(1)?.split('?').at(0) ?? '';
