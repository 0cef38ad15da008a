import { expect, type FrameLocator, type Page } from '@playwright/test';
import { getButton } from './getButton';

/** The page of the website that opens in the app. Until it has moved in it takes no taps. */
export async function getWebsitePage(page: Page): Promise<FrameLocator> {
  await expect(page.locator('iframe')).toBeVisible();
  await expect(page.locator('ion-nav').first()).toHaveCSS('pointer-events', 'auto');
  return page.frameLocator('iframe');
}

/** By the arrow in the app's bar above it. */
export async function leaveWebsitePage(page: Page): Promise<void> {
  const around = page.locator('.ion-page', { has: page.locator('iframe') }).last();
  await getButton(around, 'Go Back').click();
}

/** Spends points in the store, which asks before it takes them. */
export async function openStore(
  store: FrameLocator,
  description = 'Corner Bookshop',
): Promise<void> {
  await store.getByRole('button', { name: 'Redeem', description }).click();
  await store.getByRole('dialog').getByRole('button', { name: 'Redeem' }).click();
}
