import { expect, type Locator, type Page } from '@playwright/test';

/** The comment button of the first post that allows comments. Celebrations don't have one. */
export const firstCommentButton = (page: Page): Locator =>
  page
    .getByRole('article')
    .getByRole('button', { name: /Comment/ })
    .first();

export async function openFirstPost(page: Page): Promise<void> {
  const title = page.getByRole('heading', { name: 'View Comments' });
  // A click can fail while the feed loads, because the post is rendered again.
  await expect(async () => {
    if (!(await title.isVisible())) await firstCommentButton(page).click({ timeout: 10_000 });
    await expect(title).toBeVisible({ timeout: 10_000 });
  }).toPass();
  await waitForPostPage(page);
}

/** Waits until the page of a post is open and the feed is hidden, because both contain the post. */
export async function waitForPostPage(page: Page): Promise<void> {
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Appreciate', exact: true })).toBeHidden();
}
