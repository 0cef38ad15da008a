/*
 * Follows orders from the purchase in the store to the order history and the gift card. The store
 * is a web page embedded in the app, so the tests hold two objects: the page for the app and the
 * store for what is inside the frame. Tests that view a gift card add a virtual fingerprint reader
 * before signing in. Others compare the points before and after an order, or use a fake clock to
 * move past the app's timers.
 */
import type { BrowserContext, Page } from '@playwright/test';
import { readStoredData } from './support/readStoredData';
import { openSignedIn } from './support/signIn';
import { expect, maya, test } from './support/test';
import { getWebsitePage, leaveWebsitePage, openStore } from './support/websitePage';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const card = (page: Page) => page.locator('ion-modal article');

/** Simulates a fingerprint reader that always recognizes the user. */
async function addFingerprintReader(context: BrowserContext, page: Page): Promise<void> {
  // The virtual reader is controlled through the Chrome DevTools Protocol, so this works only in
  // Chromium. WebAuthn has to be enabled in the session before a device can be added.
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

test('a linked order shows its gift card code only after a fingerprint check, and never stores or logs it', async ({
  page,
  backend,
  context,
}) => {
  const lines: string[] = [];
  // Listens from before the sign-in, so that the lines logged during the opening are collected
  // too.
  page.on('console', (line) => lines.push(line.text()));
  await addFingerprintReader(context, page);
  // Without the permission to read, the check of the clipboard below would be rejected.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const { orderId } = await backend.fetchExampleIds();
  await openSignedIn(page, maya, `/home/redemption/order-history?order_id=${orderId}`);

  await expect(card(page)).toContainText(orderId);
  await button(page, 'VIEW GIFT CARD').click();
  // Matches three groups of four hexadecimal digits in capitals, such as 1A2B-3C4D-5E6F.
  const code = await page.getByText(/^[\dA-F]{4}-[\dA-F]{4}-[\dA-F]{4}$/).innerText();
  const pin = await page.getByText(/^\d{4}$/).innerText();
  await button(page, /^Activation Pin/).click();
  await expect(page.getByText('Pin Copied')).toBeVisible();
  // Copied after the pin, so the clipboard must end up with the code and no longer hold the pin.
  await button(page, /^Gift Card Code/).click();
  await expect(page.getByText('Code Copied')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(code);
  await button(page, 'RESEND EMAIL').click();
  await expect(page.getByText(`on their way to ${maya.email}`)).toBeVisible();

  await button(page, 'Back to order Details').click();
  await expect(page.getByText(code)).toBeHidden();
  const storedAndLogged = `${lines.join('\n')}\n${await readStoredData(page)}`;
  // Acts as a control: finding the order's id proves that the collected text really contains data
  // of this order. Without it, the two checks below would also pass if nothing had been collected.
  expect(storedAndLogged).toContain(orderId);
  expect(storedAndLogged).not.toContain(code);
  // The word boundaries keep a longer number from matching: the pin 1234 isn't found in 51234.
  expect(storedAndLogged).not.toMatch(new RegExp(`\\b${pin}\\b`));
});

test('the order search works, and a gift card that is a web page can be opened repeatedly', async ({
  page,
  context,
}) => {
  // The URL of a gift card is as secret as its code.
  page.on('console', (line) => expect(line.text()).not.toMatch(/gift-card\/\w/));
  await addFingerprintReader(context, page);
  await openSignedIn(page, maya, '/home/orderHistory');
  const appBar = page.getByRole('banner').filter({ hasText: 'Order History' });
  await appBar.getByRole('button', { name: 'Search' }).click();
  await expect(page.getByPlaceholder('Search Order')).toBeFocused();
  await page.keyboard.type('museum');
  // The order history below this page says "Id" instead of "ID".
  await button(page, /Order ID:.*Museum of the North/).click();
  // The second round shows that a gift card still opens after another one has been closed.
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

test('a gift card opens in a new tab if its shop forbids embedding', async ({ page, context }) => {
  await addFingerprintReader(context, page);
  await openSignedIn(page);
  await button(page, 'Visit store').click();
  const store = await getWebsitePage(page);
  await openStore(store, 'Museum year pass');
  await expect(store.getByText('Order Id')).toBeVisible();
  await page.goto('/home/orderHistory');
  await button(page, /Museum year pass/).click();
  await button(page, 'VIEW GIFT CARD').click();
  // Waiting must begin before the click, because the tab may open before the next line runs.
  const popup = page.waitForEvent('popup');
  await button(page, 'Open in new tab').click();
  await expect((await popup).getByText('Show this page at the entrance')).toBeVisible();
});

/**
 * Each key completes the title of a test below, and its function is what the user does between the
 * arrival of the order and the moment it could open by itself.
 */
const leaveActions = {
  async 'leaves the page'(page: Page) {
    await page.goBack();
    await expect(button(page, 'Profile')).toBeVisible();
  },
  async 'opens another order'(page: Page) {
    await button(page, /^.*Order Id:/)
      .first()
      .click();
    await page.clock.runFor(1000);
    await expect(card(page)).toBeVisible();
    // Closes the order that was opened by hand, as the test ends by expecting no dialog at all.
    await page.goBack();
    await page.clock.runFor(1000);
  },
};

for (const [what, act] of Object.entries(leaveActions)) {
  test(`a linked order doesn't open automatically if the user ${what} first`, async ({
    page,
    backend,
  }) => {
    const { orderId } = await backend.fetchExampleIds();
    const details = page.waitForResponse(/order_details/);
    // Installed before the page loads, so that the app's timers are already those of the fake
    // clock and runFor can move them.
    await page.clock.install();
    await openSignedIn(page, maya, `/home/redemption/order-history?order_id=${orderId}`);
    await details;
    await act(page);
    // Lets six seconds pass on the fake clock, so that a timer still waiting to open the order
    // would fire.
    await page.clock.runFor(6000);
    await expect(page.locator('ion-modal')).toHaveCount(0);
  });
}

test('the store takes points only once after a lost response, and only after a confirmation', async ({
  page,
}) => {
  await openSignedIn(page, maya, '/');
  const remainingPoints = page.getByText(/^\d.* to redeem$/);
  // "1,250 to redeem" becomes 1250: the comma is removed, and parseInt stops at the first
  // character that isn't a digit. Only one comma is removed, so the balance has to be below a
  // million.
  const previousPoints = Number.parseInt((await remainingPoints.innerText()).replace(',', ''), 10);
  await button(page, 'Redeem').click();
  const store = await getWebsitePage(page);
  const redeemButtons = store.getByRole('button', { name: 'Redeem' });
  const dialog = store.getByRole('dialog');
  // The second tap must not confirm the dialog.
  await redeemButtons.first().dblclick();
  await expect(dialog).toContainText('500 points');

  // The request does reach the backend, and only its response is lost. The points may thus be gone
  // although the browser sees a failure. A redirect in the response isn't followed.
  await page.route(/redemption/, async (route) => {
    await route.fetch({ maxRedirects: 0 });
    await route.abort('connectionreset');
  });
  await dialog.getByRole('button', { name: 'Redeem' }).click();
  await expect(dialog.getByRole('alert')).toContainText('The connection was lost');
  await page.unroute(/redemption/);
  // Another voucher has its own form, so opening it must not repeat this purchase.
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  await redeemButtons.nth(1).click();
  await expect(dialog).toContainText('Cinema for two');
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  // Repeats the first purchase. With 2,000 points at the start, 1,500 must be left; 1,000 would
  // mean that both attempts were charged.
  await redeemButtons.first().click();
  await dialog.getByRole('button', { name: 'Redeem' }).click();
  await expect(
    store.getByText(`${(previousPoints - 500).toLocaleString('en')} points`),
  ).toBeVisible();

  const order = await store.getByText(/^FH-\d+$/).innerText();
  await store.getByRole('link', { name: 'Go to voucher page' }).click();
  await expect(page.getByRole('button', { name: order })).toContainText('Corner Bookshop');
  // The navigation inside the store must not add a step.
  await expect(page.locator('iframe')).toHaveCount(0);
  // A single step back must lead from the voucher page to the home page.
  await page.goBack();
  await expect(button(page, 'Visit store')).toBeVisible();
});

test('users whose session ends in the store can sign in again', async ({ page, backend }) => {
  await openSignedIn(page);
  await button(page, 'Visit store').click();
  const store = await getWebsitePage(page);
  await expect(store.getByRole('button', { name: 'Redeem' }).first()).toBeVisible();
  // Ended only once the store is showing, so that the order is the first to meet the missing
  // session.
  await backend.endSessions();
  await openStore(store);
  await store.getByRole('alert').getByRole('link', { name: 'Sign in' }).click();
  // Looked for in the page rather than in the store: the link inside the frame has to take the
  // whole app to the sign-in.
  await expect(button(page, 'Sign In')).toBeVisible();
});

test('the balance is up to date after the user left the store during an order', async ({
  page,
}) => {
  await page.clock.install();
  await openSignedIn(page);
  const points = page.getByText(/^\d.* to redeem$/);
  const previousPoints = await points.innerText();
  await button(page, 'Visit store').click();
  const store = await getWebsitePage(page);
  // Holds the order back until the user has left the store and the frame is gone, and only then
  // sends it. The balance therefore changes after the return to the home page. The route is set up
  // at once, before openStore places the order, and handles one request only.
  const orderPlaced = new Promise<void>((resolve) => {
    void page.route(
      /redemption/,
      async (route) => {
        await leaveWebsitePage(page);
        await expect(page.locator('iframe')).toBeHidden();
        await route.fetch();
        resolve();
      },
      { times: 1 },
    );
  });
  await openStore(store);
  await orderPlaced;
  // Moves the clock ten seconds on, so that the app's timers can fire before the balance is
  // compared.
  await page.clock.runFor(10_000);
  await expect(points).not.toHaveText(previousPoints);
});
