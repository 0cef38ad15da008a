import { run } from '#/core/operations/run';
import { submission } from '#/core/outbox/submission';
import { successMessage } from '#/messages/successMessage';
import { text } from '#/messages/text';
import { answerPoll, getPoll } from '#/models/polls/operations';
import { labelWithExcerpt, messageExcerpt } from '../../submissions';
import { cachePoll, pollCache } from './pollCache';

interface Vote {
  readonly pollId: string;
  readonly postId: string;
  readonly optionId: string;
}

/** Sending a vote again has no effect, because only the first one counts. */
export const pollVote = submission({
  kind: 'vote',
  dedupeKey: ({ pollId }: Vote) => pollId,
  name({ pollId }) {
    const { question = '' } = pollCache().value.get(pollId) ?? {};
    return labelWithExcerpt(text('cast_vote'), messageExcerpt(question));
  },
  async send(vote) {
    cachePoll(vote.pollId, await run(answerPoll, vote));
    return successMessage();
  },
  async verify({ pollId }) {
    const poll = await run(getPoll, pollId);
    if (poll.isPollAnswered !== 1) return undefined;
    cachePoll(pollId, poll);
    return successMessage();
  },
  isIdempotent: true,
});
