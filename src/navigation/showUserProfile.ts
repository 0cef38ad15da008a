import { AppRouteInfo } from '#/models/navigation';
import type { PersonPreview } from '#/models/profile/routes';
import { appNavigator } from './appNavigator';

/**
 * Shows a colleague's profile in a sheet.
 * @param preview the name and photo, if known, which are shown until the profile is loaded
 */
export function showUserProfile(userId: string, preview?: PersonPreview): Promise<void> {
  return appNavigator().push(AppRouteInfo.userProfileSheet({ userId, face: preview }));
}
