import { expect, type Page } from '@playwright/test';

/** Breaks the connection once the app has all that it loads by itself after the start. */
export async function goOffline(page: Page): Promise<void> {
  await waitForIonicParts(page);
  await page.context().setOffline(true);
}

/** In its first idle moment the toolkit loads two parts of its own, and says so loudly if it can't. */
export async function waitForIonicParts(page: Page): Promise<void> {
  await page.waitForLoadState('networkidle');
  await expect.poll(() => page.evaluate(getLazyIonicParts)).toBeGreaterThan(1);
}

const getLazyIonicParts = () =>
  performance.getEntriesByType('resource').filter(({ name }) => /\/assets\/p-/.test(name)).length;
