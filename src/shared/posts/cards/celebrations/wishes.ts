/*
 * Leads from a celebration post to the place for wishes, which depends on a permission. The
 * payload supplies the date, and the occasion supplies the event name.
 */
import { hasPermission } from '#/models/access/permissions';
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { eventDateFromPayload } from './celebration';
import { getOccasion } from './occasions';

/**
 * Passes on the date as the backend sent it, not the formatted day. It is an empty string if the
 * payload has none.
 */
export function openWishesPage(post: PostDetailsEntity, userId: string): void {
  const dateInfo = eventDateFromPayload(post);
  const { event } = getOccasion(post.postType);
  void appNavigator().push(AppRouteInfo.wishesScreen({ dateInfo, userId, event }));
}

/** Opens the wishboard. Without wishboards, people congratulate in the comments of the post. */
export function openWishes(
  post: PostDetailsEntity,
  userId: string,
  openDetails: (post: PostDetailsEntity) => void,
): void {
  if (hasPermission('wishboards')) openWishesPage(post, userId);
  else openDetails(post);
}
