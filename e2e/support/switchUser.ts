import { expect, type Locator, type Page } from '@playwright/test';
import { getButton } from './getButton';
import { type Account, signIn, signOut } from './signIn';

/** Signs out and signs in as another user. Closes the given dialog if it opens in between. */
export async function switchUser(page: Page, dialog: Locator, nextAccount: Account): Promise<void> {
  await page.goto('/');
  await page.addLocatorHandler(dialog, () => page.keyboard.press('Escape'));
  await signOut(page);
  await page.removeLocatorHandler(dialog);
  await signIn(page, nextAccount);
  await expect(getButton(page, 'Profile')).toBeVisible();
}
