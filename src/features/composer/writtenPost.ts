import { withoutQuery } from '#/core/addresses/address';
import { editedBody } from '#/core/rich-text/editedBody';
import type { MentionText } from '#/core/rich-text/mentionText';
import { writeRichText } from '#/core/rich-text/writeRichText';
import type { PostDetailsEntity } from '#/models/feed/records';
import { type Draft, thumbnailOf } from '#/shared/compose/draft';

/** A new post as it travels. */
export function newPost({ message, files, link }: Draft, groupId: string) {
  const images = link.images.map(withoutQuery);
  return {
    ...wordsOf(message, groupId),
    groupId,
    // A post with files doesn't show the preview of its link.
    thumbnail: files.isEmpty ? thumbnailOf(link.copyWith({ images })) : {},
    authUploads: files.uploadIds,
    attachments: storedFiles(files),
  };
}

/** An edited post, as the backend takes it. */
export function changedPost(draft: Draft, { postId, message }: PostDetailsEntity, groupId: string) {
  const { files, link } = draft;
  const words = wordsOf(draft.message, groupId);
  return {
    ...words,
    body: editedBody(message, draft.message, groupId) ?? words.body,
    groupId,
    postId,
    thumbnail: isReplaced(draft) ? {} : thumbnailOf(link),
    authUploads: files.uploadIds,
    attachments: storedFiles(files),
    keptAttachments: files.keptAttachments,
  };
}

/** Files that are added to a post take the place of its film from elsewhere. */
const isReplaced = ({ files, link }: Draft) =>
  link.type.toLowerCase() === 'video' && files.mediaList.length + files.videoAttachments.length > 0;

/** The query of a GIF's address may say who has looked for it; that of a film, which version it is. */
const storedFiles = ({ gifs, videos }: Draft['files']) => [
  ...gifs.map((gif) => ({ ...gif, src: withoutQuery(gif.src) })),
  ...videos,
];

function wordsOf(message: MentionText, groupId: string) {
  const { body, mentioned, namesGroup } = writeRichText(message, groupId);
  return { body, tags: mentioned.map(({ id }) => id).filter(Boolean), groupTag: namesGroup };
}
