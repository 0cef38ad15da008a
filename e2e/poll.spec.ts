/*
 * Votes on a poll far down in the feed. Both tests find it by scrolling, because the feed must
 * load more posts before the poll exists. One votes on the page of the post and checks the feed
 * afterwards, the other votes in the feed and scrolls on.
 */
import type { Page } from '@playwright/test';
import { waitForPostPage } from './support/postPage';
import { openSignedIn } from './support/signIn';
import { expect, test } from './support/test';

const getPoll = (page: Page) =>
  page.getByRole('article').filter({ hasText: 'Where shall the summer party be?' });

/** Signs in and scrolls down the feed to the poll. */
async function findPoll(page: Page): Promise<void> {
  await openSignedIn(page);
  await page.getByRole('tab', { name: 'All Updates' }).click();
  // The wheel scrolls whatever is below the pointer, so it must be over the feed.
  await page.mouse.move(200, 600);
  // Each attempt scrolls 500 pixels and looks for 100 ms. The interval of 0 avoids pauses in
  // between.
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(getPoll(page).getByRole('radiogroup')).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [0] });
}

test('the feed shows a clap and a vote that were made on the page of a poll', async ({ page }) => {
  const poll = getPoll(page);
  const likeButton = poll.getByRole('button', { name: /^Like/ }).first();
  const votes = (count: number) => poll.getByText(`${count} votes`, { exact: true }).first();
  await findPoll(page);

  // The post may already be clapped, so the test expects the opposite of the first state.
  const isClapped = await likeButton.getAttribute('aria-pressed');
  // Use the keyboard, because loading pictures above the poll move it.
  await likeButton.press('Enter');
  await expect(likeButton).not.toHaveAttribute('aria-pressed', String(isClapped));
  await expect(votes(96)).toBeVisible();

  await poll.getByRole('button', { name: /Comment/ }).click();
  await waitForPostPage(page);
  await poll.getByText('By the lake').click();
  await poll.getByRole('button', { name: 'Vote', exact: true }).click();
  await expect(votes(97)).toBeVisible();

  await page.goBack();
  // Until the page has closed, its copy of the poll could satisfy the checks below.
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeHidden();
  await expect(votes(97)).toBeVisible();
  await expect(poll.getByText(/^By the lake \(\d+ Votes\)$/)).toBeVisible();
  await expect(likeButton).not.toHaveAttribute('aria-pressed', String(isClapped));
});

test("scrolling on after a vote doesn't jump back to the poll", async ({ page }) => {
  const poll = getPoll(page);
  await findPoll(page);
  await poll.getByText('By the lake').click();
  await poll.getByRole('button', { name: 'Vote', exact: true }).press('Enter');
  await expect(poll.getByText('97 votes', { exact: true }).first()).toBeVisible();
  // The pauses add up to 1.5 seconds, which gives a late update the time to move the feed.
  for (const _ of Array(6)) {
    await page.keyboard.press('PageDown');
    await page.waitForTimeout(250);
  }
  await expect(poll).not.toBeInViewport();
});
