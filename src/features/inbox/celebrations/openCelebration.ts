/*
 * Decides where a tap on a celebration leads. The permission for wishboards comes first, even if
 * the event has a post; only without it does the post's id matter, and the profile is the last
 * resort.
 */
import { preferences } from '#/core/preferences/preferences';
import { hasPermission } from '#/models/access/permissions';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { openProfile } from '#/shared/people/openProfile';
import { openPostById } from '#/shared/posts/actions/openPost';
import { getOccasion } from '#/shared/posts/cards/celebrations/occasions';
import type { Celebration } from './celebrations';

/**
 * Opens the wishboard of a colleague. Without wishboards, it opens the post about the event or the profile.
 */
export function openCelebration({ person, postType, dateInfo }: Celebration): void {
  // `userId` is passed on in the encoded form in which it was loaded. A `feedId` of only spaces
  // counts as no post.
  const { id: userId, feedId, name, profileImage: picture } = person;
  // The wishboard's route needs the occasion's `event`, not the type of the post.
  const { event } = getOccasion(postType);
  if (hasPermission('wishboards')) {
    void appNavigator().push(AppRouteInfo.wishesScreen({ dateInfo, userId, event }));
  } else if (feedId.trim()) openPostById(feedId, preferences().get('groupID'));
  else openProfile(userId, { name, picture });
}
