/*
 * Walks through the app with links, buttons and the browser's back and forward buttons, and
 * compares address, title and visible page along the way. It is one long test because every step
 * relies on the history that the steps before it have built.
 */
import type { Page } from '@playwright/test';
import { selectHomeGroup } from './support/selectHomeGroup';
import { signIn } from './support/signIn';
import { expect, maya, test } from './support/test';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('URL, title and history of the browser match the open page', async ({ page }) => {
  const settings = heading(page, 'Settings');
  const helpCenterButton = page.getByRole('button', { name: 'Help Center' });
  await page.goto('/home/account');
  await signIn(page, maya);
  await expect(settings).toBeVisible();
  await expect(page).toHaveTitle('Settings · Tavrin');

  // The settings were opened directly by their address, yet going back must lead to the main page
  // and not out of the app.
  await page.goBack();
  await expect(page).toHaveURL('/home/dashboard');
  await expect(settings).toBeHidden();
  await page.goForward();
  await expect(settings).toBeVisible();
  await page.goBack();

  await page.getByRole('button', { name: 'Profile' }).click();
  await helpCenterButton.click();
  await expect(page).toHaveURL('/home/helpCenter');
  await page.reload();
  await expect(heading(page, 'Help Center')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Profile' })).toBeVisible();
  await expect(page).toHaveTitle('Home · Tavrin');

  await selectHomeGroup(page, 'Home', 'Lunchtime Runners');
  await expect(page).toHaveTitle('Lunchtime Runners · Tavrin');
  await page.getByRole('button', { name: 'More', exact: true }).click();
  await expect(page).toHaveURL('/home/more');
  // Selecting a group adds a history entry of its own: the first step back returns to the group,
  // the second to “Home”.
  await page.goBack();
  await expect(page).toHaveTitle('Lunchtime Runners · Tavrin');
  await page.goBack();
  await expect(page).toHaveTitle('Home · Tavrin');
});
