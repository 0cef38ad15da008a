import { useState } from 'react';
import { useChange } from '#/core/changes/useChange';
import { required } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { useObservable } from '#/core/state/useObservable';
import { useQuery } from '#/core/state/useQuery';
import type { PostDetailsEntity } from '#/models/feed/records';
import { getPoll } from '#/models/polls/operations';
import { sayAloud } from '#/navigation/sayAloud';
import { voting } from './changes';
import { keepPoll, knownPolls } from './knownPolls';

/** One card's part in a poll: what is picked there. The poll itself all cards share. */
export function usePoll({ pollId, postId }: Pick<PostDetailsEntity, 'pollId' | 'postId'>) {
  const poll = useObservable(knownPolls(), (polls) => polls.get(pollId));
  const { loadFailure, reload } = useQuery(look, pollId);
  /** Not yet sent. */
  const [pickedId, pick] = useState('');
  const [send, isVoting] = useChange(voting, {
    isAwaited: true,
    done() {
      pick('');
      sayAloud('sent');
    },
  });
  const vote = () => send({ pollId, postId, optionId: pickedId });
  return { poll, loadFailure, reload, pickedId, pick, vote, isVoting };
}

/** A poll that has never come, as it may be gone, is a failure: the card would wait for it forever. */
async function look(pollId: string) {
  keepPoll(pollId, await run(getPoll, pollId));
  return required(knownPolls().value.get(pollId), 'poll_details');
}
