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

/** The card for each type of post. Posts of other types aren't shown. */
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
 * Renders a post, in a list or on its own page. Needs the id of the post as `key`. The card itself opens
 * profiles, images and videos. For everything else, it calls `callbacks`.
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
  // Pinned posts are highlighted only in the feed of their group.
  const isPinned = useIsSingleGroup() && post.isPinned && isInList;
  const longPress = useLongPress(() => callbacks.onOpenOptions(post, 'more'));

  const handlePress = ({ target }: MouseEvent) => {
    const pressedElement = target as Element;
    if (pressedElement.closest('header, button, a, label')) return;
    // A disabled clap button passes clicks to its parent.
    if (pressedElement.querySelector(':scope > button:disabled')) return;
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
