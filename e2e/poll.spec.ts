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
  await page.mouse.move(200, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(getPoll(page).getByRole('radiogroup')).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [0] });
}

test('a clap for a poll and a vote on its own page both count in the feed', async ({ page }) => {
  const poll = getPoll(page);
  const heart = poll.getByRole('button', { name: /^Like/ }).first();
  const votes = (count: number) => poll.getByText(`${count} votes`, { exact: true }).first();
  await findPoll(page);

  const isClapped = await heart.getAttribute('aria-pressed');
  // Pictures that arrive above it still move it under a finger.
  await heart.press('Enter');
  await expect(heart).not.toHaveAttribute('aria-pressed', String(isClapped));
  await expect(votes(96)).toBeVisible();

  await poll.getByRole('button', { name: /Comment/ }).click();
  await waitForPostPage(page);
  await poll.getByText('By the lake').click();
  await poll.getByRole('button', { name: 'Vote', exact: true }).click();
  await expect(votes(97)).toBeVisible();

  await page.goBack();
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeHidden();
  await expect(votes(97)).toBeVisible();
  await expect(poll.getByText(/^By the lake \(\d+ Votes\)$/)).toBeVisible();
  await expect(heart).not.toHaveAttribute('aria-pressed', String(isClapped));
});

test('after a vote the focus of the keyboard is not taken back to the poll', async ({ page }) => {
  const poll = getPoll(page);
  await findPoll(page);
  await poll.getByText('By the lake').click();
  await poll.getByRole('button', { name: 'Vote', exact: true }).press('Enter');
  await expect(poll.getByText('97 votes', { exact: true }).first()).toBeVisible();
  for (const _ of Array(6)) {
    await page.keyboard.press('PageDown');
    await page.waitForTimeout(250);
  }
  await expect(poll).not.toBeInViewport();
});
