import { getReplyData, mutation, pagedQuery, query } from '#/core/operations/operation';
import { toGetThumbnailModel, toGifInfo } from './records';
import {
  FetchSignedVideoUrlResponse,
  GetThumbnail,
  GifData,
  UploadAttachmentResponse,
} from './replies';

export const fetchGifs = pagedQuery({
  tag: 'feed_mobile',
  query: 'feed_mobile.query.fetchGif_query',
  variables: (searchTerm: string) => ({ searchTerm }),
  reply: GifData,
  result: (reply) => toGifInfo.list(getReplyData(reply)?.fetchGifData),
});

/** Uploads a file for a post or comment. Returns its upload id, or an empty string after a failure. */
export const uploadAttachment = mutation({
  tag: 'feed',
  query: 'feed.mutation.upload_attachment',
  uploadFolder: 'feeds',
  reply: UploadAttachmentResponse,
  result: (reply) => reply?.data?.uploadAttachmentResponseModel?.uploadId ?? '',
});

/** Loads the preview of a web page. Despite its name in the backend, this is not a mutation. */
export const getThumbnail = query({
  tag: 'feed',
  query: 'feed.mutation.get_thumbnails_query',
  variables: (url: string) => ({ url }),
  reply: GetThumbnail,
  shape: 'dataJsonObject',
  result: (reply) => toGetThumbnailModel(reply?.getThumbnail?.data),
});

const signedUrlOperation = {
  tag: 'feed',
  query: 'feed.query.fetch_signed_video__url',
  reply: FetchSignedVideoUrlResponse,
  result: (reply: FetchSignedVideoUrlResponse | undefined) =>
    reply?.data?.fetchSignedVideoURL?.signedUrl ?? '',
};

/** Loads a temporary URL for playing a stored video. */
export const fetchSignedVideoUrl = query({
  ...signedUrlOperation,
  variables: (url: string) => ({ url }),
});

export const fetchVideoUploadUrl = query({
  ...signedUrlOperation,
  variables: ({ contentType, fileName }: { contentType: string; fileName: string }) => ({
    action: 'put',
    content_type: contentType,
    file_name: fileName,
    folder: 'feeds',
  }),
});
