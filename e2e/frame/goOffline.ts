import type { Page } from '@playwright/test';

/** Breaks the connection once the app has all that it loads by itself after the start. */
export async function goOffline(page: Page): Promise<void> {
  await page.waitForLoadState('networkidle');
  await page.context().setOffline(true);
}
