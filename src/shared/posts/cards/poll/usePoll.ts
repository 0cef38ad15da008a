import { useState } from 'react';
import { required } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { useSubmission } from '#/core/outbox/useSubmission';
import { useObservable } from '#/core/state/useObservable';
import { useQuery } from '#/core/state/useQuery';
import type { PostDetailsEntity } from '#/models/feed/records';
import { getPoll } from '#/models/polls/operations';
import { announceToScreenReader } from '#/navigation/liveRegion';
import { cachePoll, pollCache } from './pollCache';
import { pollVote } from './submissions';

/** One card's part in a poll: what is picked there. The poll itself all cards share. */
export function usePoll({ pollId, postId }: Pick<PostDetailsEntity, 'pollId' | 'postId'>) {
  const poll = useObservable(pollCache(), (polls) => polls.get(pollId));
  const { loadFailure, reload } = useQuery(loadPoll, pollId);
  /** Not yet sent. */
  const [pickedId, pick] = useState('');
  const [send, isVoting] = useSubmission(pollVote, {
    isUserWaiting: true,
    onSuccess() {
      pick('');
      announceToScreenReader('sent');
    },
  });
  const vote = () => send({ pollId, postId, optionId: pickedId });
  return { poll, loadFailure, reload, pickedId, pick, vote, isVoting };
}

/** A poll that has never come, as it may be gone, is a failure: the card would wait for it forever. */
async function loadPoll(pollId: string) {
  cachePoll(pollId, await run(getPoll, pollId));
  return required(pollCache().value.get(pollId), 'poll_details');
}
