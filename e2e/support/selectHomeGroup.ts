import { expect, type Page } from '@playwright/test';
import { getButton } from './getButton';
import { getOpenView } from './getOpenView';

/** Selects a group, or "Home", in the title bar of the home page. */
export async function selectHomeGroup(page: Page, from: string, name: string): Promise<void> {
  const bar = page.getByRole('banner');
  await getButton(bar, from).click();
  // The name may be followed by the number of new posts.
  await getButton(getOpenView(page, 'Switch Groups'), new RegExp(`^${name}`)).click();
  await expect(getButton(bar, name)).toBeVisible();
}
