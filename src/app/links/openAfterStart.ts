import { browser } from '#/core/device';
import type { LinkOptions } from '#/navigation/links/openLink';
import { pendingDeepLink } from '#/navigation/links/pendingDeepLink';
import { appServerUrl } from '#/platform/appServerUrl';
import { waitForStartUp } from '../start/waitForStartUp';

/** The first page after the sign-in. */
export const DASHBOARD_PATH = '/home/dashboard';

export async function openPendingLink(): Promise<void> {
  const link = pendingDeepLink().value;
  pendingDeepLink().set(undefined);
  if (link) await openAfterStart(link.href);
}

export async function openAfterStart(link: string, options: LinkOptions = {}): Promise<void> {
  const hadToWait = await waitForStartUp();
  // The link leads to the dashboard, which is the first page after the start anyway.
  if (hadToWait && link.endsWith(DASHBOARD_PATH)) return;
  await browser().closeForApp();
  const { openLink } = await import('#/navigation/links/openLink');
  // Browsers have no notifications, so the link is the URL that has opened the app.
  await openLink(link, { ...options, fromBrowser: appServerUrl() !== undefined });
}
