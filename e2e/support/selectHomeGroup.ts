import { expect, type Page } from '@playwright/test';
import { getButton } from './getButton';
import { getOpenView } from './getOpenView';

/** Selects a group, or "Home", in the title bar of the home page. */
export async function selectHomeGroup(
  page: Page,
  previousGroup: string,
  name: string,
): Promise<void> {
  const appBar = page.getByRole('banner');
  await getButton(appBar, previousGroup).click();
  // The name may be followed by the number of new posts.
  await getButton(getOpenView(page, 'Switch Groups'), new RegExp(`^${name}`)).click();
  await expect(getButton(appBar, name)).toBeVisible();
}
