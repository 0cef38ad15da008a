/*
 * Tests the pages behind the profile button: the language, the password and the help center. Each
 * test starts signed in with the profile menu open, which `beforeEach` takes care of. Animations
 * are switched on for the whole file, because several tests tap twice in quick succession and
 * check that the second tap does nothing to the page below.
 */
import { openSignedIn, signIn } from './support/signIn';
import { expect, maya, test } from './support/test';

// Double taps can only hit the wrong element while pages animate.
test.use({ contextOptions: { reducedMotion: 'no-preference' } });

test.beforeEach(async ({ page }) => {
  await openSignedIn(page);
  await page.getByRole('button', { name: 'Profile' }).click();
});

test('a new language applies to all open pages and survives a reload', async ({ page }) => {
  // This is the French name. Names match as substrings by default, so without `exact` it would
  // also find the English “Profile” and prove nothing.
  const profileButton = page.getByRole('button', { name: 'Profil', exact: true });
  await page.getByRole('button', { name: 'Settings' }).click();
  const language = page.getByRole('region', { name: /Language Setting|Paramètres de langue/ });
  await expect(language).toContainText('English');
  await language.getByRole('button', { name: 'Change' }).click();
  await page.getByRole('button', { name: 'French (français)', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Paramètres', exact: true })).toBeVisible();
  // This button was on the screen before the language changed, so its new name shows that pages
  // which were already open are translated too.
  await expect(profileButton).toBeVisible();

  await page.reload();
  await expect(page.getByRole('heading', { name: 'Vos points' })).toBeVisible();
  await profileButton.click();
  await page.getByRole('button', { name: 'Paramètres' }).click();
  await expect(page.getByRole('region', { name: 'Paramètres de langue' })).toContainText(
    'French (français)',
  );
});

test('a wrong old password is rejected, and the form keeps the new one', async ({ page }) => {
  const password = 'Okapi in the rain, 8 o’clock';
  const changePasswordButton = page
    .getByRole('region', { name: 'Login Details' })
    .getByRole('button');
  const oldPassword = page.getByLabel('Old Password');
  const saveButton = page.getByRole('button', { name: 'Save Password' });
  await page.getByRole('button', { name: 'Settings' }).click();
  await changePasswordButton.click();
  await oldPassword.fill('teamwrok');
  await page.getByLabel('New Password').fill(password);
  await expect(page.getByText('Very Strong')).toBeVisible();
  await saveButton.click();
  // The first attempt leaves the confirmation empty and must stop at this message, with the form
  // still open.
  await expect(page.getByText('Please re-type new password.')).toBeVisible();
  await page.getByLabel('Confirm Password').fill(password);
  // The second tap must not close the settings page below the sheet.
  await saveButton.dblclick();
  const rejection = page.getByText('Your current password is not right.');
  await expect(rejection).toBeVisible();
  // Waits until the message has gone before the form is opened again.
  await expect(rejection).toBeHidden();

  await changePasswordButton.click();
  await expect(page.getByLabel('New Password')).toHaveValue(password);
  // The new password was kept, but the old one has to be entered again, this time correctly.
  await oldPassword.fill(maya.password);
  await saveButton.click();
  await expect(page.getByText('Your password has been changed.')).toBeVisible();
  // Replaces just the password in Maya's data, so this succeeds only if the change has really been
  // stored.
  await signIn(page, { ...maya, password });
  await expect(page.getByRole('button', { name: 'Profile' })).toBeVisible();
});

test('a double tap on the back arrow closes only one page', async ({ page }) => {
  const settings = page.getByRole('banner').filter({ hasText: 'Settings' });
  await page.getByRole('button', { name: 'Settings' }).click();
  await settings.getByRole('button', { name: 'Go Back' }).dblclick();
  await expect(settings).toBeHidden();
  // If the double tap had closed two pages, the profile menu with this button would be gone.
  await page.getByRole('button', { name: 'Help Center' }).click();
  await expect(page.getByText('VERSION 1.0.0')).toBeVisible();
});

test('the help center opens the support website in a new window', async ({ page }) => {
  await page.getByRole('button', { name: 'Help Center' }).click();
  await expect(page.getByText('VERSION 1.0.0')).toBeVisible();
  // Starts to wait before the click, because the window could otherwise open before anyone
  // listens.
  const popup = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Contact Us' }).click();
  await expect(await popup).toHaveURL(/\/support\/tickets\/new$/);
});
