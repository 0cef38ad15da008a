import { getButton } from './support/getButton';
import { openSignedIn } from './support/signIn';
import { expect, maya, test } from './support/test';

test('a filter narrows both rankings until it is cleared', async ({ page }) => {
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  const leader = page.getByRole('button', { name: /Maya Lindqvist/ });
  await openSignedIn(page, maya, '/home/leaderboard');
  await expect(leader.first()).toBeVisible();

  await getButton(page, 'Filter').click();
  await page.getByLabel('Select Department').selectOption('Legal');
  await getButton(page, 'Apply Filters').click();
  await expect(leader).toHaveCount(0);
  await expect(page.getByRole('button', { name: /Kwame Mensah/ }).first()).toBeVisible();
  await tab('Overall');
  // Fewer than a page of people, with the user's own place below them.
  await expect(page.getByRole('button', { name: /Kwame Mensah/ })).toBeVisible();
  await expect(leader).toHaveCount(1);

  await getButton(page, 'Filter').click();
  await expect(page.getByLabel('Select Department')).toHaveValue(/\d/);
  await page.getByLabel('Select Location').selectOption('Greece');
  await page.getByLabel('Select Actions').selectOption('Receive an award');
  await page.goBack();
  await expect(page.getByRole('button', { name: /Kwame Mensah/ })).toBeVisible();

  await getButton(page, 'Filter').click();
  await page.getByLabel('Select Location').selectOption('Greece');
  await page.getByLabel('Select Actions').selectOption('Receive an award');
  await getButton(page, 'Apply Filters').click();
  await expect(page.getByText('Data not available, check back later.')).toBeVisible();

  await getButton(page, 'Filter').click();
  await getButton(page, 'Clear').click();
  await expect(leader).toHaveCount(2);
  await tab('Monthly Winners');
  await expect(leader.first()).toBeVisible();
});
