import { expect, maya, test } from './frame/journey';
import { signIn } from './frame/signIn';

test('a sheet has a name, keeps the keyboard and gives it back where it was', async ({ page }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await page.goto('/');
  await signIn(page, maya);
  await button('Appreciate').press('Enter');
  await expect(page.getByRole('dialog')).toHaveAccessibleName('More Options');

  await page.keyboard.press('Tab');
  await expect(button('Create post')).toBeFocused();
  await page.keyboard.press('Shift+Tab');
  await expect(button('Wish someone')).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(button('Create post')).toBeFocused();

  await page.keyboard.press('Escape');
  await expect(button('Appreciate')).toBeFocused();
});
