import { expect, type Locator, type Page } from '@playwright/test';
import { button } from './button';
import { openAnew } from './openAnew';
import { opened } from './opened';
import { type Account, signIn } from './signIn';

/** Signs out, and lets the next one sign in. A question that comes up meanwhile is put away. */
export async function handOver(page: Page, question: Locator, next: Account): Promise<void> {
  await openAnew(page, '/');
  await page.addLocatorHandler(question, () => page.keyboard.press('Escape'));
  await button(page, 'Profile').click();
  // A short message stays for as long as the mouse rests on it.
  await page.mouse.move(0, 0);
  await button(page, 'Logout').click();
  await button(opened(page, 'Are you sure?'), 'Logout').click();
  await page.removeLocatorHandler(question);
  await signIn(page, next);
  await expect(button(page, 'Profile')).toBeVisible();
}
