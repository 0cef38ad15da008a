import { change } from '#/core/changes/change';
import { editing } from '#/core/changes/edits';
import { Refusal } from '#/core/failures/refusal';
import { required } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { text } from '#/messages/text';
import { createPost, editPost, fetchFeedPost } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import {
  filesIn,
  nameOf,
  rewriting,
  sayingOf,
  type Written,
  wordsIn,
  writtenIn,
} from '#/shared/compose/written';
import { findOwnPost } from './ownPosts';

interface Published {
  readonly message: string;
  /** Known where it had to be looked for. */
  readonly postId?: string;
}

const name = (written: Written) => text('your_post', nameOf(written));

/** Publishes a new post. The page knows which ones of the user's own are there before. */
export const publication = change({
  kind: 'post',
  thing: (post: Written) => `${post.groupId} ${sayingOf(post)}`,
  name,
  async send(post, _: readonly string[] | undefined): Promise<Published> {
    const { message } = await run(createPost, { ...travelling(post), ...filesIn(post) });
    return { message };
  },
  async verify(post, others) {
    const found = others && (await findOwnPost(post, others));
    if (!found) return undefined;
    postUpdates.reload(post.groupId);
    return { message: text('post_created'), postId: found.postId };
  },
});

export const postEdit = editing<Written>({
  kind: 'post',
  name,
  async fetch(postId) {
    const { postDetailsList, message } = await run(fetchFeedPost, postId);
    const [post] = postDetailsList;
    if (!post) throw new Refusal(message);
    return writtenIn(post);
  },
  async save(postId, next, current) {
    const files = filesIn(next, current);
    // Files that are added to a post take the place of its film from elsewhere.
    const isFilmReplaced =
      next.link.type?.toLowerCase() === 'video' && files.keptAttachments.length < next.files.length;
    const { message } = await run(editPost, {
      ...travelling(next),
      ...files,
      postId,
      ...(isFilmReplaced && { thumbnail: {} }),
    });
    return message;
  },
  message: () => text('changes_saved'),
  ...rewriting,
});

function travelling(post: Written) {
  // An answer may lack the words. Saved like that, the post would lose them.
  const { mentioned, ...words } = wordsIn({
    ...post,
    body: required(post.body || undefined, 'words'),
  });
  const tags = mentioned.map(({ id }) => id).filter(Boolean);
  return { ...words, tags, groupId: post.groupId, thumbnail: post.link };
}
