/*
 * Defines how a new post is published and how an edit of an existing one is saved. Both turn what
 * was written into request variables with `travelling` and then run the matching operation. A
 * publication can also be verified afterwards, by a search through the user's own posts.
 */
import { change } from '#/core/changes/change';
import { editing } from '#/core/changes/edits';
import { run } from '#/core/operations/run';
import { text } from '#/messages/text';
import { createPost, editPost } from '#/models/feed/operations';
import { postUpdates } from '#/models/feed/postUpdates';
import { nameOf, rewriting, sayingOf } from '#/shared/compose/alike';
import { travelling, type Written, writtenIn } from '#/shared/compose/written';
import { loadPost } from '#/shared/posts/loadPost';
import { findOwnPost } from './ownPosts';

/** Colleagues and core values. */
const NAMED = '@#';

const name = (written: Written) => text('your_post', nameOf(written));

/** Publishes a new post. The page knows which ones of the user's own are there before. */
export const publication = change({
  kind: 'post',
  // The group id is included, so the same words in two groups give two different strings.
  thing: (post: Written) => `${post.groupId} ${sayingOf(post)}`,
  name,
  async send(post, _: readonly string[] | undefined) {
    const { groupId } = post;
    const { message } = await run(createPost, { ...travelling(post, NAMED), groupId });
    return { message };
  },
  async verify(post, others) {
    // Without the earlier ids, an older post with the same content could pass for this one, so the
    // outcome stays open. An empty list does count as known.
    if (!others || !(await findOwnPost(post, others))) return undefined;
    postUpdates.reload(post.groupId);
    return { message: text('post_created') };
  },
});

export const postEdit = editing<Written>({
  kind: 'post',
  name,
  fetch: async (postId) => writtenIn(await loadPost(postId)),
  async save(postId, next, current) {
    const post = travelling(next, NAMED, current);
    // Files that are added to a post take the place of its film from elsewhere.
    const isFilmReplaced =
      next.link.type?.toLowerCase() === 'video' && post.keptAttachments.length < next.files.length;
    // With one kept attachment and two files, 1 < 2 holds, so a film's thumbnail is sent as an
    // empty object.
    const thumbnail = isFilmReplaced ? {} : post.thumbnail;
    const { groupId } = next;
    const { message } = await run(editPost, { ...post, thumbnail, postId, groupId });
    return message;
  },
  message: () => text('changes_saved'),
  ...rewriting,
});
