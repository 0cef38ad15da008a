import {
  AnswerPoll,
  DataPollAnswer,
  DataPollResponse,
  GetPoll,
  OptionAnswer,
  OptionResponse,
  OptionResponseAnswer,
  PollAnswerResponseData,
  PollDetails,
  PollDetailsAnswer,
  PollOption,
  PollResponseData,
  Results,
  ResultsAnswer,
} from '#/models/polls/replies';
import type { Context, Operations } from '../api/graph';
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
    const pollDetails =
      shown &&
      new PollDetails({
        ...stateOf(shown, context),
        options: optionsOf(shown, context).map((option) => new PollOption(option)),
        results: new Results({
          totalResponses: shown.poll.votes.size,
          optionResponses: resultsOf(shown).map((result) => new OptionResponse(result)),
        }),
      });
    const getPoll = new GetPoll({ success: shown ? 1 : 0, pollDetails });
    return new PollResponseData({ data: new DataPollResponse({ getPoll }) });
  },

  /** A refused answer brings the poll as well, so that the app shows how it stands. */
  'feed_mobile.mutation.answerPoll': (variables, context) => {
    const shown = withPoll(variables, context);
    const { success } = outcomeOf('', () => {
      const [answer] = Array.isArray(variables.answers) ? variables.answers : [];
      if (!shown) throw new NotPossible('This poll is not there any more.');
      vote(context.company, context.user, shown, String(answer));
    });
    const pollDetails =
      shown &&
      new PollDetailsAnswer({
        ...stateOf(shown, context),
        options: optionsOf(shown, context).map((option) => new OptionAnswer(option)),
        results: new ResultsAnswer({
          totalResponses: shown.poll.votes.size,
          optionResponses: resultsOf(shown).map((result) => new OptionResponseAnswer(result)),
        }),
      });
    const answerPoll = new AnswerPoll({ success, pollDetails });
    return new PollAnswerResponseData({ data: new DataPollAnswer({ answerPoll }) });
  },
};

function withPoll(variables: Variables, { company, user }: Context): WithPoll | undefined {
  const id = textIn(variables, 'poll_id');
  const found = posts(company).all.find((post): post is WithPoll => post.poll?.id === id);
  return found && readablePost(company, user, found.id) && found;
}

function stateOf({ poll, authorId }: WithPoll, { user }: Context) {
  const answer = poll.votes.get(user.id);
  const millisecondsLeft = Math.max(0, poll.endsAt.getTime() - Date.now());
  return {
    status: 1,
    question: poll.question,
    isPollAdmin: Number(authorId === user.id),
    isPollAnswered: Number(answer !== undefined),
    isEnded: Number(millisecondsLeft === 0),
    timeLeft: Math.ceil(millisecondsLeft / 3_600_000),
    answer: answer === undefined ? [] : [answer],
  };
}

const optionsOf = ({ poll }: WithPoll, context: Context) =>
  poll.options.map(({ id, text, picture }) => ({
    optionId: id,
    option: text,
    optionImage: addressOf(picture, context),
  }));

function resultsOf({ poll: { options, votes } }: WithPoll) {
  const answers = [...votes.values()];
  return options.map(({ id }) => {
    const count = answers.filter((answer) => answer === id).length;
    const percentage = votes.size === 0 ? 0 : (100 * count) / votes.size;
    return {
      optionId: id,
      totalResponses: count,
      totalResponsesPercentage: String(Math.round(percentage * 100) / 100),
    };
  });
}
