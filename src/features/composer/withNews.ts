import { withoutQuery } from '#/core/addresses/address';
import { equals } from '#/core/records/equality';
import { editableText } from '#/core/rich-text/editableText';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { Draft } from '#/shared/compose/draft';
import { linkOf } from '#/shared/compose/links/linkPreviewBloc';
import type { Writing } from '#/shared/compose/useDraft';

/** The user's own changes to a post that may have been changed on another device meanwhile. */
export function withNews(
  { draft, begun }: Pick<Writing, 'draft' | 'begun'>,
  post: PostDetailsEntity,
): Draft {
  const left = new Set(draft.files.attachmentList.map(addressOf));
  const removed = new Set(
    begun.files.attachmentList.map(addressOf).filter((src) => !left.has(src)),
  );
  const attachmentList = post.attachments.filter((file) => !removed.has(addressOf(file)));
  return {
    message: equals(draft.message, begun.message) ? editableText(post.message) : draft.message,
    files: draft.files.copyWith({ attachmentList }),
    link: equals(draft.link, begun.link) ? linkOf(post.thumbnail) : draft.link,
  };
}

const addressOf = ({ src }: { readonly src: string }) => withoutQuery(src);
