import { expect, type Page } from '@playwright/test';

/** Waits for a post's own page. While the feed slides away below it, each thing stands there twice. */
export async function arriveAtPost(page: Page): Promise<void> {
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Appreciate', exact: true })).toBeHidden();
}
