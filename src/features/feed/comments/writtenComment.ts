/*
 * Converts a draft and its destination into the fields of a comment request, without sending
 * anything.
 */
import { writeRichText } from '#/core/rich-text/writeRichText';
import { type Draft, thumbnailOf } from '#/shared/compose/draft';

interface Destination {
  readonly postId: string;
  readonly groupId: string;
}

/** A comment as it travels. */
export function writtenComment({ message, files, link }: Draft, { postId, groupId }: Destination) {
  // Only `@` mentions with an id become tags; a mention of the group is passed on as `groupTag`.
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
