/*
 * Loads a poll and votes in it. Both responses go through `toPollEntity`, so callers get a
 * `PollEntity` either way.
 */
import { getReplyField, mutation, query } from '#/core/operations/operation';
import { refetchPost } from '#/models/feed/operations';
import { toPollEntity } from './records';
import { PollAnswerResponseData, PollResponseData } from './replies';

export const getPoll = query({
  tag: 'feed_mobile',
  query: 'feed_mobile.query.getPoll',
  variables: (pollId: string) => ({ poll_id: pollId }),
  reply: PollResponseData,
  result: (reply) => toPollEntity(getReplyField(reply, 'getPoll')?.pollDetails),
});

interface Vote {
  readonly pollId: string;
  readonly postId: string;
  readonly optionId: string;
}

/** Votes for an option. The response contains the poll with its new results. */
export const answerPoll = mutation({
  tag: 'feed_mobile',
  query: 'feed_mobile.mutation.answerPoll',
  // A vote has one option, but the request takes a list, so the id is wrapped.
  variables: ({ pollId, postId, optionId }: Vote) => ({
    poll_id: pollId,
    post_id: postId,
    answers: [optionId],
  }),
  reply: PollAnswerResponseData,
  result: (reply) => toPollEntity(getReplyField(reply, 'answerPoll')?.pollDetails),
  // `toPollEntity` turns missing options into an empty list. A vote whose response has no options
  // is therefore treated as rejected, and its post is refetched.
  rejection: ({ options }) => (options?.length ? undefined : ''),
  onRejected: ({ postId }) => refetchPost(postId),
});
