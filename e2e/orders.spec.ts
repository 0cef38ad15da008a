import type { BrowserContext, Page } from '@playwright/test';
import { readStoredData } from './support/readStoredData';
import { openSignedIn } from './support/signIn';
import { expect, maya, test } from './support/test';
import { getWebsitePage, leaveWebsitePage, openStore } from './support/websitePage';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const card = (page: Page) => page.locator('ion-modal article');

/** Gives the browser a fingerprint reader with the owner's finger on it. */
async function addFingerprintReader(context: BrowserContext, page: Page): Promise<void> {
  const device = await context.newCDPSession(page);
  await device.send('WebAuthn.enable');
  const options = {
    protocol: 'ctap2',
    transport: 'internal',
    hasUserVerification: true,
    isUserVerified: true,
  } as const;
  await device.send('WebAuthn.addVirtualAuthenticator', { options });
}

test('a link leads to an order, the device’s lock to its code, and neither leaves a trace', async ({
  page,
  backend,
  context,
}) => {
  const lines: string[] = [];
  page.on('console', (line) => lines.push(line.text()));
  await addFingerprintReader(context, page);
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const { orderId } = await backend.fetchExampleIds();
  await openSignedIn(page, maya, `/home/redemption/order-history?order_id=${orderId}`);

  await expect(card(page)).toContainText(orderId);
  await button(page, 'VIEW GIFT CARD').click();
  const code = await page.getByText(/^[\dA-F]{4}-[\dA-F]{4}-[\dA-F]{4}$/).innerText();
  const pin = await page.getByText(/^\d{4}$/).innerText();
  await button(page, /^Activation Pin/).click();
  await expect(page.getByText('Pin Copied')).toBeVisible();
  await button(page, /^Gift Card Code/).click();
  await expect(page.getByText('Code Copied')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(code);
  await button(page, 'RESEND EMAIL').click();
  await expect(page.getByText(`on their way to ${maya.email}`)).toBeVisible();

  await button(page, 'Back to order Details').click();
  await expect(page.getByText(code)).toBeHidden();
  const traces = `${lines.join('\n')}\n${await readStoredData(page)}`;
  expect(traces).toContain(orderId);
  expect(traces).not.toContain(code);
  expect(traces).not.toMatch(new RegExp(`\\b${pin}\\b`));
});

test('an order is found, and a gift card that is a page opens each time it is asked for', async ({
  page,
  context,
}) => {
  // Its address is as good as its code.
  page.on('console', (line) => expect(line.text()).not.toMatch(/gift-card\/\w/));
  await addFingerprintReader(context, page);
  await openSignedIn(page, maya, '/home/orderHistory');
  const bar = page.getByRole('banner').filter({ hasText: 'Order History' });
  await bar.getByRole('button', { name: 'Search' }).click();
  await expect(page.getByPlaceholder('Search Order')).toBeFocused();
  await page.keyboard.type('museum');
  // Below this page, those of the history say "Id".
  await button(page, /Order ID:.*Museum of the North/).click();
  for (const index of [0, 1]) {
    await button(page, 'VIEW GIFT CARD').nth(index).click();
    const shop = page.frameLocator('iframe');
    await expect(shop.getByText('Show this page at the entrance')).toBeVisible();
    await leaveWebsitePage(page);
    await expect(page.locator('iframe')).toBeHidden();
  }
  await button(page, 'Go to voucher page').click();
  const store = await getWebsitePage(page);
  await openStore(store);
  await expect(store.getByText('Order Id')).toBeVisible();
  await leaveWebsitePage(page);
  await page.getByPlaceholder('Search Order').fill('bookshop');
  await expect(button(page, /Order ID:.*Corner Bookshop/).first()).toBeVisible();
});

test('a gift card whose shop lets no other website show it opens in a tab of its own', async ({
  page,
  context,
}) => {
  await addFingerprintReader(context, page);
  await openSignedIn(page);
  await button(page, 'Visit store').click();
  const store = await getWebsitePage(page);
  await openStore(store, 'Museum year pass');
  await expect(store.getByText('Order Id')).toBeVisible();
  await page.goto('/home/orderHistory');
  await button(page, /Museum year pass/).click();
  await button(page, 'VIEW GIFT CARD').click();
  const opening = page.waitForEvent('popup');
  await button(page, 'Open in new tab').click();
  await expect((await opening).getByText('Show this page at the entrance')).toBeVisible();
});

const leaveActions = {
  async leaves(page: Page) {
    await page.goBack();
    await expect(button(page, 'Profile')).toBeVisible();
  },
  async 'has opened an order'(page: Page) {
    await button(page, /^.*Order Id:/)
      .first()
      .click();
    await page.clock.runFor(1000);
    await expect(card(page)).toBeVisible();
    await page.goBack();
    await page.clock.runFor(1000);
  },
};

for (const [what, act] of Object.entries(leaveActions)) {
  test(`the card of a linked order doesn’t open over a user who ${what} meanwhile`, async ({
    page,
    backend,
  }) => {
    const { orderId } = await backend.fetchExampleIds();
    const details = page.waitForResponse(/order_details/);
    await page.clock.install();
    await openSignedIn(page, maya, `/home/redemption/order-history?order_id=${orderId}`);
    await details;
    await act(page);
    await page.clock.runFor(6000);
    await expect(page.locator('ion-modal')).toHaveCount(0);
  });
}

test('the store asks before it takes points, takes them once though its answer got lost, and leads to the voucher', async ({
  page,
}) => {
  await openSignedIn(page, maya, '/');
  const remainingPoints = page.getByText(/^\d.* to redeem$/);
  const previous = Number.parseInt((await remainingPoints.innerText()).replace(',', ''), 10);
  await button(page, 'Redeem').click();
  const store = await getWebsitePage(page);
  const buttons = store.getByRole('button', { name: 'Redeem' });
  const dialog = store.getByRole('dialog');
  // The second tap isn't the answer.
  await buttons.first().dblclick();
  await expect(dialog).toContainText('500 points');

  await page.route(/redemption/, async (route) => {
    await route.fetch({ maxRedirects: 0 });
    await route.abort('connectionreset');
  });
  await dialog.getByRole('button', { name: 'Redeem' }).click();
  await expect(dialog.getByRole('alert')).toContainText('The connection was lost');
  await page.unroute(/redemption/);
  // Another one has a form of its own, and is no second attempt at this one.
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  await buttons.nth(1).click();
  await expect(dialog).toContainText('Cinema for two');
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  await buttons.first().click();
  await dialog.getByRole('button', { name: 'Redeem' }).click();
  await expect(store.getByText(`${(previous - 500).toLocaleString('en')} points`)).toBeVisible();

  const order = await store.getByText(/^FH-\d+$/).innerText();
  await store.getByRole('link', { name: 'Go to voucher page' }).click();
  await expect(page.getByRole('button', { name: order })).toContainText('Corner Bookshop');
});
