import { expect, type Page } from '@playwright/test';
import { maya } from './journey';

interface Account {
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

export async function openFeed(page: Page, account: Account = maya): Promise<void> {
  await page.goto('/');
  await signIn(page, account);
  await expect(page.getByRole('article').first()).toBeVisible();
}
