/*
 * Tests the account statement with purchases, with failed loading, and for an account without
 * entries. Each test opens it through `openStatement`, as `maya` unless another email is given. In
 * the purchase test, both expected balances derive from the one read at the start, so its steps
 * depend on their order.
 */
import type { Page } from '@playwright/test';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { openSignedIn } from './support/signIn';
import { expect, maya, test } from './support/test';
import { getWebsitePage, leaveWebsitePage, openStore } from './support/websitePage';
import { whileAppIsHidden } from './support/whileAppIsHidden';

const history = 'pointshistory.query.fetch_points_history';

async function openStatement(page: Page, email = maya.email): Promise<void> {
  await openSignedIn(page, { email }, '/home/accountStatement');
}

test('the statement shows purchases at once, with matching balances', async ({ page }) => {
  await openStatement(page);
  const closingBalance = page
    .locator('section', { hasText: 'CLOSING BALANCE' })
    .locator('b')
    .first();
  const latestDay = page.getByRole('button', { name: /^Balance: / }).first();
  // Removes the thousands separator, because `Number('12,500')` would be NaN.
  const readBalance = async () => Number((await closingBalance.innerText()).replace(',', ''));
  // Waits for a digit, because `innerText` doesn't wait for one, and an empty text would be read
  // as 0.
  await expect(closingBalance).toHaveText(/\d/);
  const previousBalance = await readBalance();

  await getButton(getOpenView(page, 'Account Statement'), 'Visit store').click();
  const store = await getWebsitePage(page);
  await openStore(store);
  await expect(store.getByText('Order Id')).toBeVisible();
  await leaveWebsitePage(page);

  // With 12,500 points at the start, this waits for 12,000, and the poll after the second purchase
  // for 11,500.
  await expect.poll(readBalance).toBe(previousBalance - 500);
  // Reads the closing balance once and retries only the day's text, so call it after a poll has
  // seen the new balance.
  const isNewest = async () =>
    expect(latestDay).toHaveText(`Balance: ${await closingBalance.innerText()} points`);
  await isNewest();
  await expect(page.getByText(/^Order .*: Corner Bookshop$/).first()).toBeVisible();
  await expect(page.getByRole('img', { name: '−' }).first()).toBeVisible();
  await expect(page.getByText('500', { exact: true }).first()).toBeVisible();
  // Simulates a purchase on another device while this one is idle.
  await whileAppIsHidden(page, async () => {
    // Pages of one context share cookies and local storage, so this one opens the statement
    // without signing in again.
    const otherPage = await page.context().newPage();
    await otherPage.goto('/home/accountStatement');
    await expect(otherPage.getByText('CLOSING BALANCE')).toBeVisible();
    await getButton(getOpenView(otherPage, 'Account Statement'), 'Visit store').click();
    const store = await getWebsitePage(otherPage);
    await openStore(store);
    await expect(store.getByText('Order Id')).toBeVisible();
    await otherPage.close();
  });
  await expect.poll(readBalance).toBe(previousBalance - 1000);
  await isNewest();
  // Keeps the text with its separator for the comparison, and reads it before the statement
  // closes.
  const balance = await closingBalance.innerText();
  await page
    .getByText(/^Work anniversary/)
    .first()
    .scrollIntoViewIfNeeded();
  await page.goBack();
  await expect(page.getByRole('paragraph').filter({ hasText: 'to redeem' })).toContainText(balance);
});

test("the statement shows why it can't be loaded", async ({ page, backend }) => {
  await backend.injectFaults({ [history]: { lose: 'request' } });
  await openStatement(page);
  await expect(page.getByText('uncharted digital waters')).toBeVisible({ timeout: 30_000 });
  // Changes the fault before the retry, whose request would otherwise be lost too.
  await backend.injectFaults({ [history]: { refuse: { status: 403 } } });
  await getButton(page, 'Retry').click();
  await expect(page.getByText("You don't have a access to this page.")).toBeVisible();
});

test('the statement of a new colleague says that it is empty', async ({ page }) => {
  await openStatement(page, 'noor.haddad@fernhill.example');
  await expect(page.getByText('Your statement is empty.')).toBeVisible();
});
