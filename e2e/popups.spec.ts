import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { firstCommentButton } from './support/postPage';
import { openFeed, openSignedIn } from './support/signIn';
import { expect, test } from './support/test';

// What an impatient finger meets are things that move.
test.use({ contextOptions: { reducedMotion: 'no-preference' } });

test('a sheet has a name, keeps the keyboard and gives it back where it was', async ({ page }) => {
  const sheet = page.getByRole('dialog');
  // What the sheet offers depends on what the company has switched on, which may come later.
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

  // A page takes the keyboard to its title, be it that its code is long on its way; a tab leaves it in the bar.
  await page.route(/(EmployeeDirectory|More)Page/, async (route) => {
    await page.waitForTimeout(1000);
    await route.continue();
  });
  await page.getByRole('button', { name: 'Employee Directory' }).press('Enter');
  // The second press opens no second page.
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Employee Directory' })).toBeFocused();
  await page.goBack();
  // Where it has been before, the Tab key still comes, and a press still counts.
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

  // The posts make way for those of the group, and the pressed button with them.
  await getButton(page.getByRole('navigation'), 'Home').press('Enter');
  await getButton(page, 'Product and Design').first().press('Enter');
  await expect(page.getByRole('heading', { name: 'Product and Design' })).toBeFocused();
});

test('the second tap of an impatient finger is not for the sheet that slides in under it', async ({
  page,
}) => {
  const signOut = getButton(page, 'Logout');
  const confirm = getButton(getOpenView(page, 'Are you sure?'), 'Logout');
  const tools = await page.context().newCDPSession(page);
  const playAt = (playbackRate: number) =>
    tools.send('Animation.setPlaybackRate', { playbackRate });
  await openSignedIn(page);
  await page.getByRole('button', { name: 'Profile' }).click();
  await expect(page.getByRole('button', { name: 'Profile' })).toBeHidden();

  await playAt(0.1);
  await signOut.tap();
  await expect(confirm).toBeInViewport();
  const { x = 0, y = 0 } = (await confirm.boundingBox()) ?? {};
  await page.touchscreen.tap(x + 20, y + 10);
  await playAt(1);
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(signOut).toHaveCount(1);
});

test('a sheet that closes leaves the keyboard of a phone where it was: out of sight', async ({
  page,
}) => {
  await openFeed(page);
  await firstCommentButton(page).click();
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeFocused();
  const field = page.getByLabel('Add your comment');
  await field.fill('Well');
  await field.blur();
  // An iPhone's buttons don't take the focus when they are pressed.
  await page.evaluate(() => addEventListener('mousedown', (event) => event.preventDefault(), true));
  // The comments that are still loading would move the button from under the finger.
  await expect(page.getByRole('status')).toBeHidden();
  await getButton(getOpenView(page, 'View Comments'), 'More Options').last().click();
  await expect(page.getByRole('dialog')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await expect(field).not.toBeFocused();
});
