import type { AppPopupInfo, AppRouteInfo } from '#/models/navigation';

/** What is opened, closed and told while somebody writes; the app's navigator does all of it. */
export interface ComposeNavigator {
  push<T>(route: AppRouteInfo): Promise<T | undefined>;
  pop(result?: unknown): unknown;
  showBottomSheet<T>(info: AppPopupInfo): Promise<T | undefined>;
  showErrorSnackBar(message: string, milliseconds?: number): void;
}
