import { button } from './frame/button';
import { expect, maya, test } from './frame/journey';
import { openSignedIn } from './frame/signIn';

test('a filter narrows both rankings until it is cleared', async ({ page }) => {
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  const leader = page.getByRole('button', { name: /Maya Lindqvist/ });
  await openSignedIn(page, maya, '/home/leaderboard');
  await expect(leader.first()).toBeVisible();

  await button(page, 'Filter').click();
  await page.getByLabel('Select Department').selectOption('Legal');
  await button(page, 'Apply Filters').click();
  await expect(leader).toHaveCount(0);
  await expect(page.getByRole('button', { name: /Kwame Mensah/ }).first()).toBeVisible();
  await tab('Overall');
  // Fewer than a page of people, with the user's own place below them.
  await expect(page.getByRole('button', { name: /Kwame Mensah/ })).toBeVisible();
  await expect(leader).toHaveCount(1);

  await button(page, 'Filter').click();
  await expect(page.getByLabel('Select Department')).toHaveValue(/\d/);
  await page.getByLabel('Select Location').selectOption('Greece');
  await page.getByLabel('Select Actions').selectOption('Receive an award');
  await page.goBack();
  await expect(page.getByRole('button', { name: /Kwame Mensah/ })).toBeVisible();

  await button(page, 'Filter').click();
  await page.getByLabel('Select Location').selectOption('Greece');
  await page.getByLabel('Select Actions').selectOption('Receive an award');
  await button(page, 'Apply Filters').click();
  await expect(page.getByText('Data not available, check back later.')).toBeVisible();

  await button(page, 'Filter').click();
  await button(page, 'Clear').click();
  await expect(leader).toHaveCount(2);
  await tab('Monthly Winners');
  await expect(leader.first()).toBeVisible();
});
