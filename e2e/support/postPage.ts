import { expect, type Locator, type Page } from '@playwright/test';

/** Leads to the first post of the feed that has comments. Celebrations, with which a day begins, have none. */
export const firstCommentButton = (page: Page): Locator =>
  page
    .getByRole('article')
    .getByRole('button', { name: /Comment/ })
    .first();

export async function openFirstPost(page: Page): Promise<void> {
  const title = page.getByRole('heading', { name: 'View Comments' });
  // While the feed fills, a press can fall between two drawings of the post.
  await expect(async () => {
    if (!(await title.isVisible())) await firstCommentButton(page).click({ timeout: 10_000 });
    await expect(title).toBeVisible({ timeout: 10_000 });
  }).toPass();
  await waitForPostPage(page);
}

/** Waits for a post's own page. While the feed slides away below it, each thing stands there twice. */
export async function waitForPostPage(page: Page): Promise<void> {
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Appreciate', exact: true })).toBeHidden();
}
