import { openSignedIn, signIn } from './support/signIn';
import { expect, maya, test } from './support/test';

// What an impatient finger meets are pages that move.
test.use({ contextOptions: { reducedMotion: 'no-preference' } });

test.beforeEach(async ({ page }) => {
  await openSignedIn(page);
  await page.getByRole('button', { name: 'Profile' }).click();
});

test('another language turns the whole app at once, and is still there after a restart', async ({
  page,
}) => {
  const profile = page.getByRole('button', { name: 'Profil', exact: true });
  await page.getByRole('button', { name: 'Settings' }).click();
  const language = page.getByRole('region', { name: /Language Setting|Paramètres de langue/ });
  await expect(language).toContainText('English');
  await language.getByRole('button', { name: 'Change' }).click();
  await page.getByRole('button', { name: 'French (français)', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Paramètres', exact: true })).toBeVisible();
  await expect(profile).toBeVisible();

  await page.reload();
  await profile.click();
  await page.getByRole('button', { name: 'Paramètres' }).click();
  await expect(page.getByRole('region', { name: 'Paramètres de langue' })).toContainText(
    'French (français)',
  );
});

test('a wrong old password says so and keeps what was typed; the new one signs in', async ({
  page,
}) => {
  const password = 'Okapi in the rain, 8 o’clock';
  const open = page.getByRole('region', { name: 'Login Details' }).getByRole('button');
  const old = page.getByLabel('Old Password');
  const save = page.getByRole('button', { name: 'Save Password' });
  await page.getByRole('button', { name: 'Settings' }).click();
  await open.click();
  await old.fill('teamwrok');
  await page.getByLabel('New Password').fill(password);
  await expect(page.getByText('Very Strong')).toBeVisible();
  await save.click();
  await expect(page.getByText('Please re-type new password.')).toBeVisible();
  await page.getByLabel('Confirm Password').fill(password);
  // An impatient finger closes the sheet, and not the settings below it.
  await save.dblclick();
  const refusal = page.getByText('Your current password is not right.');
  await expect(refusal).toBeVisible();
  await expect(refusal).toBeHidden();

  await open.click();
  await expect(page.getByLabel('New Password')).toHaveValue(password);
  await old.fill(maya.password);
  await save.click();
  await expect(page.getByText('Your password has been changed.')).toBeVisible();
  await signIn(page, { ...maya, password });
  await expect(page.getByRole('button', { name: 'Profile' })).toBeVisible();
});

test('an impatient finger on the arrow closes one page, not two', async ({ page }) => {
  const settings = page.getByRole('banner').filter({ hasText: 'Settings' });
  await page.getByRole('button', { name: 'Settings' }).click();
  await settings.getByRole('button', { name: 'Go Back' }).dblclick();
  await expect(settings).toBeHidden();
  await page.getByRole('button', { name: 'Help Center' }).click();
  await expect(page.getByText('VERSION 1.0.0')).toBeVisible();
});

test('help is found outside the app', async ({ page }) => {
  await page.getByRole('button', { name: 'Help Center' }).click();
  await expect(page.getByText('VERSION 1.0.0')).toBeVisible();
  const opening = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Contact Us' }).click();
  await expect(await opening).toHaveURL(/\/support\/tickets\/new$/);
});
