import { expect, type Page } from '@playwright/test';
import { getButton } from './getButton';
import { getOpenView } from './getOpenView';

/** From the app bar's title to a group, or back to "Home". */
export async function selectHomeGroup(page: Page, from: string, name: string): Promise<void> {
  const bar = page.getByRole('banner');
  await getButton(bar, from).click();
  // What is new there may stand behind its name.
  await getButton(getOpenView(page, 'Switch Groups'), new RegExp(`^${name}`)).click();
  await expect(getButton(bar, name)).toBeVisible();
}
