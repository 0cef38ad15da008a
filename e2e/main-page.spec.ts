/*
 * Exercises the main page in a browser: the balances and the feed, the tab bar, the profile menu,
 * and how they cope with refused requests, blocked scripts and a missing network. The tests go
 * through openMainPage, which signs in and waits for the tabs, except the one that refuses the
 * access rights and so signs in directly. Routes, rights and faults that the first load should
 * meet are set before that call; those meant for a later action are set after it. Positions are
 * compared as distances from the top of the window.
 */
import type { Locator, Page } from '@playwright/test';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { goOffline, waitForIonicParts } from './support/goOffline';
import { setAccessRights } from './support/setAccessRights';
import { openSignedIn } from './support/signIn';
import { expect, test } from './support/test';
import { getWebsitePage, openStore } from './support/websitePage';

/**
 * Takes the navigation that contains the Appreciate button, so another navigation on the page
 * isn't counted. The buttons come in document order: the first is Home, the last is More.
 */
const tabs = (page: Page) =>
  page
    .getByRole('navigation')
    .filter({ has: getButton(page, 'Appreciate') })
    .getByRole('button');

/** The tabs appear once the access rights are loaded. */
async function openMainPage(page: Page): Promise<void> {
  await openSignedIn(page);
  await expect(getButton(page, 'Profile')).toBeVisible();
  await expect(getButton(page, 'Appreciate')).toBeVisible();
}

test("the home tab shows the user's balances, and the feed scrolls over them", async ({ page }) => {
  // This company has its own name for its points.
  await page.route(/get_user_details$/, async (route) => {
    // The genuine answer is fetched and only the name of the points is replaced, so the rest of
    // the page still shows what the backend has sent. The route must exist before the page opens,
    // or the details would arrive unchanged.
    const response = await route.fetch();
    const { data } = await response.json();
    data.user_details.points_name = 'Star';
    await route.fulfill({ response, json: { data } });
  });
  // Waiting starts before the page opens and is awaited afterwards, because a response that comes
  // before waitForResponse is called would be missed.
  const response = page.waitForResponse(/app_start_up_data/);
  await openMainPage(page);
  const figures = (await (await response).json()).data.getAppStartUpData;
  const balance = (purpose: string) => page.getByRole('paragraph').filter({ hasText: purpose });
  // Groups the digits as the page does: "12500" becomes "12,500". The conversion to a number is
  // needed, as a string's own toLocaleString returns it without the comma.
  const formatAmount = (amount: string) => Number(amount).toLocaleString('en');
  await expect(page.getByRole('heading', { name: 'Your Star(s)' })).toBeVisible();
  await expect(balance('to give')).toContainText(
    `${formatAmount(figures.available_balance)} Star(s)`,
  );
  await expect(balance('to redeem')).toContainText(`${formatAmount(figures.points)} Star(s)`);

  // Gives the distance of the part's top edge from the top of the window, not its size, so the
  // value falls as the feed moves up. A part without a box counts as 0.
  const heightOf = async (part: Locator) => (await part.boundingBox())?.y ?? 0;
  const height = () => heightOf(page.getByText('Recommended'));
  const initialHeight = await height();
  expect(initialHeight).toBeGreaterThan(await heightOf(page.getByText('New Hires')));
  // The balances must leave most of the screen to the posts.
  expect(await heightOf(page.getByRole('article').first())).toBeLessThan(350);
  // Wheel events go to whatever is under the pointer, so it has to be over the feed first.
  await page.mouse.move(200, 600);
  // The page doesn't scroll during its opening animation.
  await expect(async () => {
    // If the page ignores this turn of the wheel, the poll below gives up after a second and
    // toPass turns it again.
    await page.mouse.wheel(0, 300);
    await expect.poll(height, { timeout: 1000 }).toBeLessThan(100);
  }).toPass();
  // Home is already the current tab here, so pressing it has to scroll the page back to exactly
  // where it started.
  await getButton(page.getByRole('navigation'), 'Home').click();
  await expect.poll(height).toBe(initialHeight);
});

test('the tab bar can be used while the home page refreshes', async ({ page, backend }) => {
  await openMainPage(page);
  await expect(page.getByRole('article').first()).toBeVisible();
  // Injected only after the first post is visible, so the opening isn't slowed down. The 30
  // seconds keep the refresh unfinished while the tab is pressed.
  await backend.injectFaults({ '*': { delay: 30_000 } });
  const spinner = page.locator('ion-refresher.refresher-refreshing');
  // The page doesn't move during its opening animation.
  await expect(async () => {
    await page.mouse.move(200, 200);
    await page.mouse.down();
    // Pulls the page down by 400 pixels in eight moves of 50, so that it sees a gesture rather
    // than a single jump.
    await page.mouse.move(200, 600, { steps: 8 });
    await page.mouse.up();
    await expect(spinner).toBeVisible({ timeout: 1000 });
  }).toPass();
  await tabs(page).last().click();
  await expect(tabs(page).last()).toHaveAttribute('aria-current', 'page');
  // Shows that the refresh was still running when the tab changed. Unlike toBeVisible, toHaveCount
  // also finds the spinner if the new tab covers it.
  await expect(spinner).toHaveCount(1);
});

