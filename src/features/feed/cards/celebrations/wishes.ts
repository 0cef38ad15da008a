import { preferences } from '#/core/preferences/preferences';
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { eventDateFromPayload } from './celebration';

/** What the wishes page calls each celebration. */
const events: Readonly<Record<string, string>> = {
  new_joinee_v2: 'newjoinee',
  today_work_anniversary: 'workanniversary',
  today_birthday: 'birthday',
};

export function openWishesPage(post: PostDetailsEntity, userId: string): void {
  const dateInfo = eventDateFromPayload(post);
  const event = events[post.postType] ?? '';
  void appNavigator().push(AppRouteInfo.wishesScreen({ dateInfo, userId, event }));
}

/** Where the company has no wishes page, people wish in the comments of the post. */
export function openWishes(
  post: PostDetailsEntity,
  userId: string,
  openDetails: (post: PostDetailsEntity) => void,
): void {
  if (preferences().get('wishboard_access')) openWishesPage(post, userId);
  else openDetails(post);
}
