import { appNavigator } from '#/navigation/appNavigator';
import type { OpenPage } from '#/navigation/pageStack';
import { isReloading } from './isReloading';

/**
 * Start-up leads on by itself: a page opened before it has arrived would be lost again. Says whether
 * it was still under way.
 */
export async function waitForStartUp(): Promise<boolean> {
  // Another language is about to close all pages, and the start-up begins once more.
  await isReloading().waitUntil((isSoon) => !isSoon);
  const { pages } = appNavigator().root;
  const isDone = ([first]: readonly OpenPage[]) => first?.route.variant !== 'branding';
  if (isDone(pages.value)) return false;
  await pages.waitUntil(isDone);
  return true;
}
