/*
 * Shows a poll and stores votes on it. Both operations find the post through findPost, which also
 * checks that the user may read it, and describe the poll with toPollDetails. The votes live in
 * the poll itself, as a map from user id to option id, so results are counted from it for each
 * reply and are stored nowhere else.
 */
import {
  OptionResponse,
  PollAnswerResponseData,
  PollDetails,
  PollOption,
  PollResponseData,
} from '#/models/polls/replies';
import { createRecord, createReply } from '../api/create-reply';
import { toUrl } from '../api/media-urls';
import type { OperationContext, OperationTable } from '../api/operation';
import { runWithOutcome } from '../api/outcome';
import { getText, type Variables } from '../api/variables';
import { addVote } from '../company/posts/interactions';
import type { PostWithPoll } from '../company/posts/post';
import { findReadablePost } from '../company/posts/posting';
import { posts } from '../company/posts/posts';
import { RuleViolation } from '../company/rule-violation';

export const operations: OperationTable = {
  'feed_mobile.query.getPoll': (variables, context) => {
    const post = findPost(variables, context);
    const pollDetails = post && toPollDetails(post, context);
    return createReply(PollResponseData, { getPoll: { success: post ? 1 : 0, pollDetails } });
  },

  /**
   * Stores a vote. The response contains the poll even if the vote is rejected, so that the app can
   * update it.
   */
  'feed_mobile.mutation.answerPoll': (variables, context) => {
    const post = findPost(variables, context);
    const { success } = runWithOutcome('', () => {
      // Only the first answer in the list is used, so a request stores at most one vote.
      const [answer] = Array.isArray(variables.answers) ? variables.answers : [];
      if (!post) throw new RuleViolation('This poll is not there any more.');
      addVote(context.company, context.user, post, String(answer));
    });
    // The details are built after the vote, so an accepted answer is already part of the results.
    const pollDetails = post && toPollDetails(post, context);
    return createReply(PollAnswerResponseData, { answerPoll: { success, pollDetails } });
  },
};

/**
 * Looks for the poll among the posts of the whole company, and then checks whether this user may
 * read the post. An unknown poll and an unreadable one both give undefined, so callers can't tell
 * them apart.
 */
function findPost(
  variables: Variables,
  { company, user }: OperationContext,
): PostWithPoll | undefined {
  const id = getText(variables, 'poll_id');
  const post = posts(company).all.find((post): post is PostWithPoll => post.poll?.id === id);
  return post && findReadablePost(company, user, post.id) && post;
}

function toPollDetails({ poll, authorId }: PostWithPoll, context: OperationContext): PollDetails {
  const { question, options, votes, endsAt } = poll;
  const answer = votes.get(context.user.id);
  // The time is cut off at 0, which makes 0 the sign of an ended poll. Hours are rounded up below:
  // 90 minutes are 1.5 hours and show as 2, so a running poll never shows 0.
  const millisecondsLeft = Math.max(0, endsAt.getTime() - Date.now());
  return createRecord(PollDetails, {
    status: 1,
    question,
    isPollAdmin: Number(authorId === context.user.id),
    isPollAnswered: Number(answer !== undefined),
    isEnded: Number(millisecondsLeft === 0),
    timeLeft: Math.ceil(millisecondsLeft / 3_600_000),
    answer: answer === undefined ? [] : [answer],
    options: options.map(({ id, text, picture }) => {
      const optionImage = toUrl(picture, context);
      return new PollOption({ optionId: id, option: text, optionImage });
    }),
    results: {
      totalResponses: votes.size,
      optionResponses: options.map(({ id }) => countResponses(id, [...votes.values()])),
    },
  });
}

/**
 * Counts the votes for one option and gives its share with up to two decimals. One vote of three
 * is 0.3333, which becomes 3333 and then '33.33'. Shares are rounded one by one, so three such
 * options add up to 99.99. The check for no votes avoids 0 / 0, which would give NaN.
 */
function countResponses(optionId: string, answers: readonly string[]): OptionResponse {
  const totalResponses = answers.filter((answer) => answer === optionId).length;
  const averageResponses = answers.length === 0 ? 0 : totalResponses / answers.length;
  const totalResponsesPercentage = String(Math.round(averageResponses * 10_000) / 100);
  return new OptionResponse({ optionId, totalResponses, totalResponsesPercentage });
}
