import { withoutQuery } from '#/core/addresses/address';
import type { MentionText } from '#/core/rich-text/mentionText';
import type { GetThumbnailModel } from '#/models/media/records';
import type { AttachmentsState } from './files/attachmentsBloc';

/** A post or a comment while it is written, or written anew. */
export interface Draft {
  readonly message: MentionText;
  readonly files: AttachmentsState;
  /** The page that it leads to. */
  readonly link: GetThumbnailModel;
}

/** The preview of a page as it travels. The query may say who has looked the page up. */
export function thumbnailOf({ title, description, images, ogImage, type, url }: GetThumbnailModel) {
  if (!url) return {};
  return { title, description, images: withoutQuery(ogImage) || images[0] || '', type, url };
}