test('the home page stays where the user has left it if the dashboard exceeds the screen', async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 320 });
  await openMainPage(page);
  await expect(page.getByText('New Hires')).toBeAttached();
  // Scrolling and reading happen in one call, so the result is the position right after scrollTo.
  // It would differ from 30 if the page snapped elsewhere or had less than 30 pixels to scroll.
  const scrollTop = await page.locator('ion-content').evaluate(async (content) => {
    const scroller = await (content as HTMLIonContentElement).getScrollElement();
    scroller.scrollTo({ top: 30 });
    return scroller.scrollTop;
  });
  expect(scrollTop).toBe(30);
});

test('the home tab shows the new balance after a purchase in the store', async ({ page }) => {
  await openMainPage(page);
  const toRedeem = page.getByRole('paragraph').filter({ hasText: 'to redeem' });
  const pointsBefore = await toRedeem.innerText();
  await getButton(page, 'Redeem').click();
  const store = await getWebsitePage(page);
  await openStore(store);
  await expect(store.getByText('Order Id')).toBeVisible();
  // Takes the first run of digits and commas: "1,250 points to redeem" gives "1,250". The comma
  // stays, because the text is compared with the formatted balance on the home tab.
  const remainingPoints =
    /[\d,]+/.exec(await store.getByText('points to redeem').innerText())?.[0] ?? '';
  // If the home tab had shown this number before the purchase, the last check would pass without
  // any update.
  expect(pointsBefore).not.toContain(remainingPoints);
  await getButton(page, 'Go Back').click();
  await expect(toRedeem).toContainText(remainingPoints);
});

