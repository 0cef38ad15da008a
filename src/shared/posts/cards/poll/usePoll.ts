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

/** Manages the selection and the vote on one card. All cards share the poll itself. */
export function usePoll({ pollId, postId }: Pick<PostDetailsEntity, 'pollId' | 'postId'>) {
  const poll = useObservable(pollCache(), (polls) => polls.get(pollId));
  const { loadFailure, reload } = useQuery(loadPoll, pollId);
  /** The selected option, which isn't sent yet. */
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

/**
 * Throws if the poll is missing, for example because it was deleted. Otherwise, the card would show a
 * spinner forever.
 */
async function loadPoll(pollId: string) {
  cachePoll(pollId, await run(getPoll, pollId));
  return required(pollCache().value.get(pollId), 'poll_details');
}
