import { preferences } from '#/core/preferences/preferences';
import { may } from '#/models/access/may';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { showProfile } from '#/shared/people/profile';
import { openPostById } from '#/shared/posts/actions/openPost';
import { occasionOf } from '#/shared/posts/cards/celebrations/occasions';
import type { Celebration } from './celebrations';

/** Opens the place to congratulate a colleague: their wishes page, or else the post of the day. */
export function openCelebration({ person, postType, dateInfo }: Celebration): void {
  const { id: userId, feedId, name, profileImage: picture } = person;
  const { event } = occasionOf(postType);
  if (may('wishboards')) {
    void appNavigator().push(AppRouteInfo.wishesScreen({ dateInfo, userId, event }));
  } else if (feedId.trim()) openPostById(feedId, preferences().get('groupID'));
  else showProfile(userId, { name, picture });
}
