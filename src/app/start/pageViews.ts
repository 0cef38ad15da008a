import { analyticsService } from '#/core/analytics/analyticsService';
import { usageAnalytics } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { appNavigator } from '#/navigation/appNavigator';
import type { OpenPage } from '#/navigation/pageStack';
import { routes } from '../routes';

/** Counts every page that opens, by its name. */
export function reportPageViews(): void {
  const { pages } = appNavigator().root;
  const nameOf = (page: OpenPage | undefined) => {
    const variant = page?.route.variant;
    if (variant === 'branding') return 'BrandingRoute';
    return variant ? routes[variant].name : null;
  };
  let before: readonly OpenPage[] = [];

  const report = () => {
    const top = pages.value.at(-1);
    const name = nameOf(top);
    if (top && name && !before.includes(top)) {
      AppLogger.info(`didPush from ${nameOf(before.at(-1))} to ${name}`, 'AppNavigatorObserver');
      usageAnalytics()
        .screen(name)
        .catch(() => {});
      void analyticsService().logScreen(name);
    }
    before = pages.value;
  };
  pages.subscribe(report);
  report();
}
