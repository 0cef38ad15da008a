/*
 * Makes the page report itself as hidden while an action runs, by overriding `document.hidden` and
 * firing the event that listeners expect with such a change.
 */
import type { Page } from '@playwright/test';

export async function whileAppIsHidden(page: Page, action: () => Promise<unknown>): Promise<void> {
  await setAppVisible(page, false);
  await action();
  await setAppVisible(page, true);
}

const setAppVisible = (page: Page, isShown: boolean) =>
  page.evaluate((isHidden) => {
    // The property must stay configurable, or the second call could not define it again.
    Object.defineProperty(document, 'hidden', { configurable: true, value: isHidden });
    document.dispatchEvent(new Event('visibilitychange'));
  }, !isShown);
