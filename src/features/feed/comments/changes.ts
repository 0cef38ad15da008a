/*
 * Describes how comments are created, edited and deleted, for the shared code that sends changes.
 * Creation and deletion pair a `send` with a `verify`, which asks the backend whether the change
 * is there after all; an edit instead fetches the stored comment and saves the next version over
 * it.
 */
import { change } from '#/core/changes/change';
import { editing } from '#/core/changes/edits';
import { required } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import { commentUpdates } from '#/models/comments/commentUpdates';
import {
  createComment,
  deleteComment,
  editComment,
  fetchComments,
} from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';
import { isMadeOf, nameOf, rewriting, sayingOf } from '#/shared/compose/alike';
import { travelling, type Written, writtenIn } from '#/shared/compose/written';
import { named } from '#/shared/posts/changes';
import { findComment } from './findComment';

export interface NewComment extends Written {
  readonly postId: string;
}

const name = (written: Written) => text('your_comment', nameOf(written));

/** Sends a new comment. The page knows which ones are there before. */
export const commenting = change({
  kind: 'comment',
  // The same content below the same post counts as the same thing, while the same words below
  // another post don't.
  thing: (comment: NewComment) => `${comment.postId} ${sayingOf(comment)}`,
  name,
  // Sending doesn't need the ids of the earlier comments. The parameter is there for its type, as
  // `verify` relies on them.
  async send(comment, _: readonly string[] | undefined) {
    const { postId } = comment;
    const { message } = await run(createComment, { ...travelling(comment, '@'), postId });
    return { message: message || text('sent') };
  },
  // If the earlier ids are unknown, an equal comment could be an old one, so the outcome stays
  // open instead of being reported as a success.
  async verify(comment, others) {
    if (!others || !(await findOwnComment(comment, others))) return undefined;
    commentUpdates.reload(comment.postId);
    return arrived();
  },
});

/** The newest comment of the user's own that says this, if it isn't one of the `others`. */
export async function findOwnComment(comment: NewComment, others: readonly string[] = []) {
  const newest = await run(fetchComments, { input: comment.postId, offset: 0, page: 0 });
  const isIt = (one: CommentDetailEntity) => one.isCreator && isMadeOf(comment, one);
  return newest.find((one) => !others.includes(one.commentId) && isIt(one));
}

/** A comment is only found below its post. */
export const idOfEdit = (postId: string, commentId: string) => `${postId} ${commentId}`;

/**
 * Takes apart what `idOfEdit` joins: "p b" becomes post "p" and comment "b". This requires ids
 * without spaces.
 */
function idsIn(edit: string) {
  const [postId = '', commentId = ''] = edit.split(' ');
  return { postId, commentId };
}

export const commentEdit = editing<Written>({
  kind: 'comment',
  name,
  fetch: async (id) => writtenIn(required(await findComment(idsIn(id)), 'comment')),
  async save(id, next, current) {
    await run(editComment, { ...travelling(next, '@', current), ...idsIn(id) });
    // Not awaited: it is changed, even if it can't be loaded again.
    void findComment(idsIn(id)).catch(() => {});
  },
  message: () => text('changes_saved'),
  ...rewriting,
});

interface GivenComment {
  readonly postId: string;
  readonly commentId: string;
  /** How the comment begins. */
  readonly words: string;
}

export const commentDeletion = change({
  kind: 'deletion of a comment',
  thing: ({ commentId }: GivenComment) => commentId,
  name: ({ words }) => named(text('delete_comment'), words),
  send: async (comment) => ({ message: (await run(deleteComment, comment)).message }),
  // For a deletion, not finding the comment is the success. If the search itself fails, the error
  // is passed on and proves nothing.
  verify: async (comment) => ((await findComment(comment)) ? undefined : arrived()),
  isSameTwice: true,
});
