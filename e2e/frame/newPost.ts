import { expect, type Page } from '@playwright/test';
import { button } from './button';

/** The field for the words of a new post. */
export const words = (page: Page) => page.getByLabel('What do you want to talk about?');

/** Opens the form for a new post from the home page. */
export async function startPost(page: Page): Promise<void> {
  await button(page, 'Appreciate').click();
  await button(page, 'Create post').click();
}

export async function publish(page: Page): Promise<void> {
  await button(page, 'Publish').click();
  await expect(page.getByRole('heading', { name: 'Create Post' })).toBeHidden();
}

/** Publishes a post from the home page, to the group that shows there. */
export async function publishPost(page: Page, text: string): Promise<void> {
  await startPost(page);
  await words(page).fill(text);
  await publish(page);
}
