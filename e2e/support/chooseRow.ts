import { expect, type Page } from '@playwright/test';
import { getButton } from './getButton';

/** Chooses one row of the list that a field opens. Gives what it says. */
export async function chooseRow(
  page: Page,
  fieldName: string,
  row: string | RegExp,
): Promise<string> {
  await page.getByRole('button', { name: fieldName }).click();
  const selectedRow = page.locator('label', { has: page.getByRole('radio'), hasText: row }).first();
  // The sheet grows as its rows come: one may move from under the press.
  await expect(async () => {
    await selectedRow.click({ timeout: 2000 });
    await expect(selectedRow.getByRole('radio')).toBeChecked({ timeout: 1000 });
  }).toPass();
  const text = await selectedRow.innerText();
  await getButton(page, 'OK').click();
  return text;
}
