import { change } from '#/core/changes/change';
import { editing } from '#/core/changes/edits';
import { beginningOf } from '#/core/format/readable';
import { required } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { plainText } from '#/core/rich-text/plainText';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import { commentUpdates } from '#/models/comments/commentUpdates';
import {
  createComment,
  deleteComment,
  editComment,
  fetchComments,
} from '#/models/comments/operations';
import {
  filesIn,
  nameOf,
  rewriting,
  sayingOf,
  type Written,
  wordsIn,
  writtenIn,
} from '#/shared/compose/written';
import { findComment } from './findComment';

export interface NewComment extends Written {
  readonly postId: string;
}

const name = (written: Written) => text('your_comment', nameOf(written));

/** Sends a new comment. The page knows which ones are there before. */
export const commenting = change({
  kind: 'comment',
  thing: (comment: NewComment) => `${comment.postId} ${sayingOf(comment)}`,
  name,
  async send(comment, _: readonly string[] | undefined) {
    const { postId } = comment;
    const { authUploads, attachments: greetings } = filesIn(comment);
    const { message } = await run(createComment, {
      ...travelling(comment),
      postId,
      authUploads,
      greetings,
    });
    return { message: message || text('sent') };
  },
  async verify(comment, others) {
    const found = others && (await findOwnComment(comment, others));
    if (!found) return undefined;
    commentUpdates.reload(comment.postId);
    return arrived();
  },
});

/** The newest comment of the user's own that says this, if it isn't one of the `others`. */
export async function findOwnComment({ postId, body }: NewComment, others: readonly string[] = []) {
  const newest = await run(fetchComments, { input: postId, offset: 0, page: 0 });
  return newest.find(
    ({ commentId, isCreator, message }) =>
      isCreator && !others.includes(commentId) && plainText(message) === plainText(body),
  );
}

export const idOfEdit = (postId: string, commentId: string) => `${postId} ${commentId}`;

/** A comment is only found below its post. */
export const commentEdit = editing<Written>({
  kind: 'comment',
  name,
  async fetch(id) {
    const [postId = '', commentId = ''] = id.split(' ');
    return writtenIn(required(await findComment(postId, commentId), 'comment'));
  },
  async save(id, next, current) {
    const [postId = '', commentId = ''] = id.split(' ');
    await run(editComment, { ...travelling(next), ...filesIn(next, current), postId, commentId });
    // Not awaited: it is changed, even if it can't be loaded again.
    void findComment(postId, commentId).catch(() => {});
  },
  message: () => text('changes_saved'),
  ...rewriting,
});

function travelling(written: Written) {
  const { mentioned, ...words } = wordsIn(written);
  const colleagues = mentioned.filter(({ trigger, id }) => trigger === '@' && id !== '');
  return { ...words, tags: colleagues.map(({ id }) => id), thumbnail: written.link };
}

interface GivenComment {
  readonly postId: string;
  readonly commentId: string;
  /** What the comment says. */
  readonly words: string;
}

export const commentDeletion = change({
  kind: 'deletion of a comment',
  thing: ({ commentId }: GivenComment) => commentId,
  name: ({ words }) => [text('delete_comment'), beginningOf(words)].filter(Boolean).join(': '),
  async send({ postId, commentId }) {
    const { message } = await run(deleteComment, { postId, commentId });
    return { message };
  },
  verify: async ({ postId, commentId }) =>
    (await findComment(postId, commentId)) ? undefined : arrived(),
  isSameTwice: true,
});
