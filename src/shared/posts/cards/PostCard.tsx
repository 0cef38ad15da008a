import { type ComponentType, type MouseEvent, memo, type ReactNode } from 'react';
import { FeedPostVariant } from '#/models/enumerations';
import { PinnedBadge } from '#/views/small/PinnedBadge';
import type { PostCardProps } from './callbacks';
import { CelebrationPostCard } from './celebrations/CelebrationPostCard';
import { PlainPostCard } from './kinds/PlainPostCard';
import { QuizPostCard } from './kinds/QuizPostCard';
import { RecognitionPostCard } from './kinds/RecognitionPostCard';
import { LeaderboardWinnerPostCard } from './leaderboard/LeaderboardWinnerPostCard';
import styles from './PostCard.module.css';
import { useLongPress } from './parts/useLongPress';
import { PollPostCard } from './poll/PollPostCard';
import { useIsSingleGroup } from './singleGroupContext';

/** The content of the card for each kind of post. An unknown kind isn't shown. */
const cardComponents = new Map<string, ComponentType<PostCardProps>>([
  ['awards', RecognitionPostCard],
  ['appreciate', RecognitionPostCard],
  ['post', PlainPostCard],
  ['quiz', QuizPostCard],
  ['poll', PollPostCard],
  ['leaderboard', LeaderboardWinnerPostCard],
  ['today_birthday', CelebrationPostCard],
  ['today_work_anniversary', CelebrationPostCard],
  ['new_joinee_v2', CelebrationPostCard],
]);

/**
 * Any post, in a list or at the head of its own page. Give it a `key` by the post's id. People,
 * pictures and films it opens itself; what changes posts is up to the page, through `callbacks`.
 */
export const PostCard = memo(function PostCard(card: PostCardProps) {
  const Content = cardComponents.get(card.post.postType);
  return Content ? (
    <PostCardFrame {...card}>
      <Content {...card} />
    </PostCardFrame>
  ) : null;
});

function PostCardFrame(props: PostCardProps & { readonly children: ReactNode }) {
  const { post, variant, callbacks, children } = props;
  const isInList = variant === FeedPostVariant.list;
  // Only a group's own feed marks its pinned posts.
  const isPinned = useIsSingleGroup() && post.isPinned && isInList;
  const longPress = useLongPress(() => callbacks.onOpenOptions(post, 'more'));

  const handlePress = ({ target }: MouseEvent) => {
    const pressed = target as Element;
    if (pressed.closest('header, button, a, label')) return;
    // A heart that can't be pressed hands the press to what is around it.
    if (pressed.querySelector(':scope > button:disabled')) return;
    if (isInList) callbacks.onOpenDetails(post);
    else (document.activeElement as HTMLElement | null)?.blur();
  };
  return (
    <div className={isInList ? styles.inList : undefined}>
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: the buttons inside do the same */}
      <article
        className={isPinned ? styles.pinnedCard : styles.card}
        onClick={handlePress}
        data-pressable={isInList || undefined}
        {...longPress}
      >
        {isPinned && (
          <div className={styles.badge}>
            <PinnedBadge />
          </div>
        )}
        {children}
      </article>
    </div>
  );
}
