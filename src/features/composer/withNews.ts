import { withoutQuery } from '#/core/addresses/address';
import { withEdit } from '#/core/records/edit';
import { editableText } from '#/core/rich-text/editableText';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { Draft } from '#/shared/compose/draft';
import { linkOf } from '#/shared/compose/links/linkPreviewBloc';
import type { Writing } from '#/shared/compose/useDraft';

/** The user's own changes to a post that may have been changed on another device meanwhile. */
export function withNews(
  { draft, begun }: Pick<Writing, 'draft' | 'begun'>,
  { message, attachments, thumbnail }: PostDetailsEntity,
): Draft {
  const newest = {
    message: editableText(message),
    attachmentList: attachments,
    link: linkOf(thumbnail),
  };
  const edit = { before: editedIn(begun), after: editedIn(draft) };
  const { attachmentList, ...written } = withEdit(newest, edit, {
    attachmentList: ({ src }) => withoutQuery(src),
  });
  return { ...written, files: draft.files.copyWith({ attachmentList }) };
}

const editedIn = ({ message, files: { attachmentList }, link }: Draft) => ({
  message,
  attachmentList,
  link,
});
