import { AppRouteInfo } from '#/models/navigation';
import type { Face } from '#/models/profile/routes';
import { appNavigator } from './appNavigator';

/**
 * Shows who somebody is, in a sheet above whatever the user is looking at.
 * @param face who was tapped on: it shows until the rest has come
 */
export function showUserProfile(userId: string, face?: Face): Promise<void> {
  return appNavigator().push(AppRouteInfo.userProfileSheet({ userId, face }));
}
