import { expect, maya, test } from './frame/journey';
import { signIn } from './frame/signIn';

test('a clap for a poll and a vote on its own page both count in the feed', async ({ page }) => {
  const poll = page.getByRole('article').filter({ hasText: 'Where shall the summer party be?' });
  const heart = poll.getByRole('button', { name: /^Like/ }).first();
  const votes = (count: number) => poll.getByText(`${count} votes`, { exact: true }).first();
  await page.goto('/');
  await signIn(page, maya);
  await page.getByRole('tab', { name: 'All Updates' }).click();
  await page.mouse.move(200, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(poll.getByRole('radiogroup')).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [0] });

  const isClapped = await heart.getAttribute('aria-pressed');
  await heart.click();
  await expect(heart).not.toHaveAttribute('aria-pressed', String(isClapped));
  await expect(votes(96)).toBeVisible();

  await poll.getByRole('button', { name: /Comment/ }).click();
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeVisible();
  await poll.getByText('By the lake').click();
  await poll.getByRole('button', { name: 'vote', exact: true }).click();
  await expect(votes(97)).toBeVisible();

  await page.goBack();
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeHidden();
  await expect(votes(97)).toBeVisible();
  await expect(poll.getByText(/^By the lake \(\d+ Votes\)$/)).toBeVisible();
  await expect(heart).not.toHaveAttribute('aria-pressed', String(isClapped));
});
