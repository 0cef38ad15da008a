import { expect, type Locator, type Page } from '@playwright/test';
import { button } from './button';
import { openAnew } from './openAnew';
import { type Account, signIn, signOut } from './signIn';

/** Signs out, and lets the next one sign in. A question that comes up meanwhile is put away. */
export async function handOver(page: Page, question: Locator, next: Account): Promise<void> {
  await openAnew(page, '/');
  await page.addLocatorHandler(question, () => page.keyboard.press('Escape'));
  await signOut(page);
  await page.removeLocatorHandler(question);
  await signIn(page, next);
  await expect(button(page, 'Profile')).toBeVisible();
}
