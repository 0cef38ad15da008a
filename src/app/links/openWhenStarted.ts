import { browser } from '#/core/device';
import { awaitedLink } from '#/navigation/links/awaitedLink';
import type { LinkOptions } from '#/navigation/links/openLink';
import { startUpDone } from '../start/startUpDone';

/** Where a signed-in user begins. */
export const dashboard = '/home/dashboard';

/** After the sign-in: opens the link that was waiting for it. */
export async function arrive(): Promise<void> {
  const link = awaitedLink().value;
  awaitedLink().set(undefined);
  if (link) await openWhenStarted(link.href);
}

/** Opens a link that may have started the app. */
export async function openWhenStarted(link: string, options: LinkOptions = {}): Promise<void> {
  const wasUnderWay = await startUpDone();
  // Start-up has just shown the dashboard by itself.
  if (wasUnderWay && link.endsWith(dashboard)) return;
  await browser().makeWay();
  const { openLink } = await import('#/navigation/links/openLink');
  await openLink(link, options);
}
