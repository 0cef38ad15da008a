/*
 * Applies, abandons, extends and clears the filter of the leaderboard, and switches tabs in
 * between to see that both rankings follow it. The number of buttons with the leader's name tells
 * which state is shown: with the filter, none in the first tab and one in "Overall"; without it,
 * two in "Overall".
 */
import { getButton } from './support/getButton';
import { openSignedIn } from './support/signIn';
import { expect, maya, test } from './support/test';

test('a filter applies to both rankings until it is cleared', async ({ page }) => {
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  const leaderButton = page.getByRole('button', { name: /Maya Lindqvist/ });
  await openSignedIn(page, maya, '/home/leaderboard');
  await expect(leaderButton.first()).toBeVisible();

  await getButton(page, 'Filter').click();
  await page.getByLabel('Select Department').selectOption('Legal');
  await getButton(page, 'Apply Filters').click();
  await expect(leaderButton).toHaveCount(0);
  await expect(page.getByRole('button', { name: /Kwame Mensah/ }).first()).toBeVisible();
  await tab('Overall');
  // The list is shorter than a page, and the rank of the user follows below it.
  await expect(page.getByRole('button', { name: /Kwame Mensah/ })).toBeVisible();
  await expect(leaderButton).toHaveCount(1);

  await getButton(page, 'Filter').click();
  // The value of the option isn't its label "Legal" but contains a digit, so this shows that a
  // department is still selected.
  await expect(page.getByLabel('Select Department')).toHaveValue(/\d/);
  await page.getByLabel('Select Location').selectOption('Greece');
  await page.getByLabel('Select Actions').selectOption('Receive an award');
  // Leaving without "Apply Filters" drops both choices. The ranking stays as it was, and the next
  // round has to select them again.
  await page.goBack();
  await expect(page.getByRole('button', { name: /Kwame Mensah/ })).toBeVisible();

  await getButton(page, 'Filter').click();
  await page.getByLabel('Select Location').selectOption('Greece');
  await page.getByLabel('Select Actions').selectOption('Receive an award');
  await getButton(page, 'Apply Filters').click();
  await expect(page.getByText('Data not available, check back later.')).toBeVisible();

  await getButton(page, 'Filter').click();
  await getButton(page, 'Clear').click();
  await expect(leaderButton).toHaveCount(2);
  await tab('Monthly Winners');
  await expect(leaderButton.first()).toBeVisible();
});
