import { expect, type Page } from '@playwright/test';

/** Breaks the connection once the app has all that it loads by itself after the start. */
export async function goOffline(page: Page): Promise<void> {
  await startIsOver(page);
  await page.context().setOffline(true);
}

/** In its first idle moment the toolkit loads two parts of its own, and says so loudly if it can't. */
export async function startIsOver(page: Page): Promise<void> {
  await page.waitForLoadState('networkidle');
  await expect.poll(() => page.evaluate(partsOfToolkit)).toBeGreaterThan(1);
}

const partsOfToolkit = () =>
  performance.getEntriesByType('resource').filter(({ name }) => /\/assets\/p-/.test(name)).length;
