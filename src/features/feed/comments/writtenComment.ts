import type { MentionText } from '#/core/rich-text/mentionText';
import { writeRichText } from '#/core/rich-text/writeRichText';
import type { GetThumbnailModel } from '#/models/media/records';
import type { AttachmentsState } from '#/shared/compose/files/attachmentsBloc';

/** A comment while it is written, or written anew. */
export interface CommentDraft {
  readonly message: MentionText;
  readonly files: AttachmentsState;
  /** What is behind the first address in the text. */
  readonly link: GetThumbnailModel;
}

interface Destination {
  readonly postId: string;
  readonly groupId: string;
}

/** A comment as it travels. */
export function writtenComment(draft: CommentDraft, { postId, groupId }: Destination) {
  const { message, files, link } = draft;
  const { body, mentioned, namesGroup } = writeRichText(message, groupId);
  const colleagues = mentioned.filter(({ trigger, id }) => trigger === '@' && id !== '');
  return {
    postId,
    body,
    tags: colleagues.map(({ id }) => id),
    groupTag: namesGroup,
    authUploads: files.uploadIds,
    thumbnail: thumbnailOf(link),
  };
}

/** Without its query, which may say who has looked the page up. */
function thumbnailOf({ title, description, images, ogImage, type, url }: GetThumbnailModel) {
  if (!url) return {};
  return { title, description, images: ogImage.split('?')[0] || images[0] || '', type, url };
}
