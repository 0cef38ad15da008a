import { text } from '#/messages/text';
import { NextPageError, PageLoadingIndicator } from '#/views/list/listStates';
import { Spinner } from '#/views/loading/Spinner';
import type { PostCardProps } from '../callbacks';
import { PostCardBody } from '../parts/PostCardBody';
import { PostMessage } from '../parts/PostMessage';
import { PollBlock } from './PollBlock';
import styles from './PollPostCard.module.css';
import { usePoll } from './usePoll';

export function PollPostCard(card: PostCardProps) {
  const { poll, loadFailure, reload, pickedId, pick, vote, isVoting } = usePoll(card.post);
  return (
    <PostCardBody {...card}>
      <PostMessage message={card.post.message} />
      {poll ? (
        <PollBlock poll={poll} pickedId={pickedId} onPick={pick} />
      ) : (
        <div className={styles.placeholder}>
          {loadFailure ? (
            <NextPageError failure={loadFailure} onRetry={reload} />
          ) : (
            <PageLoadingIndicator />
          )}
        </div>
      )}
      {pickedId && poll?.isPollAnswered === 0 && poll.isEnded !== 1 && (
        // Don't use an `IonButton`. When it disappears, the keyboard can't scroll the feed any
        // more.
        <button type="button" className={styles.vote} aria-busy={isVoting} onClick={vote}>
          {isVoting ? <Spinner aria-label={text('cast_vote')} /> : text('cast_vote')}
        </button>
      )}
    </PostCardBody>
  );
}
