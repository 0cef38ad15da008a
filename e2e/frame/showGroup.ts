import { expect, type Page } from '@playwright/test';
import { button } from './button';
import { opened } from './opened';

/** From the app bar's title to a group, or back to "Home". */
export async function showGroup(page: Page, from: string, name: string): Promise<void> {
  const bar = page.getByRole('banner');
  await button(bar, from).click();
  // What is new there may stand behind its name.
  await button(opened(page, 'Switch Groups'), new RegExp(`^${name}`)).click();
  await expect(button(bar, name)).toBeVisible();
}
