import { carryOut, type Press } from '#/core/changes/carryOut';
import type { AppException } from '#/core/failures/appException';
import { required } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { held, text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { getPoll } from '#/models/polls/operations';
import { sayAloud } from '#/navigation/sayAloud';
import { voting } from './changes';
import { keepPoll, knownPolls } from './knownPolls';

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
      const press: Press = { isOpen: () => !this.isClosed };
      const vote = { pollId, postId, optionId: this.state.optionId };
      const done = () => {
        this.emit({ optionId: '' });
        sayAloud('sent');
      };
      const send = () => carryOut(voting, vote, { done }, press);
      return this.runGuarded(send, { isAwaited: true });
    });
  }
}

/** A poll that has never come, as it may be gone, is a failure: the card would wait for it forever. */
async function look(pollId: string): Promise<void> {
  keepPoll(pollId, await run(getPoll, pollId));
  required(knownPolls().value.get(pollId), 'poll_details');
}
