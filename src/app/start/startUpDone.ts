import { appNavigator } from '#/navigation/appNavigator';
import type { OpenPage } from '#/navigation/pageStack';
import { startingAnew } from './startingAnew';

/**
 * Start-up leads on by itself: a page opened before it has arrived would be lost again. Says whether
 * it was still under way.
 */
export async function startUpDone(): Promise<boolean> {
  // Another language is about to close all pages, and the start-up begins once more.
  await startingAnew().until((isSoon) => !isSoon);
  const { pages } = appNavigator().root;
  const isDone = ([first]: readonly OpenPage[]) => first?.route.variant !== 'branding';
  if (isDone(pages.value)) return false;
  await pages.until(isDone);
  return true;
}
