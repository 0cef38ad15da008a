import { useState } from 'react';
import { useGuard } from '#/core/state/useGuard';
import { hasPermission } from '#/models/access/permissions';
import { usePosts } from './usePosts';

type FeedTab = 'recommended' | 'all_updates';

/** Loads the posts of a group, or of the whole company if there is no id. */
export function useFeed(groupId?: string) {
  const [tab, selectTab] = useState<FeedTab>(() =>
    hasPermission('recommendedPosts') ? 'recommended' : 'all_updates',
  );
  const isRecommendation = groupId === undefined && tab === 'recommended';
  // Each tab has its own list, so that users can switch back to it when offline.
  const recommendedPosts = usePosts({ isRecommended: true }, isRecommendation);
  const allPosts = usePosts(
    groupId === undefined ? { isRecommended: false } : { groupId },
    !isRecommendation,
  );
  const posts = isRecommendation ? recommendedPosts : allPosts;
  const guard = useGuard();
  /** Refetches the visible list. The page shows errors. */
  const refresh = () => guard(() => posts.refetch());
  return { posts, tab, selectTab, refresh };
}
