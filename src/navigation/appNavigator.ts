import { single } from '#/core/locator/services';
import { AppRouteInfo } from '#/models/navigation';
import { AppNavigator } from './navigator';

/** The one navigator of the app. It starts on the branding page. */
export const appNavigator = single(() => new AppNavigator(AppRouteInfo.branding()));
