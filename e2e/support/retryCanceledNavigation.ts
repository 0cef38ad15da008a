import type { Page } from '@playwright/test';
import { wrapMethods } from './wrapMethods';

const CANCELED = /interrupted by another navigation|ERR_ABORTED|Not attached to an active page/;

/**
 * Makes `goto` and `reload` of all pages retry if the app has canceled them with its own navigation. For example, the
 * app reloads when the session ends, and goes back in the history when a sheet closes.
 */
export function retryCanceledNavigation(page: Page): void {
  wrapMethods(page, ['goto', 'reload'], async (_, navigate) => {
    while (true) {
      try {
        return await navigate();
      } catch (error) {
        if (!CANCELED.test(String(error))) throw error;
      }
    }
  });
}
