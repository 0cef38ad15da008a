import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { firstCommentButton } from './support/postPage';
import { openFeed, openSignedIn } from './support/signIn';
import { expect, test } from './support/test';

// Double taps can only hit the wrong element while popups animate.
test.use({ contextOptions: { reducedMotion: 'no-preference' } });

test('keyboard focus stays inside a sheet, and returns to the button that opened it', async ({
  page,
}) => {
  const sheet = page.getByRole('dialog');
  // Delay the access rights, on which the options of the sheet depend.
  await page.route(/mobile_acl_access/, async (route) => {
    await sheet.waitFor();
    await route.continue();
  });
  await openSignedIn(page);
  await getButton(page, 'Appreciate').press('Enter');
  await expect(sheet).toHaveAccessibleName('Appreciate');
  await expect(getButton(page, 'Wish someone')).toBeVisible();

  await page.keyboard.press('Tab');
  await expect(getButton(page, 'Create post')).toBeFocused();
  await page.keyboard.press('Shift+Tab');
  await expect(getButton(page, 'Wish someone')).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(getButton(page, 'Create post')).toBeFocused();

  await page.keyboard.press('Escape');
  await expect(getButton(page, 'Appreciate')).toBeFocused();

  // Opening a page focuses its title, even if its code loads slowly. Switching tabs leaves the
  // focus in the tab bar.
  await page.route(/(EmployeeDirectory|More)Page/, async (route) => {
    await page.waitForTimeout(1000);
    await route.continue();
  });
  await page.getByRole('button', { name: 'Employee Directory' }).press('Enter');
  // The second key press must not open a second page.
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Employee Directory' })).toBeFocused();
  await page.goBack();
  // The restored focus must still work with the Tab and Enter keys.
  await expect(getButton(page, 'Employee Directory')).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Shift+Tab');
  await expect(getButton(page, 'Employee Directory')).toBeFocused();
  await getButton(page, 'Search').press('Enter');
  await expect(page.getByRole('textbox', { name: 'Search' })).toBeFocused();
  await page.goBack();
  await expect(getButton(page, 'Search')).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('textbox', { name: 'Search' })).toBeFocused();
  await page.goBack();
  await expect(getButton(page, 'Search')).toBeFocused();
  await getButton(page, 'More').press('Enter');
  await expect(page.getByRole('heading', { name: 'More' })).toBeVisible();
  await expect(getButton(page, 'More')).toBeFocused();

  // The pressed button disappears with the posts, which are replaced by those of the group.
  await getButton(page.getByRole('navigation'), 'Home').press('Enter');
  await getButton(page, 'Product and Design').first().press('Enter');
  await expect(page.getByRole('heading', { name: 'Product and Design' })).toBeFocused();
});

test("the second tap of a double tap doesn't hit a sheet that is still opening", async ({
  page,
}) => {
  const signOut = getButton(page, 'Logout');
  const confirmButton = getButton(getOpenView(page, 'Are you sure?'), 'Logout');
  const tools = await page.context().newCDPSession(page);
  const setAnimationSpeed = (playbackRate: number) =>
    tools.send('Animation.setPlaybackRate', { playbackRate });
  await openSignedIn(page);
  await page.getByRole('button', { name: 'Profile' }).click();
  await expect(page.getByRole('button', { name: 'Profile' })).toBeHidden();

  await setAnimationSpeed(0.1);
  await signOut.tap();
  await expect(confirmButton).toBeInViewport();
  const { x = 0, y = 0 } = (await confirmButton.boundingBox()) ?? {};
  await page.touchscreen.tap(x + 20, y + 10);
  await setAnimationSpeed(1);
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(signOut).toHaveCount(1);
});

test("closing a sheet doesn't open the on-screen keyboard", async ({ page }) => {
  await openFeed(page);
  await firstCommentButton(page).click();
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeFocused();
  const field = page.getByLabel('Add your comment');
  await field.fill('Well');
  await field.blur();
  // On iOS, buttons don't get the focus when they are tapped.
  await page.evaluate(() => addEventListener('mousedown', (event) => event.preventDefault(), true));
  // Wait for the comments, because they move the button while they load.
  await expect(page.getByRole('status')).toBeHidden();
  await getButton(getOpenView(page, 'View Comments'), 'More Options').last().click();
  await expect(page.getByRole('dialog')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await expect(field).not.toBeFocused();
});
