import { appNavigator } from '#/navigation/appNavigator';
import type { OpenPage } from '#/navigation/pageStack';

/**
 * Start-up leads on by itself: a page opened before it has arrived would be lost again. Says whether
 * it was still under way.
 */
export async function startUpDone(): Promise<boolean> {
  const { pages } = appNavigator().root;
  const isDone = ([first]: readonly OpenPage[]) => first?.route.variant !== 'branding';
  if (isDone(pages.value)) return false;
  await pages.until(isDone);
  return true;
}
