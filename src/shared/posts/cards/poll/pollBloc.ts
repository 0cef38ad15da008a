import type { AppException } from '#/core/failures/appException';
import { run } from '#/core/operations/run';
import { held, text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import type { LastTime } from '#/core/state/runGuarded';
import { answerPoll, getPoll } from '#/models/polls/operations';
import type { PollEntity } from '#/models/polls/records';
import { knownPolls } from './knownPolls';

export class PollPostInitiated extends record('PollPostInitiated', { pollId: text() }) {}
export class PollPostUpdateOption extends record('PollPostUpdateOption', { optionId: text() }) {}
export class PollPostAnswer extends record('PollPostAnswer', { pollId: text(), postId: text() }) {}

export class PollPostState extends record('PollPostState', {
  /** Picked and not yet sent. */
  optionId: text(),
  loadFailure: held<AppException>(),
}) {}

/** One card's part in a poll: what is picked there. The poll itself all cards share. */
export class PollBloc extends BaseFeatureBloc<
  PollPostState,
  PollPostInitiated | PollPostUpdateOption | PollPostAnswer
> {
  /** Whoever isn't sure to have voted presses again. */
  readonly #lastTime: LastTime = { isUnknown: false };

  constructor() {
    super(new PollPostState());
    this.on(PollPostInitiated, ({ pollId }) =>
      this.load(async () => {
        await look(pollId);
        return {};
      }),
    );
    this.on(PollPostUpdateOption, ({ optionId }) => this.emit({ optionId }));
    this.on(PollPostAnswer, ({ pollId, postId }) => {
      const { optionId } = this.state;
      const vote = async () => {
        keep(pollId, await run(answerPoll, { pollId, postId, optionId }));
        this.emit({ optionId: '' });
      };
      const findOut = async () => {
        await look(pollId);
        return knownPolls().value.get(pollId)?.isPollAnswered === 1;
      };
      const lastTime = this.#lastTime;
      return this.runGuarded(vote, { findOut, lastTime, showLoading: false, isAwaited: true });
    });
  }
}

const look = async (pollId: string) => keep(pollId, await run(getPoll, pollId));

/** An answer without the poll says nothing new about it, nor does one from before the user's vote. */
function keep(pollId: string, poll: PollEntity): void {
  const known = knownPolls().value.get(pollId);
  const isOutdated = known?.isPollAnswered === 1 && poll.isPollAnswered === 0;
  if (poll.options?.length && !isOutdated) knownPolls().keep(pollId, poll);
}
