import { button } from './frame/button';
import { expect, maya, test } from './frame/journey';
import { openFeed, openSignedIn, signIn } from './frame/signIn';
import { translatePage } from './frame/translatePage';

test('a page that the browser translates goes on showing what is new', async ({ page }) => {
  await translatePage(page);
  await openFeed(page);
  await page.getByRole('banner').getByRole('button', { name: 'Home' }).click();
  await expect(page.getByRole('heading', { name: 'Switch Groups' })).toBeVisible();
  await page.locator('ion-modal').getByRole('button', { name: 'Engineering' }).first().click();
  await button(page, 'Join Group').click();
  await expect(button(page, 'Requested')).toBeVisible();
  await expect(page.locator('font font').getByText('Requested')).toBeVisible();
});

test('a browser that has no room for the app’s data lets people in all the same', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('No room', 'QuotaExceededError');
    };
    Storage.prototype.setItem = refuse;
    IDBObjectStore.prototype.put = refuse;
  });
  await page.goto('/');
  await signIn(page, maya);
  await expect(page.getByRole('article').first()).toBeVisible();
});

test('who signs out in one tab leaves no page open in another', async ({ page, context }) => {
  await openSignedIn(page, maya, '/home/leaderboard');
  await expect(page.getByRole('heading', { name: 'Leaderboard' })).toBeVisible();
  const other = await context.newPage();
  await other.goto('/');
  await other.getByRole('button', { name: 'Profile' }).click();
  await button(other, 'Logout').click();
  await button(other, 'Logout').last().click();
  await expect(page.getByRole('button', { name: 'Sign In' })).toBeVisible();
  expect(new URL(page.url()).pathname).toBe('/');
});
