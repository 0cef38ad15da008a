/*
 * Defines how deletions, reports and LinkedIn shares of posts are sent. Each definition supplies a
 * key, a readable name and a send function that resolves to a message for the user. Deletions and
 * reports also have a verify step, which fetches the post again and returns a message only if the
 * backend shows the effect.
 */
import { excerpt } from '#/core/format/truncate';
import { run } from '#/core/operations/run';
import { submission } from '#/core/outbox/submission';
import { plainText } from '#/core/rich-text/plainText';
import { successMessage } from '#/messages/successMessage';
import { text } from '#/messages/text';
import { type LinkedinPost, postOnLinkedin } from '#/models/account/operations';
import { deletePost, fetchFeedPost, reportAbuse } from '#/models/feed/operations';

interface PostReference {
  readonly postId: string;
  /** The beginning of the post. */
  readonly words: string;
}

/** Returns the beginning of a post or comment, so that users can identify it. */
export const messageExcerpt = (message: string) => excerpt(plainText(message));

/**
 * Empty parts are dropped along with the separator: 'Delete' and 'Hello' give 'Delete: Hello', but
 * 'Delete' and '' give just 'Delete'. Here, text is the parameter and hides the imported function.
 */
export const labelWithExcerpt = (label: string, text: string) =>
  [label, text].filter(Boolean).join(': ');

export const postDeletion = submission({
  kind: 'deletion of a post',
  dedupeKey: ({ postId }: PostReference) => postId,
  name: ({ words }) => labelWithExcerpt(text('delete_post'), words),
  send: async ({ postId }) => ({ message: (await run(deletePost, postId)).message }),
  async verify({ postId }) {
    // An empty list proves the deletion. A fetch that throws proves nothing, and its error reaches
    // the caller.
    const isGone = (await run(fetchFeedPost, postId)).postDetailsList.length === 0;
    return isGone ? { message: text('post_deleted') } : undefined;
  },
  isIdempotent: true,
});

interface AbuseReport extends PostReference {
  readonly reason: string;
}

export const postReport = submission({
  kind: 'report of a post',
  happensOnce: true,
  // The reason isn't part of the key, so two reports on one post share a key even if their reasons
  // differ.
  dedupeKey: ({ postId }: AbuseReport) => postId,
  name: ({ words }) => labelWithExcerpt(text('report_abuse'), words),
  async send({ postId, reason }) {
    // The backend operation takes the reason under the name message.
    const { message } = await run(reportAbuse, { postId, message: reason });
    return { message };
  },
  async verify({ postId }) {
    const [post] = (await run(fetchFeedPost, postId)).postDetailsList;
    // A post that is no longer found gives undefined, just like one that isn't marked as reported.
    return post?.isReported ? successMessage() : undefined;
  },
});

/** The outcome can't be verified, because the app can't read posts on LinkedIn. */
export const linkedinShare = submission({
  kind: 'post on LinkedIn',
  dedupeKey: ({ postId }: LinkedinPost) => postId,
  name: ({ message }) => labelWithExcerpt(text('shared_on_linkedin'), excerpt(message)),
  async send(post) {
    await run(postOnLinkedin, post);
    return { message: text('post_share_on_linkedin') };
  },
});
