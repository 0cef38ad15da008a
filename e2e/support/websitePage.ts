import { expect, type FrameLocator, type Page } from '@playwright/test';
import { getButton } from './getButton';

/**
 * Waits until a page of the website is open in the app, and returns its frame. It ignores taps
 * while it opens.
 */
export async function getWebsitePage(page: Page): Promise<FrameLocator> {
  await expect(page.locator('iframe')).toBeVisible();
  await expect(page.locator('ion-nav').first()).not.toHaveAttribute('data-ignores-taps');
  return page.frameLocator('iframe');
}

/** Leaves the page with the back arrow of the app. */
export async function leaveWebsitePage(page: Page): Promise<void> {
  const openPage = page.locator('.ion-page', { has: page.locator('iframe') }).last();
  await getButton(openPage, 'Go Back').click();
}

/** Buys a voucher in the store and confirms the purchase. */
export async function openStore(
  store: FrameLocator,
  description = 'Corner Bookshop',
): Promise<void> {
  await store.getByRole('button', { name: 'Redeem', description }).click();
  await store.getByRole('dialog').getByRole('button', { name: 'Redeem' }).click();
}
