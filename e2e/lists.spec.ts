import type { Page } from '@playwright/test';
import { button } from './frame/button';
import { expect, maya, test } from './frame/journey';
import { opened } from './frame/opened';
import { openFeed, openSignedIn } from './frame/signIn';

/** Has the answer given at once, and handed over later. */
async function holdAnswers(page: Page, operation: string) {
  const waiting: (() => void)[] = [];
  await page.route(new RegExp(`${operation}$`), async (route) => {
    const response = await route.fetch();
    await new Promise<void>((resolve) => waiting.push(resolve));
    await route.fulfill({ response });
  });
  return {
    waiting,
    handOver: () => {
      for (const resolve of waiting.splice(0)) resolve();
    },
  };
}

/** As a finger does that pulls the page down. */
const pullDown = (page: Page) =>
  page
    .locator('ion-refresher')
    .last()
    .evaluate((refresher) =>
      refresher.dispatchEvent(new CustomEvent('ionRefresh', { detail: { complete() {} } })),
    );

test('a clap made while the feed is refreshed stays', async ({ page }) => {
  await openFeed(page);
  // On some days a celebration stands first, which has no such button.
  const heart = page.getByRole('article').getByRole('button', { name: /^Like/ }).first();
  const before = await heart.getAttribute('aria-pressed');
  const now = before === 'true' ? 'false' : 'true';
  const feeds = await holdAnswers(page, 'fetch_relevant_feeds');
  await pullDown(page);
  await expect.poll(() => feeds.waiting.length).toBeGreaterThan(0);
  await heart.click();
  await expect(heart).toHaveAttribute('aria-pressed', now);
  const name = await heart.getAttribute('aria-label');
  const handedOver = page.waitForResponse(/fetch_relevant_feeds$/);
  feeds.handOver();
  await (await handedOver).finished();
  // The list has to draw it, too.
  await page.waitForTimeout(300);
  await expect(heart).toHaveAttribute('aria-pressed', now);
  await expect(heart).toHaveAttribute('aria-label', name ?? '');
});

test('a budget that was renamed has its new name in the list', async ({ page }) => {
  await openSignedIn(page, maya, '/home/budget');
  await button(page, /^Launch thank-yous/).click();
  await button(page, 'More Options').click();
  await button(page, 'Edit Budget').click();
  await page.getByLabel(/^Budget Name/).fill('Ordering heroes');
  await button(page, 'Save').click();
  await expect(page.getByText('The budget is changed.')).toBeVisible();
  await page.goBack();
  await expect(button(page, /^Ordering heroes/)).toBeVisible();
});

test('a page with a thousand birthdays builds only the people near the screen, and counts all', async ({
  page,
}) => {
  const tags = Array.from({ length: 1000 }, (_, id) => ({ name: `Ann ${id}`, user_id: `${id}` }));
  await page.route(/feed_query_feeds$|fetch_relevant_feeds$/, async (route) => {
    const response = await route.fetch();
    const body = JSON.stringify(await response.json(), (_, value) =>
      value?.post_type ? { ...value, post_type: 'today_birthday', tags } : value,
    );
    await route.fulfill({ response, body });
  });
  await openFeed(page);
  await button(page, 'See all').first().click();
  const people = opened(page, 'Celebrating Birthday(1000)').getByRole('listitem');
  await expect(people.first()).toHaveAttribute('aria-setsize', '1000');
  expect(await people.count()).toBeLessThan(50);
});
