import type { Locator, Page } from '@playwright/test';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { goOffline, waitForIonicParts } from './support/goOffline';
import { setAccessRights } from './support/setAccessRights';
import { openSignedIn } from './support/signIn';
import { expect, test } from './support/test';
import { getWebsitePage, openStore } from './support/websitePage';

const tabs = (page: Page) =>
  page
    .getByRole('navigation')
    .filter({ has: getButton(page, 'Appreciate') })
    .getByRole('button');

/** The tabs come once the page knows what the company has switched on. */
async function openMainPage(page: Page): Promise<void> {
  await openSignedIn(page);
  await expect(getButton(page, 'Profile')).toBeVisible();
  await expect(getButton(page, 'Appreciate')).toBeVisible();
}

test('the home tab shows real figures, and the feed is drawn over them and back', async ({
  page,
}) => {
  const response = page.waitForResponse(/app_start_up_data/);
  await openMainPage(page);
  const figures = (await (await response).json()).data.getAppStartUpData;
  const balance = (purpose: string) => page.getByRole('paragraph').filter({ hasText: purpose });
  const shown = (amount: string) => Number(amount).toLocaleString('en');
  await expect(balance('to give')).toContainText(shown(figures.available_balance));
  await expect(balance('to redeem')).toContainText(shown(figures.points));

  const heightOf = async (part: Locator) => (await part.boundingBox())?.y ?? 0;
  const height = () => heightOf(page.getByText('Recommended'));
  const atRest = await height();
  expect(atRest).toBeGreaterThan(await heightOf(page.getByText('New Hires')));
  // The figures leave most of the screen to the posts.
  expect(await heightOf(page.getByRole('article').first())).toBeLessThan(350);
  await page.mouse.move(200, 600);
  // A page that is only just moving in doesn't scroll.
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    await expect.poll(height, { timeout: 1000 }).toBeLessThan(100);
  }).toPass();
  await getButton(page.getByRole('navigation'), 'Home').click();
  await expect.poll(height).toBe(atRest);
});

test('points that were spent in the store are gone from the home tab', async ({ page }) => {
  await openMainPage(page);
  const toRedeem = page.getByRole('paragraph').filter({ hasText: 'to redeem' });
  const before = await toRedeem.innerText();
  await getButton(page, 'Redeem').click();
  const store = await getWebsitePage(page);
  await openStore(store);
  await expect(store.getByText('Order Id')).toBeVisible();
  const remaining = /[\d,]+/.exec(await store.getByText('points to redeem').innerText())?.[0] ?? '';
  expect(before).not.toContain(remaining);
  await getButton(page, 'Go Back').click();
  await expect(toRedeem).toContainText(remaining);
});

