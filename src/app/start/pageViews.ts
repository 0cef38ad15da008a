import { analyticsService } from '#/core/analytics/analyticsService';
import { usageAnalytics } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { appNavigator } from '#/navigation/appNavigator';
import type { OpenPage } from '#/navigation/pageStack';
import { routes } from '../routes';

export function reportPageViews(): void {
  const reportedPages = new WeakSet<OpenPage>();
  let lastPage: string | null = null;

  appNavigator().onChange(() => {
    const { pages } = appNavigator();
    const topPage = pages.at(-1) as OpenPage;
    const isNew = !reportedPages.has(topPage);
    for (const page of pages) reportedPages.add(page);
    if (!isNew) return;
    const name = analyticsPageName(topPage);
    AppLogger.info(`didPush from ${lastPage} to ${name}`, 'AppNavigatorObserver');
    lastPage = name;
    usageAnalytics()
      .screen(name)
      .catch(() => {});
    void analyticsService().logScreen(name);
  });
}

const analyticsPageName = ({ route: { variant } }: OpenPage) =>
  variant === 'branding' ? 'BrandingRoute' : routes[variant].name;
