import { AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { appNavigator } from './appNavigator';
import { RouteView } from './RouteView';

/** Shows who somebody is, in a sheet above whatever the user is looking at. */
export async function showUserProfile(userId: string): Promise<void> {
  const childWidget = <RouteView route={AppRouteInfo.userProfileSheet({ userId })} />;
  const sheet = AppPopupInfo.commonBottomDetailsSheet({ isTopBarShowing: true, childWidget });
  await appNavigator().showBottomSheet(sheet, { fullHeight: true });
}