test('the way back from the form for recognition leads to the same place in the feed', async ({
  page,
}) => {
  await openMainPage(page);
  const read = page.getByRole('article').nth(2);
  await read.scrollIntoViewIfNeeded();
  const mark = 'data-read';
  await read.evaluate((card, name) => card.setAttribute(name, ''), mark);
  const openForm = async () => {
    await getButton(page, 'Appreciate').click();
    await getButton(page, 'Recognize someone').click();
  };
  await openForm();
  await (await getWebsitePage(page)).getByRole('link', { name: 'Go Back' }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(page.locator(`[${mark}]`)).toBeInViewport();

  await goOffline(page);
  await openForm();
  const failed = page.locator('.ion-page', { has: getButton(page, 'Try Again') }).last();
  await getButton(failed, 'Go Back').click();
  await expect(page.locator(`[${mark}]`)).toBeInViewport();
});

test('what a company has switched off is in no tab and no menu', async ({ page }) => {
  const off = {
    perksAccess: false,
    awardAccess: false,
    orgChartAccess: false,
    acl_menu: ['menuName.orgchart'],
  };
  await setAccessRights(page, off);
  await openMainPage(page);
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
  await expect(getButton(page, /Tomás Ribeiro/).first()).toBeVisible();
  await expect(getButton(page, /^Organisation Chart/)).toHaveCount(0);
});

test('the main page stays when what it asks on the side fails', async ({ page, backend }) => {
  const reject = { message: 'Not today' };
  await backend.injectFaults({
    'admin.query.user_org_hierarchy_query_fetch': { refuse: reject },
    'notification.query.recommendation_count': { refuse: reject },
  });
  await openMainPage(page);
  await expect(tabs(page)).toHaveCount(5);
  await getButton(page, 'Profile').click();
  // The home page, which is still moving away, has such a button too.
  const team = page
    .locator('section')
    .filter({ has: page.getByRole('heading', { name: 'My team' }) });
  await expect(team.getByRole('button', { name: 'Employee Directory' })).toBeVisible();
  await expect(page.getByText('Not today')).toBeHidden();
  await page.goBack();
  await expect(tabs(page)).toHaveCount(5);
});

test('what the user may do is asked for again where the answer was refused', async ({
  page,
  backend,
}) => {
  const rights = 'home_mobile.query.mobile_acl_access';
  const again = getButton(page, 'Try Again');
  await backend.injectFaults({ [rights]: { refuse: {} } });
  await openSignedIn(page);
  await expect(again).toBeVisible();
  // The menu asks by itself when it opens.
  const rejected = page.waitForResponse((response) => response.url().endsWith(rights));
  await getButton(page, 'Profile').click();
  await rejected;
  await expect(getButton(page, 'Account Statement')).toBeVisible();
  await expect(getButton(page, 'My Budgets')).toBeHidden();
  await backend.injectFaults({});
  const againInMenu = getButton(getOpenView(page, 'Profile'), 'Try Again');
  await expect(async () => {
    // The menu may ask by itself before the press.
    if (await againInMenu.isVisible()) await againInMenu.click({ timeout: 1000 });
    await expect(getButton(page, 'My Budgets')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await page.goBack();
  await expect(page.getByText('to redeem')).toBeVisible();
  await expect(tabs(page)).toHaveCount(5);
});

test('a page that can not be fetched leaves the others alone, and is there after a new start', async ({
  page,
}) => {
  const again = getButton(page, 'Try Again');
  const scripts = /\.js$/;
  await openMainPage(page);
  await expect(page.getByRole('article').first()).toBeVisible();
  await waitForIonicParts(page);
  await page.route(scripts, (route) => route.abort());
  await tabs(page).last().click();
  await expect(again).toBeVisible();
  await tabs(page).first().click();
  await expect(getButton(page, 'Profile')).toBeVisible();

  await page.unroute(scripts);
  await tabs(page).last().click();
  await again.click();
  await tabs(page).last().click();
  await expect(getButton(page, 'See all')).toBeVisible();

  await tabs(page).first().click();
  await getButton(page, 'Profile').click();
  await goOffline(page);
  await getButton(page, 'Help Center').click();
  await expect(page.getByText('uncharted digital waters')).toBeVisible();
});

test('the store says that it is out of reach, and opens once it is not', async ({
  page,
  context,
}) => {
  await openMainPage(page);
  const store = getButton(page, 'Visit store');
  // It can be pressed once it is known that one may.
  await store.click({ trial: true });
  await goOffline(page);
  await store.click();
  await expect(page.getByText('uncharted digital waters')).toBeVisible();
  await context.setOffline(false);
  await getButton(page, 'Try Again').click();
  await expect(page.frameLocator('iframe').getByText('points to redeem')).toBeVisible();
});

test('quick links are found by what they are called', async ({ page }) => {
  await openMainPage(page);
  await tabs(page).last().click();
  await getButton(page, 'See all').click();
  const links = getOpenView(page, 'Quick links');
  const field = links.getByPlaceholder('Search by name/URL');
  const expenses = getButton(links, /^Expenses/);
  const holidays = getButton(links, /^Time off/);
  await expect(holidays).toBeVisible();
  await field.fill('expenses');
  await expect(holidays).toBeHidden();
  await expect(expenses).toBeVisible();
  await field.fill('no such link');
  await expect(page.getByText('No matching links found')).toBeVisible();
  await getButton(page, 'Clear').click();
  await expect(field).toHaveValue('');
  await expect(field).toBeFocused();
  await expect(holidays).toBeVisible();
});

test('a page at rest draws nothing', async ({ page }) => {
  await openMainPage(page);
  await expect(page.getByRole('article').first()).toBeVisible();
  const turning = () =>
    page.evaluate(() => {
      const inside = (root: ParentNode): Element[] =>
        [...root.querySelectorAll('*')].flatMap((element) =>
          element.shadowRoot ? [element, ...inside(element.shadowRoot)] : [element],
        );
      return inside(document)
        .flatMap((element) => element.getAnimations())
        .filter(({ playState }) => playState === 'running')
        .map(({ effect }) => (effect as KeyframeEffect).target?.outerHTML);
    });
  await expect.poll(turning).toEqual([]);
});
