import { singleton } from '#/core/locator/services';
import { AppRouteInfo } from '#/models/navigation';
import { AppNavigator } from './navigator';

export const appNavigator = singleton(() => new AppNavigator(AppRouteInfo.branding()));
