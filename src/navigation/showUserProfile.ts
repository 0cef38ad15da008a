import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from './appNavigator';

/** Shows who somebody is, in a sheet above whatever the user is looking at. */
export function showUserProfile(userId: string): Promise<void> {
  return appNavigator().push(AppRouteInfo.userProfileSheet({ userId }));
}
