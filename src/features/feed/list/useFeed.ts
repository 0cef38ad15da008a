import { useState } from 'react';
import { useGuard } from '#/core/state/useGuard';
import { hasPermission } from '#/models/access/permissions';
import { usePosts } from './usePosts';

/** Of the company's posts those that matter to the user, or all. */
type FeedTab = 'recommended' | 'all_updates';

/** The posts of a group, or without an id those of the whole company. */
export function useFeed(groupId?: string) {
  const [tab, choose] = useState<FeedTab>(() =>
    hasPermission('recommendedPosts') ? 'recommended' : 'all_updates',
  );
  const isRecommendation = groupId === undefined && tab === 'recommended';
  // Each keeps its posts, so that the user can go back to them without a network.
  const recommended = usePosts({ isRecommended: true }, isRecommendation);
  const all = usePosts(
    groupId === undefined ? { isRecommended: false } : { groupId },
    !isRecommendation,
  );
  const posts = isRecommendation ? recommended : all;
  const guard = useGuard();
  /** Loads the posts that show anew; the page tells should that fail. */
  const refresh = () => guard(() => posts.refetch());
  return { posts, tab, choose, refresh };
}
