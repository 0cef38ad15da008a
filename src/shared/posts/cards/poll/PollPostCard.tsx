import { text } from '#/messages/text';
import { NextPageError, PageLoadingIndicator } from '#/views/list/listStates';
import { Spinner } from '#/views/loading/Spinner';
import type { PostCardProps } from '../callbacks';
import { PostCardBody } from '../parts/PostCardBody';
import { PostMessage } from '../parts/PostMessage';
import { PollBlock } from './PollBlock';
import styles from './PollPostCard.module.css';
import { usePoll } from './usePoll';

/** A question to everybody: to be answered while it runs, with the answers of all afterwards. */
export function PollPostCard(card: PostCardProps) {
  const { poll, loadFailure, reload, pickedId, pick, vote, isVoting } = usePoll(card.post);
  return (
    <PostCardBody {...card}>
      <PostMessage message={card.post.message} />
      {poll ? (
        <PollBlock poll={poll} pickedId={pickedId} onPick={pick} />
      ) : (
        <div className={styles.waiting}>
          {loadFailure ? (
            <NextPageError failure={loadFailure} onRetry={reload} />
          ) : (
            <PageLoadingIndicator />
          )}
        </div>
      )}
      {pickedId && poll?.isPollAnswered === 0 && poll.isEnded !== 1 && (
        // Of the page itself: when it goes, the keyboard still scrolls the feed in which it stood.
        <button type="button" className={styles.vote} aria-busy={isVoting} onClick={vote}>
          {isVoting ? <Spinner aria-label={text('cast_vote')} /> : text('cast_vote')}
        </button>
      )}
    </PostCardBody>
  );
}
