/*
 * These tests check what the app does as it starts: at an unusual URL, offline, with an old
 * version, without suitable fonts and in another language. Most of them first set up a condition,
 * through the network, the remote configuration or the browser, and then load the page, because
 * the app evaluates it during the start. Where the condition ends later, they check that the app
 * recovers.
 */
import type { Request } from '@playwright/test';
import { openSignedIn } from './support/signIn';
import { expect, maya, test } from './support/test';

test('the app starts at any URL', async ({ page }) => {
  await page.goto('/home/dashboard');
  await expect(page).toHaveTitle('Tavrin');
  await expect(page.getByRole('button', { name: 'Sign In' })).toBeVisible();
});

test('an offline start shows an error and continues when the connection returns', async ({
  page,
  context,
}) => {
  // Phones have the files of the app installed. Only the backend is unreachable.
  await context.route(
    ({ pathname }) => !pathname.startsWith('/chef/'),
    async (route) => route.fulfill({ response: await route.fetch() }),
  );
  // Being offline stops the requests of the page itself. The route above fetches the app's files
  // from outside the browser, so they still load, while paths under /chef/ fail.
  await context.setOffline(true);
  await page.goto('/');
  const message = page.getByText('uncharted digital waters');
  await expect(message).toBeVisible();
  // No button is clicked after this, so the app has to notice the connection by itself.
  await context.setOffline(false);
  await expect(page.getByRole('button', { name: 'Sign In' })).toBeVisible();
  await expect(message).toBeHidden();
});

test('an unsupported version can only be updated, and an outdated one can still be used', async ({
  page,
  context,
  backend,
}) => {
  // Each call publishes the same release note with other limits. A min_version of 2 leaves Update
  // as the only choice, while 1 also allows Cancel, so the tested app counts as older than 2 but
  // not older than 1.
  const publishVersions = (versions: object) =>
    backend.setRemoteConfig({ application_version: { new: 'Thank many at once.', ...versions } });
  const prompt = page.getByRole('alertdialog', { name: 'Update' }).last();
  const predicate = (request: Request) => request.url().startsWith('https:');
  // Retry, because the dialog ignores clicks shortly after the previous one.
  const update = () =>
    expect(async () => {
      // The wait for the request and the click start together so that a fast request isn't missed.
      // The short timeouts end a failed attempt early enough to try again.
      const [store] = await Promise.all([
        context.waitForEvent('request', { predicate, timeout: 3000 }),
        prompt.getByRole('button', { name: 'Update' }).click({ timeout: 3000 }),
      ]);
      expect(store.url()).toContain('/store/apps/details?id=com.morvane.teams');
    }).toPass();

  await publishVersions({ min_version: 2, current_version: 3 });
  await page.goto('/');
  await expect(prompt).toContainText('Thank many at once.');
  await expect(prompt.getByRole('button')).toHaveText(['Update']);
  await update();
  // Coming back from the store must not get the user past the dialog, so Update has to work a
  // second time.
  await page.goBack();
  await update();

  await publishVersions({ min_version: 1, current_version: 2 });
  await page.reload();
  const cancelButton = prompt.getByRole('button', { name: 'Cancel' });
  // Retry, because the dialog ignores clicks shortly after it has opened.
  await expect(async () => {
    // An earlier attempt may already have closed the dialog. isVisible answers at once, so the
    // click is skipped then.
    if (await cancelButton.isVisible()) await cancelButton.click({ timeout: 3000 });
    await expect(page.getByRole('button', { name: 'Sign In' })).toBeVisible({ timeout: 3000 });
  }).toPass();
});

test("the app loads its own fonts for scripts that the device can't display", async ({ page }) => {
  // Simulate missing fonts, which show the same symbol for all characters.
  await page.addInitScript(() => {
    CanvasRenderingContext2D.prototype.measureText = () => ({ width: 60 }) as TextMetrics;
  });
  await page.goto('/');
  // The result holds the declared font faces that cover this Thai letter. It stays empty until the
  // app has added its font, hence the polling.
  const thaiFonts = () =>
    page.evaluate(
      async () => (await document.fonts.load('16px "Noto Sans Thai Variable"', 'ก')).length,
    );
  await expect.poll(thaiFonts).toBe(1);
});

test('the app uses the selected language and its writing direction', async ({ page }) => {
  // The row is found by its text in the language currently shown, so each call has to name it in
  // the language chosen before.
  const chooseLanguage = async (row: string, language: string) => {
    await page.getByRole('button', { name: row }).click();
    await page.getByRole('button', { name: language, exact: true }).click();
  };
  const document = page.locator('html');
  await page.goto('/');
  await chooseLanguage('Change Language', 'French (français)');
  await expect(page.getByText('Changer de langue')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Changer de langue')).toBeVisible();
  await expect(document).toHaveAttribute('lang', 'fr');

  await chooseLanguage('Changer de langue', 'Arabic (عربى)');
  await expect(page.getByRole('button', { name: 'تسجيل الدخول' })).toBeVisible();
  await expect(document).toHaveAttribute('dir', 'rtl');

  // The texts change at once, while the sheet is still closing.
  await chooseLanguage('تغيير اللغة', 'English');
  await chooseLanguage('Change Language', 'German(Deutsch)');
  await expect(document).toHaveAttribute('lang', 'de');
  // The settings show the selected language, although that of the account is English.
  await openSignedIn(page, maya, '/home/account');
  await expect(page.getByRole('region', { name: 'Spracheinstellung' })).toContainText('German');
});

test('after a deployment, the app reloads to change its language', async ({ page }) => {
  await page.goto('/');
  const german = /\/assets\/de-/;
  // A deployment replaces the files of the app, so a page that is still open asks for a language
  // file that no longer exists.
  await page.route(german, (route) => route.fulfill({ status: 404 }));
  await page.getByRole('button', { name: 'Change Language' }).click();
  await page.getByRole('button', { name: 'German(Deutsch)', exact: true }).click();
  const retryButton = page.getByRole('button', { name: 'Try Again' });
  await expect(retryButton).toBeVisible();
  await page.unroute(german);
  // The wait is set up before the click, because the reload could otherwise finish unnoticed.
  const pageReloaded = page.waitForEvent('load');
  await retryButton.click();
  await pageReloaded;
  // The language isn't chosen again, so the selection has to survive the reload.
  await expect(page.locator('html')).toHaveAttribute('lang', 'de');
});
