import { expect, type Page } from '@playwright/test';
import { BackendControl } from './backendControl';
import { getButton } from './getButton';
import { getOpenView } from './getOpenView';
import { maya } from './test';

export interface Account {
  readonly email: string;
  readonly password: string;
}

/** Signs in with a password. Starts on the welcome page. */
export async function signIn(page: Page, { email, password }: Account): Promise<void> {
  await page.getByRole('button', { name: 'Sign In' }).click();
  await page.getByLabel('Email').fill(email);
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByLabel('Password').fill(password);
  await page.getByRole('button', { name: 'Login' }).click();
}

/** Signs out. Starts on the main page. */
export async function signOut(page: Page): Promise<void> {
  await getButton(page, 'Profile').click();
  // A toast stays open while the mouse is over it.
  await page.mouse.move(0, 0);
  // The button moves when the access rights load and add rows above it. Use the keyboard.
  const confirmButton = getButton(getOpenView(page, 'Are you sure?'), 'Logout');
  await expect(async () => {
    // The dialog may close together with another one, and must then be opened again.
    if (!(await confirmButton.isVisible())) await getButton(page, 'Logout').press('Enter');
    await confirmButton.click({ timeout: 5000 });
  }).toPass();
}

/** Opens the app with a session, as after an earlier sign-in. */
export async function openSignedIn(
  page: Page,
  { email }: Pick<Account, 'email'> = maya,
  path = '/',
): Promise<void> {
  const session = await new BackendControl(page.request).startSession(email);
  const input = await page.addInitScript((cookie) => {
    localStorage.setItem('preference.isLoggedIn', 'true');
    localStorage.setItem('preference.app_cookie', JSON.stringify([cookie]));
  }, `a_t=${session}`);
  await page.goto(path);
  await input.dispose();
}

export async function openFeed(page: Page, account: Account = maya): Promise<void> {
  await openSignedIn(page, account);
  await expect(page.getByRole('article').first()).toBeVisible();
}
