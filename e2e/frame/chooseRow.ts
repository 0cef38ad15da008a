import { expect, type Page } from '@playwright/test';
import { button } from './button';

/** Chooses one row of the list that a field opens. Gives what it says. */
export async function chooseRow(page: Page, what: string, row: string | RegExp): Promise<string> {
  await page.getByRole('button', { name: what }).click();
  const chosen = page.locator('label', { has: page.getByRole('radio'), hasText: row }).first();
  // The sheet grows as its rows come: one may move from under the press.
  await expect(async () => {
    await chosen.click({ timeout: 2000 });
    await expect(chosen.getByRole('radio')).toBeChecked({ timeout: 1000 });
  }).toPass();
  const text = await chosen.innerText();
  await button(page, 'OK').click();
  return text;
}
