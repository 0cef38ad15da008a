import type { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';

/** Opens a post's own page, which shows it without waiting. */
export function openPost(item: PostDetailsEntity, groupId = item.groupId): void {
  const { postId } = item;
  const page = AppRouteInfo.feedDetail({ item, postId, groupId, fromScreen: 'from_feed' });
  void appNavigator().push(page);
}

/** The same for something that knows no more of a post than its ids, as what a search finds. */
export function openPostById(postId: string, groupId: string): void {
  const page = AppRouteInfo.feedDetail({ postId, groupId, fromScreen: 'from_notifications' });
  void appNavigator().push(page);
}
