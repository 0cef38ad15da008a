import {
  OptionResponse,
  PollAnswerResponseData,
  PollDetails,
  PollOption,
  PollResponseData,
} from '#/models/polls/replies';
import { answer, fill } from '../api/answer';
import type { Context, Operations } from '../api/operation';
import { outcomeOf } from '../api/outcome';
import { addressOf } from '../api/sources';
import { textIn, type Variables } from '../api/variables';
import { NotPossible } from '../company/not-possible';
import { vote } from '../company/posts/answering';
import type { WithPoll } from '../company/posts/post';
import { readablePost } from '../company/posts/posting';
import { posts } from '../company/posts/posts';

export const operations: Operations = {
  'feed_mobile.query.getPoll': (variables, context) => {
    const shown = withPoll(variables, context);
    const pollDetails = shown && detailsOf(shown, context);
    return answer(PollResponseData, { getPoll: { success: shown ? 1 : 0, pollDetails } });
  },

  /**
   * Stores a vote. The response contains the poll even if the vote is rejected, so that the app can
   * update it.
   */
  'feed_mobile.mutation.answerPoll': (variables, context) => {
    const shown = withPoll(variables, context);
    const { success } = outcomeOf('', () => {
      const [answer] = Array.isArray(variables.answers) ? variables.answers : [];
      if (!shown) throw new NotPossible('This poll is not there any more.');
      vote(context.company, context.user, shown, String(answer));
    });
    const pollDetails = shown && detailsOf(shown, context);
    return answer(PollAnswerResponseData, { answerPoll: { success, pollDetails } });
  },
};

function withPoll(variables: Variables, { company, user }: Context): WithPoll | undefined {
  const id = textIn(variables, 'poll_id');
  const found = posts(company).all.find((post): post is WithPoll => post.poll?.id === id);
  return found && readablePost(company, user, found.id) && found;
}

function detailsOf({ poll, authorId }: WithPoll, context: Context): PollDetails {
  const { question, options, votes, endsAt } = poll;
  const answer = votes.get(context.user.id);
  const millisecondsLeft = Math.max(0, endsAt.getTime() - Date.now());
  return fill(PollDetails, {
    status: 1,
    question,
    isPollAdmin: Number(authorId === context.user.id),
    isPollAnswered: Number(answer !== undefined),
    isEnded: Number(millisecondsLeft === 0),
    timeLeft: Math.ceil(millisecondsLeft / 3_600_000),
    answer: answer === undefined ? [] : [answer],
    options: options.map(({ id, text, picture }) => {
      const optionImage = addressOf(picture, context);
      return new PollOption({ optionId: id, option: text, optionImage });
    }),
    results: {
      totalResponses: votes.size,
      optionResponses: options.map(({ id }) => responsesTo(id, [...votes.values()])),
    },
  });
}

function responsesTo(optionId: string, answers: readonly string[]): OptionResponse {
  const totalResponses = answers.filter((answer) => answer === optionId).length;
  const share = answers.length === 0 ? 0 : totalResponses / answers.length;
  const totalResponsesPercentage = String(Math.round(share * 10_000) / 100);
  return new OptionResponse({ optionId, totalResponses, totalResponsesPercentage });
}
