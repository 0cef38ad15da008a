import { singleton } from '#/core/locator/services';
import { AppRouteInfo } from '#/models/navigation';
import { AppNavigator } from './navigator';

/** The one navigator of the app. It starts on the branding page. */
export const appNavigator = singleton(() => new AppNavigator(AppRouteInfo.branding()));
