import {
  FetchSignedVideoURL,
  FetchSignedVideoUrlData,
  FetchSignedVideoUrlResponse,
  UploadAttachmentResponse,
  UploadAttachmentResponseData,
  UploadAttachmentResponseModel,
} from '#/models/media/replies';
import type { Operations } from '../api/graph';
import { textIn } from '../api/variables';
import { files } from '../company/files';
import { Refusal } from '../http/refusal';

export const operations: Operations = {
  'feed.mutation.upload_attachment': async (_, { company, files: [file] }) => {
    if (!file) throw new Refusal(400, 'UPLOAD-400', 'No file came with the upload.');
    const content = new Uint8Array(await file.arrayBuffer());
    const uploadId = files(company).keep(file.name, { content, type: file.type });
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
    const data = new FetchSignedVideoUrlData({ fetchSignedVideoURL: answer });
    return new FetchSignedVideoUrlResponse({ data });
  },
};

/** What the app has stored of a file: its address, without what was signed. */
const pathIn = (url: string) => url.split('/chef/storage/').at(1)?.split('?').at(0) ?? '';
