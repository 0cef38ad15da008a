import { expect, type Page } from '@playwright/test';
import { getButton } from './getButton';

export const postTextField = (page: Page) => page.getByLabel('What do you want to talk about?');

/** Opens the form for a new post from the home page. */
export async function openComposer(page: Page): Promise<void> {
  await getButton(page, 'Appreciate').click();
  await getButton(page, 'Create post').click();
}

export async function pressPublish(page: Page): Promise<void> {
  await getButton(page, 'Publish').click();
  await expect(page.getByRole('heading', { name: 'Create Post' })).toBeHidden();
}

/** Publishes a post from the home page, to the group that it shows. */
export async function publishPost(page: Page, text: string): Promise<void> {
  await openComposer(page);
  await postTextField(page).fill(text);
  await pressPublish(page);
}
