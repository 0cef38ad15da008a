import { expect, type Page } from '@playwright/test';

/** Loads the app again there. A sheet that closes just then goes back in the history, and breaks that off. */
export const reloadAt = (page: Page, address: string): Promise<void> =>
  expect(async () => void (await page.goto(address))).toPass();
