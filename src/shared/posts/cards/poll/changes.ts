import { change } from '#/core/changes/change';
import { run } from '#/core/operations/run';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import { answerPoll, getPoll } from '#/models/polls/operations';
import { firstWordsOf, named } from '../../changes';
import { keepPoll, knownPolls } from './knownPolls';

interface Vote {
  readonly pollId: string;
  readonly postId: string;
  readonly optionId: string;
}

/** Only the first vote counts. */
export const voting = change({
  kind: 'vote',
  thing: ({ pollId }: Vote) => pollId,
  name({ pollId }) {
    const { question = '' } = knownPolls().value.get(pollId) ?? {};
    return named(text('cast_vote'), firstWordsOf(question));
  },
  async send(vote) {
    keepPoll(vote.pollId, await run(answerPoll, vote));
    return arrived();
  },
  async verify({ pollId }) {
    const poll = await run(getPoll, pollId);
    if (poll.isPollAnswered !== 1) return undefined;
    keepPoll(pollId, poll);
    return arrived();
  },
  isSameTwice: true,
});
