import { useEffect } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useObservable } from '#/core/state/useObservable';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { useRefetch } from '#/core/state/useRefetch';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { NextPageError, PageLoadingIndicator } from '#/views/list/states';
import { Spinner } from '#/views/loading/Spinner';
import type { PostCardProps } from '../callbacks';
import { PostCardBody } from '../parts/PostCardBody';
import { PostMessage } from '../parts/PostMessage';
import { knownPolls } from './knownPolls';
import { PollBlock } from './PollBlock';
import styles from './PollPostCard.module.css';
import { PollBloc, PollPostAnswer, PollPostInitiated, PollPostUpdateOption } from './pollBloc';

/** A question to everybody: to be answered while it runs, with the answers of all afterwards. */
export function PollPostCard(card: PostCardProps) {
  const { pollId, postId, message } = card.post;
  const bloc = useOwnedBloc(() => new PollBloc());
  const { optionId, loadFailure } = useBloc(bloc, (state) => state);
  const poll = useObservable(knownPolls(), (polls) => polls.get(pollId));
  const load = () => void bloc.add(new PollPostInitiated({ pollId }));
  useEffect(load, [bloc, pollId]);
  useRefetch(load);
  const [vote, isVoting] = useWork(() => bloc.add(new PollPostAnswer({ pollId, postId })));

  return (
    <PostCardBody {...card}>
      <PostMessage message={message} />
      {poll ? (
        <PollBlock
          poll={poll}
          pickedId={optionId}
          onPick={(picked) => bloc.add(new PollPostUpdateOption({ optionId: picked }))}
        />
      ) : (
        <div className={styles.waiting}>
          {loadFailure ? (
            <NextPageError failure={loadFailure} onRetry={load} />
          ) : (
            <PageLoadingIndicator />
          )}
        </div>
      )}
      {optionId && poll?.isPollAnswered === 0 && poll.isEnded !== 1 && (
        // Of the page itself: when it goes, the keyboard still scrolls the feed in which it stood.
        <button type="button" className={styles.vote} aria-busy={isVoting} onClick={() => vote()}>
          {isVoting ? <Spinner aria-label={text('cast_vote')} /> : text('cast_vote')}
        </button>
      )}
    </PostCardBody>
  );
}
