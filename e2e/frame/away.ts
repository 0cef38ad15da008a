import type { Page } from '@playwright/test';

/** The app is out of sight while something is done. */
export async function whileAway(page: Page, act: () => Promise<unknown>): Promise<void> {
  await show(page, false);
  await act();
  await show(page, true);
}

const show = (page: Page, isShown: boolean) =>
  page.evaluate((isHidden) => {
    Object.defineProperty(document, 'hidden', { configurable: true, value: isHidden });
    document.dispatchEvent(new Event('visibilitychange'));
  }, !isShown);