test('closing the recognition form returns to the same position in the feed', async ({ page }) => {
  await openMainPage(page);
  const visiblePost = page.getByRole('article').nth(2);
  await visiblePost.scrollIntoViewIfNeeded();
  const markAttribute = 'data-read';
  // The mark sits on the element itself. If the feed were rendered anew on return, the mark would
  // be gone, so finding it in the viewport proves both that the post was kept and that the
  // position was.
  await visiblePost.evaluate((card, name) => card.setAttribute(name, ''), markAttribute);
  const openForm = async () => {
    await getButton(page, 'Appreciate').click();
    await getButton(page, 'Recognize someone').click();
  };
  await openForm();
  await (await getWebsitePage(page)).getByRole('link', { name: 'Go Back' }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(page.locator(`[${markAttribute}]`)).toBeInViewport();

  await goOffline(page);
  await openForm();
  // Other pages can remain in the document below this one, so the search for Go Back is limited to
  // the last page that offers a retry.
  const failedPage = page.locator('.ion-page', { has: getButton(page, 'Try Again') }).last();
  await getButton(failedPage, 'Go Back').click();
  await expect(page.locator(`[${markAttribute}]`)).toBeInViewport();
});

test('tabs and menus hide features that the company has switched off', async ({ page }) => {
  const disabledRights = {
    perksAccess: false,
    awardAccess: false,
    orgChartAccess: false,
    acl_menu: ['menuName.orgchart'],
  };
  // The rights must be replaced before signing in, because the tabs are built from what is loaded
  // then.
  await setAccessRights(page, disabledRights);
  await openMainPage(page);
  // Three buttons are left of the usual five. The middle one has no text, hence the empty string.
  await expect(tabs(page)).toHaveText(['Home', '', 'More']);
  await expect(page.getByText('to redeem')).toBeHidden();

  await getButton(page, 'Appreciate').click();
  await expect(getButton(page, 'Create post')).toBeVisible();
  await expect(getButton(page, 'Wish someone')).toBeHidden();
  await page.goBack();

  await getButton(page, 'Profile').click();
  await expect(getButton(page, 'My Budgets')).toBeVisible();
  await expect(getButton(page, 'Past Recognitions')).toBeHidden();
  await expect(page.getByText('My team')).toBeHidden();
  await page.goto('/home/employeeDirectory');
  // Waits for a person in the list first; on a page that is still empty, the count of 0 below
  // would pass at once.
  await expect(getButton(page, /Tomás Ribeiro/).first()).toBeVisible();
  await expect(getButton(page, /^Organisation Chart/)).toHaveCount(0);
});

test('the main page works even if secondary requests fail', async ({ page, backend }) => {
  const rejection = { message: 'Not today' };
  await backend.injectFaults({
    'admin.query.user_org_hierarchy_query_fetch': { refuse: rejection },
    'notification.query.recommendation_count': { refuse: rejection },
  });
  await openMainPage(page);
  await expect(tabs(page)).toHaveCount(5);
  await getButton(page, 'Profile').click();
  // The home page has a button with the same name until its closing animation ends.
  const team = page
    .locator('section')
    .filter({ has: page.getByRole('heading', { name: 'My team' }) });
  await expect(team.getByRole('button', { name: 'Employee Directory' })).toBeVisible();
  await expect(page.getByText('Not today')).toBeHidden();
  await page.goBack();
  await expect(tabs(page)).toHaveCount(5);
});

test('access rights can be loaded again after the backend has rejected the request', async ({
  page,
  backend,
}) => {
  // Serves twice: as the name of the call to refuse and as the end of the address by which its
  // response is recognized.
  const rights = 'home_mobile.query.mobile_acl_access';
  const retryButton = getButton(page, 'Try Again');
  await backend.injectFaults({ [rights]: { refuse: {} } });
  await openSignedIn(page);
  await expect(retryButton).toBeVisible();
  // The menu sends the request when it opens.
  const rejectedRequest = page.waitForResponse((response) => response.url().endsWith(rights));
  await getButton(page, 'Profile').click();
  await rejectedRequest;
  await expect(getButton(page, 'Account Statement')).toBeVisible();
  // Account Statement appears without the rights, but My Budgets depends on them and stays away
  // until a retry succeeds.
  await expect(getButton(page, 'My Budgets')).toBeHidden();
  await backend.injectFaults({});
  const retryInMenu = getButton(getOpenView(page, 'Profile'), 'Try Again');
  await expect(async () => {
    // The menu may retry by itself before the click.
    if (await retryInMenu.isVisible()) await retryInMenu.click({ timeout: 1000 });
    await expect(getButton(page, 'My Budgets')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await page.goBack();
  // Nothing was pressed on the home tab itself, so the rights loaded from the menu must have
  // reached it as well.
  await expect(page.getByText('to redeem')).toBeVisible();
  await expect(tabs(page)).toHaveCount(5);
});

test("a page whose code can't be loaded doesn't affect others, and can be retried", async ({
  page,
}) => {
  const retryButton = getButton(page, 'Try Again');
  const scripts = /\.js$/;
  await openMainPage(page);
  await expect(page.getByRole('article').first()).toBeVisible();
  // Has to come before the scripts are blocked, since any script requested later is aborted.
  await waitForIonicParts(page);
  await page.route(scripts, (route) => route.abort());
  await tabs(page).last().click();
  await expect(retryButton).toBeVisible();
  await tabs(page).first().click();
  await expect(getButton(page, 'Profile')).toBeVisible();

  await page.unroute(scripts);
  await tabs(page).last().click();
  await retryButton.click();
  await tabs(page).last().click();
  await expect(getButton(page, 'See all')).toBeVisible();

  await tabs(page).first().click();
  await getButton(page, 'Profile').click();
  // The menu is opened while the network is still there, so only the page behind Help Center is
  // affected.
  await goOffline(page);
  await getButton(page, 'Help Center').click();
  await expect(page.getByText('uncharted digital waters')).toBeVisible();
});

test('the store shows an error offline, and opens after a retry', async ({ page, context }) => {
  await openMainPage(page);
  const store = getButton(page, 'Visit store');
  // The button is enabled once the access rights are loaded.
  await store.click({ trial: true });
  await goOffline(page);
  await store.click();
  await expect(page.getByText('uncharted digital waters')).toBeVisible();
  await context.setOffline(false);
  await getButton(page, 'Try Again').click();
  await expect(page.frameLocator('iframe').getByText('points to redeem')).toBeVisible();
});

test('quick links can be searched by name', async ({ page }) => {
  await openMainPage(page);
  await tabs(page).last().click();
  await getButton(page, 'See all').click();
  const links = getOpenView(page, 'Quick links');
  const field = links.getByPlaceholder('Search by name/URL');
  const expensesLink = getButton(links, /^Expenses/);
  const holidaysLink = getButton(links, /^Time off/);
  // The list must have arrived before the search, or the link would count as hidden without any
  // filtering.
  await expect(holidaysLink).toBeVisible();
  await field.fill('expenses');
  await expect(holidaysLink).toBeHidden();
  await expect(expensesLink).toBeVisible();
  await field.fill('no such link');
  await expect(page.getByText('No matching links found')).toBeVisible();
  await getButton(page, 'Clear').click();
  await expect(field).toHaveValue('');
  await expect(field).toBeFocused();
  await expect(holidaysLink).toBeVisible();
});

test('an idle page runs no animations', async ({ page }) => {
  await openMainPage(page);
  await expect(page.getByRole('article').first()).toBeVisible();
  const animatedElements = () =>
    page.evaluate(() => {
      // querySelectorAll doesn't look into shadow roots, so the function calls itself for each
      // open one. A host with two elements inside yields three entries: itself and those two.
      const descendantsOf = (root: ParentNode): Element[] =>
        [...root.querySelectorAll('*')].flatMap((element) =>
          element.shadowRoot ? [element, ...descendantsOf(element.shadowRoot)] : [element],
        );
      return descendantsOf(document)
        .flatMap((element) => element.getAnimations())
        .filter(({ playState }) => playState === 'running')
        .map(({ effect }) => (effect as KeyframeEffect).target?.outerHTML);
    });
  // Polling gives opening animations time to end, while an endless one stays in the list. The HTML
  // of its target then appears in the failure message.
  await expect.poll(animatedElements).toEqual([]);
});
