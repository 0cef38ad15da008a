import { expect, type Page } from '@playwright/test';

/** Disconnects the page after it has loaded the parts that it needs after the start. */
export async function goOffline(page: Page): Promise<void> {
  await waitForIonicParts(page);
  await page.context().setOffline(true);
}

/**
 * Waits until Ionic has loaded two modules, which it does when the page is first idle. Offline, it
 * would throw an uncaught error.
 */
export async function waitForIonicParts(page: Page): Promise<void> {
  await page.waitForLoadState('networkidle');
  await expect.poll(() => page.evaluate(getLazyIonicParts)).toBeGreaterThan(1);
}

const getLazyIonicParts = () =>
  performance.getEntriesByType('resource').filter(({ name }) => /\/assets\/p-/.test(name)).length;
