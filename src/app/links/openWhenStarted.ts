import type { LinkOptions } from '#/navigation/links/openLink';
import { startUpDone } from '../start/startUpDone';

/** Where a signed-in user begins. */
export const dashboard = '/home/dashboard';

/** Opens a link that may have started the app. */
export async function openWhenStarted(link: string, options: LinkOptions = {}): Promise<void> {
  const wasUnderWay = await startUpDone();
  // Start-up has just shown the dashboard by itself.
  if (wasUnderWay && link.endsWith(dashboard)) return;
  const { openLink } = await import('#/navigation/links/openLink');
  await openLink(link, options);
}
