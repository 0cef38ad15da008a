import type { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';

/** Opens the page of a post. The page shows this post without loading it first. */
export function openPost(item: PostDetailsEntity, groupId = item.groupId): void {
  const { postId } = item;
  const page = AppRouteInfo.feedDetail({ item, postId, groupId, fromScreen: 'from_feed' });
  void appNavigator().push(page);
}

/** Opens the page of a post of which only the ids are known, such as a search result. */
export function openPostById(postId: string, groupId: string): void {
  const page = AppRouteInfo.feedDetail({ postId, groupId, fromScreen: 'from_notifications' });
  void appNavigator().push(page);
}
