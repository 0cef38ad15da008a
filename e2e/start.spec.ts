import { expect, test } from './frame/journey';

test('the app opens, wherever its address leads', async ({ page }) => {
  await page.goto('/home/dashboard');
  await expect(page).toHaveTitle('Teams');
  await expect(page.locator('#root')).not.toBeEmpty();
});
