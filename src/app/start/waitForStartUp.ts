import { appNavigator } from '#/navigation/appNavigator';
import type { OpenPage } from '#/navigation/pageStack';
import { isReloading } from './isReloading';

/**
 * Waits until start-up has opened its first page, which would replace any page opened earlier. Returns
 * whether it had to wait.
 */
export async function waitForStartUp(): Promise<boolean> {
  // A new language is about to close all pages and to run start-up again.
  await isReloading().waitUntil((isSoon) => !isSoon);
  const { pages } = appNavigator().root;
  const isDone = ([first]: readonly OpenPage[]) => first?.route.variant !== 'branding';
  if (isDone(pages.value)) return false;
  await pages.waitUntil(isDone);
  return true;
}
