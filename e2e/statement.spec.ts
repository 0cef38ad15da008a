import type { Page } from '@playwright/test';
import { whileAway } from './frame/away';
import { button } from './frame/button';
import { expect, maya, test } from './frame/journey';
import { opened } from './frame/opened';
import { openSignedIn } from './frame/signIn';
import { leaveWebsitePage, redeem, websitePage } from './frame/websitePage';

const history = 'pointshistory.query.fetch_points_history';

async function enter(page: Page, email = maya.email): Promise<void> {
  await openSignedIn(page, { email }, '/home/accountStatement');
}

test('what is spent in the store stands in the statement at once, and the balances agree', async ({
  page,
}) => {
  await enter(page);
  const closing = page.locator('section', { hasText: 'CLOSING BALANCE' }).locator('b').first();
  const newest = page.getByRole('button', { name: /^Balance: / }).first();
  const left = async () => Number((await closing.innerText()).replace(',', ''));
  await expect(closing).toHaveText(/\d/);
  const before = await left();

  await button(opened(page, 'Account Statement'), 'Visit store').click();
  const store = await websitePage(page);
  await redeem(store);
  await expect(store.getByText('Order Id')).toBeVisible();
  await leaveWebsitePage(page);

  await expect.poll(left).toBe(before - 500);
  const isNewest = async () =>
    expect(newest).toHaveText(`Balance: ${await closing.innerText()} Point(s)`);
  await isNewest();
  await expect(page.getByText(/^Order .*: Corner Bookshop$/).first()).toBeVisible();
  await expect(page.getByRole('img', { name: '−' }).first()).toBeVisible();
  // On another device, while this one rests.
  await whileAway(page, async () => {
    const other = await page.context().newPage();
    await other.goto('/home/accountStatement');
    await expect(other.getByText('CLOSING BALANCE')).toBeVisible();
    await button(opened(other, 'Account Statement'), 'Visit store').click();
    const store = await websitePage(other);
    await redeem(store);
    await expect(store.getByText('Order Id')).toBeVisible();
    await other.close();
  });
  await expect.poll(left).toBe(before - 1000);
  await isNewest();
  const balance = await closing.innerText();
  await page
    .getByText(/^Work anniversary/)
    .first()
    .scrollIntoViewIfNeeded();
  await page.goBack();
  await expect(page.getByRole('paragraph').filter({ hasText: 'to redeem' })).toContainText(balance);
});

test('a statement that can’t be shown says why', async ({ page, company }) => {
  await company.trouble({ [history]: { lose: 'request' } });
  await enter(page);
  await expect(page.getByText('uncharted digital waters')).toBeVisible({ timeout: 30_000 });
  await company.trouble({ [history]: { refuse: { status: 403 } } });
  await button(page, 'Retry').click();
  await expect(page.getByText("You don't have a access to this page.")).toBeVisible();
});

test('a new colleague reads that there is nothing yet', async ({ page }) => {
  await enter(page, 'noor.haddad@fernhill.example');
  await expect(page.getByText('Your statement is empty.')).toBeVisible();
});
