import { expect, type Page } from '@playwright/test';
import { getButton } from './getButton';

/** Selects a row in the sheet that a field opens, and returns its text. */
export async function chooseRow(
  page: Page,
  fieldName: string,
  row: string | RegExp,
): Promise<string> {
  await page.getByRole('button', { name: fieldName }).click();
  const selectedRow = page.locator('label', { has: page.getByRole('radio'), hasText: row }).first();
  // The sheet grows while its rows load, so a click may miss the row.
  await expect(async () => {
    await selectedRow.click({ timeout: 2000 });
    await expect(selectedRow.getByRole('radio')).toBeChecked({ timeout: 1000 });
  }).toPass();
  const text = await selectedRow.innerText();
  await getButton(page, 'OK').click();
  return text;
}
