import { expect, type Page } from '@playwright/test';

/**
 * Reloads the app at another URL. Retries, because a closing sheet may cancel the navigation with
 * its own `history.back`.
 */
export const reloadAt = (page: Page, path: string): Promise<void> =>
  expect(async () => void (await page.goto(path))).toPass();
