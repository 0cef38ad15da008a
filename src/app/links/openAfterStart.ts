import { browser } from '#/core/device';
import type { LinkOptions } from '#/navigation/links/openLink';
import { pendingDeepLink } from '#/navigation/links/pendingDeepLink';
import { waitForStartUp } from '../start/waitForStartUp';

/** Where a signed-in user begins. */
export const DASHBOARD_PATH = '/home/dashboard';

/** After the sign-in: opens the link that was waiting for it. */
export async function openPendingLink(): Promise<void> {
  const link = pendingDeepLink().value;
  pendingDeepLink().set(undefined);
  if (link) await openAfterStart(link.href);
}

/** Opens a link that may have started the app. */
export async function openAfterStart(link: string, options: LinkOptions = {}): Promise<void> {
  const wasUnderWay = await waitForStartUp();
  // Start-up has just shown the dashboard by itself.
  if (wasUnderWay && link.endsWith(DASHBOARD_PATH)) return;
  await browser().closeForApp();
  const { openLink } = await import('#/navigation/links/openLink');
  await openLink(link, options);
}
