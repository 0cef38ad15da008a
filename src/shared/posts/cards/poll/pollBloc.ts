import type { AppException } from '#/core/failures/appException';
import { required } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { held, text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { type Attempt, sendOnce } from '#/core/state/change';
import { answerPoll, getPoll } from '#/models/polls/operations';
import type { PollEntity } from '#/models/polls/records';
import { sayAloud } from '#/navigation/sayAloud';
import { knownPolls } from './knownPolls';

export class PollPostInitiated extends record('PollPostInitiated', { pollId: text() }) {}
export class PollPostUpdateOption extends record('PollPostUpdateOption', { optionId: text() }) {}
export class PollPostAnswer extends record('PollPostAnswer', { pollId: text(), postId: text() }) {}

class PollPostState extends record('PollPostState', {
  /** Picked and not yet sent. */
  optionId: text(),
  loadFailure: held<AppException>(),
}) {}

/** One card's part in a poll: what is picked there. The poll itself all cards share. */
export class PollBloc extends BaseFeatureBloc<
  PollPostState,
  PollPostInitiated | PollPostUpdateOption | PollPostAnswer
> {
  readonly #attempt: Attempt<PollPostAnswer, void> = {};

  constructor() {
    super(new PollPostState());
    this.on(PollPostInitiated, ({ pollId }) =>
      this.load(async () => {
        await look(pollId);
        return {};
      }),
    );
    this.on(PollPostUpdateOption, ({ optionId }) => this.emit({ optionId }));
    this.on(PollPostAnswer, (answer) => {
      const { pollId, postId } = answer;
      const { optionId } = this.state;
      const vote = {
        send: () => run(answerPoll, { pollId, postId, optionId }),
        lookAfter: async () => {
          const poll = await run(getPoll, pollId);
          return poll.isPollAnswered === 1 ? poll : undefined;
        },
        isSameTwice: true,
        done: (poll: PollEntity) => {
          keep(pollId, poll);
          this.emit({ optionId: '' });
          sayAloud('sent');
        },
      };
      const options = { looksFirst: true, isAwaited: true };
      return this.runGuarded(() => sendOnce(vote, this.#attempt, answer), options);
    });
  }
}

/** A poll that has never come, as it may be gone, is a failure: the card would wait for it forever. */
async function look(pollId: string): Promise<void> {
  keep(pollId, await run(getPoll, pollId));
  required(knownPolls().value.get(pollId), 'poll_details');
}

/** An answer without the poll says nothing new about it, nor does one from before the user's vote. */
function keep(pollId: string, poll: PollEntity): void {
  const known = knownPolls().value.get(pollId);
  const isOutdated = known?.isPollAnswered === 1 && poll.isPollAnswered === 0;
  if (poll.options?.length && !isOutdated) knownPolls().keep(pollId, poll);
}
