import { expect, type Page } from '@playwright/test';
import { button } from './button';
import { CompanyControl } from './company';
import { maya } from './journey';
import { opened } from './opened';

export interface Account {
  readonly email: string;
  readonly password: string;
}

/** From the welcome page to the main page, the way a person with a password does it. */
export async function signIn(page: Page, { email, password }: Account): Promise<void> {
  await page.getByRole('button', { name: 'Sign In' }).click();
  await page.getByLabel('Email').fill(email);
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByLabel('Password').fill(password);
  await page.getByRole('button', { name: 'Login' }).click();
}

/** From the main page. */
export async function signOut(page: Page): Promise<void> {
  await button(page, 'Profile').click();
  // A short message stays for as long as the mouse rests on it.
  await page.mouse.move(0, 0);
  // The rows above it follow what the user may do: one that comes late would move it from under a finger.
  const leave = button(opened(page, 'Are you sure?'), 'Logout');
  await expect(async () => {
    // Put away together with a question that came up at the same moment, it has to be asked for again.
    if (!(await leave.isVisible())) await button(page, 'Logout').press('Enter');
    await leave.click({ timeout: 5000 });
  }).toPass();
}

/** Opens the app with a session, as after an earlier sign-in. */
export async function openSignedIn(
  page: Page,
  { email }: Pick<Account, 'email'> = maya,
  address = '/',
): Promise<void> {
  const session = await new CompanyControl(page.request).startSession(email);
  const given = await page.addInitScript((cookie) => {
    localStorage.setItem('preference.isLoggedIn', 'true');
    localStorage.setItem('preference.app_cookie', JSON.stringify([cookie]));
  }, `a_t=${session}`);
  await page.goto(address);
  await given.dispose();
}

export async function openFeed(page: Page, account: Account = maya): Promise<void> {
  await openSignedIn(page, account);
  await expect(page.getByRole('article').first()).toBeVisible();
}
