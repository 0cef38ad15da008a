import { AppRouteInfo } from '#/models/navigation';
import type { PersonPreview } from '#/models/profile/routes';
import { appNavigator } from './appNavigator';

/**
 * Shows a colleague's profile in a sheet above the current page.
 * @param preview the name and picture, where they are known: they show until the profile has come
 */
export function showUserProfile(userId: string, preview?: PersonPreview): Promise<void> {
  return appNavigator().push(AppRouteInfo.userProfileSheet({ userId, face: preview }));
}
