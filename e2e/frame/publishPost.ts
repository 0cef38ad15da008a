import { expect, type Page } from '@playwright/test';
import { button } from './button';

/** Publishes a post from the home page, to the group that shows there. */
export async function publishPost(page: Page, words: string): Promise<void> {
  await button(page, 'Appreciate').click();
  await button(page, 'Create post').click();
  await page.getByLabel('What do you want to talk about?').fill(words);
  await button(page, 'Publish').click();
  await expect(page.getByRole('heading', { name: 'Create Post' })).toBeHidden();
}
