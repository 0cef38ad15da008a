import { change } from '#/core/changes/change';
import { beginningOf } from '#/core/format/readable';
import { run } from '#/core/operations/run';
import { plainText } from '#/core/rich-text/plainText';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import { type LinkedinPost, postOnLinkedin } from '#/models/account/operations';
import { deletePost, fetchFeedPost, reportAbuse } from '#/models/feed/operations';

interface GivenPost {
  readonly postId: string;
  /** How the post begins. */
  readonly words: string;
}

/** How a post or a comment begins, by which people know it. */
export const firstWordsOf = (message: string) => beginningOf(plainText(message));

export const named = (what: string, words: string) => [what, words].filter(Boolean).join(': ');

export const postDeletion = change({
  kind: 'deletion of a post',
  thing: ({ postId }: GivenPost) => postId,
  name: ({ words }) => named(text('delete_post'), words),
  send: async ({ postId }) => ({ message: (await run(deletePost, postId)).message }),
  async verify({ postId }) {
    const isGone = (await run(fetchFeedPost, postId)).postDetailsList.length === 0;
    return isGone ? { message: text('post_deleted') } : undefined;
  },
  isSameTwice: true,
});

interface Report extends GivenPost {
  readonly reason: string;
}

export const reporting = change({
  kind: 'report of a post',
  happensOnce: true,
  thing: ({ postId }: Report) => postId,
  name: ({ words }) => named(text('report_abuse'), words),
  async send({ postId, reason }) {
    const { message } = await run(reportAbuse, { postId, message: reason });
    return { message };
  },
  async verify({ postId }) {
    const [post] = (await run(fetchFeedPost, postId)).postDetailsList;
    return post?.isReported ? arrived() : undefined;
  },
});

/** Nobody can ask LinkedIn whether it stands there. */
export const sharingOnLinkedin = change({
  kind: 'post on LinkedIn',
  thing: ({ postId }: LinkedinPost) => postId,
  name: ({ message }) => named(text('shared_on_linkedin'), beginningOf(message)),
  async send(post) {
    await run(postOnLinkedin, post);
    return { message: text('post_share_on_linkedin') };
  },
});
