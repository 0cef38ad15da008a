import type { Browser, Page } from '@playwright/test';
import { chooseRow } from './support/chooseRow';
import { getButton } from './support/getButton';
import { setAccessRights } from './support/setAccessRights';
import { openSignedIn } from './support/signIn';
import { expect, maya, test } from './support/test';
import { getWebsitePage } from './support/websitePage';

const card = (page: Page, ...texts: string[]) =>
  texts.reduce((cards, hasText) => cards.filter({ hasText }), page.getByRole('button')).first();

const list = '/home/appreciations';
const decision = 'nomination.mutation.update_nomination_query_v1';

/** Signs in where a link has led to. */
async function openSignedInAt(page: Page, path = list, email = maya.email): Promise<void> {
  await openSignedIn(page, { email }, path);
}

/** Another person, with a phone of their own. */
async function openPageAs(browser: Browser, path: string, email: string): Promise<Page> {
  const page = await browser.newPage();
  await openSignedInAt(page, path, email);
  return page;
}

/** The list below follows what was decided, so that a card, too, may move from under the press. */
async function expectAfterReopening(page: Page, ...texts: string[]): Promise<void> {
  const opened = page.getByRole('heading', { name: /Nomination$/ });
  await page.goBack();
  await expect(opened).toBeHidden();
  await expect(async () => {
    if (!(await opened.isVisible())) await card(page, ...texts).click({ timeout: 2000 });
    await expect(opened).toBeVisible({ timeout: 2000 });
  }).toPass();
}

async function startApproval(page: Page): Promise<void> {
  await getButton(page, 'Approve').click();
  await page.getByRole('button', { name: /^Very well deserved/ }).click();
}

test('a nomination goes on to the approver who is chosen for its next level', async ({
  page,
  browser,
}) => {
  await openSignedInAt(page);
  await card(page, 'Fernhill Prize', 'Take Action').click();
  await expect(page.getByText('FIRST APPROVER')).toBeVisible();
  const next = 'Select Next Level Approver';
  const ingrid = 'ingrid.sorensen@fernhill.example';

  await startApproval(page);
  await chooseRow(page, next, ingrid);
  await getButton(page, 'Approve Nomination').click();
  await expect(page.getByText('Nomination approved successfully')).toBeVisible();
  await expect(page.getByText('SECOND APPROVER')).toBeVisible();
  await expect(getButton(page, 'Approve')).toBeHidden();

  const head = await openPageAs(browser, new URL(page.url()).pathname, ingrid);
  await startApproval(head);
  await chooseRow(head, next, 'amara.okafor@fernhill.example');
  await getButton(head, 'Approve Nomination').click();
  await expect(head.getByText('Final Approver')).toBeVisible();
});

test('an award that its last approver has paid stands in the feed, and can be asked back once', async ({
  page,
}) => {
  await openSignedInAt(page);
  await card(page, 'Spotlight', 'Take Action').click();
  await startApproval(page);
  await chooseRow(page, 'Select Budget', 'Everyday thanks');
  await getButton(page, 'Approve Nomination').click();
  await expect(page.getByText('Nomination approved successfully')).toBeVisible();
  const menu = getButton(page, 'More Options');
  await menu.click();
  await getButton(page, 'Revoke Award').click();
  await page.getByLabel('Please enter reason').fill('It was meant for somebody else.');
  await chooseRow(page, 'Select Super Admin', 'Ingrid');
  await getButton(page, 'Revoke Requested').click();
  await expect(page.getByText('Revoke requested successfully')).toBeVisible();
  // Nothing of the page can be reached before the sheet above it has gone.
  await expect(getButton(page, 'Go Back')).toBeVisible();
  await expect(menu).toBeHidden();
  await page.goBack();
  await page.goBack();
  await expect(page.getByText(/Point\(s\) to give/)).not.toContainText('6,655');
  await page.getByRole('tab', { name: 'All Updates' }).click();
  await expect(page.getByRole('article').first()).toContainText(
    'Asked the one question nobody dared to ask',
  );
});

test('two presses and a lost answer pay once, and an empty budget pays nothing', async ({
  page,
  company,
}) => {
  await openSignedInAt(page);
  const first = card(page, 'Spotlight', 'Take Action');
  await first.click();
  await startApproval(page);
  await chooseRow(page, 'Select Budget', 'Customer stories');
  await company.injectFaults({ [decision]: { lose: 'reply', times: 1 } });
  await getButton(page, 'Approve Nomination').dblclick();
  await expect(page.getByText("We don't know yet whether this was sent")).toBeVisible();
  await getButton(page, 'Try Again').click();
  await expect(page.getByText('Nomination approved successfully')).toBeVisible();
  await expect(card(page, 'Point(s)', 'Approved by you')).toBeVisible();
  expect(await company.countCalls(decision)).toBe(1);

  await expectAfterReopening(page, 'Failed. Please Retry');
  await startApproval(page);
  expect(await chooseRow(page, 'Select Budget', 'Customer stories')).toMatch(/\b0 points/);
  await getButton(page, 'Approve Nomination').click();
  await expect(page.getByText('“Customer stories” holds only 0 points.')).toBeVisible();
  // What was written waits for another budget.
  await chooseRow(page, 'Select Budget', 'Launch thank-yous');
  await getButton(page, 'Approve Nomination').click();
  await expect(card(page, 'Point(s)', 'Approved by you')).toBeVisible();
});

test('a thank-you whose answer got lost is still there, and is paid once when sent again', async ({
  page,
}) => {
  await openSignedInAt(page, '/');
  const toGive = page.getByText(/^\d.* to give$/);
  const previous = Number.parseInt((await toGive.innerText()).replace(',', ''), 10);
  await getButton(page, 'Recognise').click();
  const form = await getWebsitePage(page);
  await form.getByLabel('Recognize someone').fill('rib tom');
  await page.keyboard.press('Enter');
  await form.getByLabel('How many points do you wish to send?').fill('55');
  await form.getByLabel('Add your comment').fill('Stayed until the last box was open.');
  await page.route(/appreciate-feed/, async (route) => {
    await route.fetch({ maxRedirects: 0 });
    await route.abort('connectionreset');
  });
  const send = form.getByRole('button', { name: 'Send' });
  await send.click();
  await expect(form.getByRole('alert')).toContainText('The connection was lost');
  await page.unroute(/appreciate-feed/);
  await send.dblclick();
  await form.getByRole('link', { name: 'Home' }).click();
  const remaining = (previous - 55).toLocaleString('en');
  await expect(toGive).toHaveText(`${remaining} Point(s) to give`);
});

test('a decision that comes too late is refused, and the page shows what is true', async ({
  page,
  browser,
  company,
}) => {
  await openSignedInAt(page);
  await card(page, 'Team Star', 'Take Action').click();
  await getButton(page, 'Decline').click();
  await page.getByLabel('Please enter reason').fill('Let us wait for the pilot.');

  const otherPhone = await openPageAs(browser, new URL(page.url()).pathname, maya.email);
  await getButton(otherPhone, 'Decline').click();
  await otherPhone.getByRole('button', { name: /^We have just honoured/ }).click();
  const decision = 'nomination.mutation.update_nomination_query_v1';
  await company.injectFaults({ [decision]: { lose: 'request', times: 1 } });
  await getButton(otherPhone, 'Decline Nomination').click();
  // A no can't pay anybody twice, so nothing more is asked.
  await getButton(otherPhone, 'Try Again').click();
  await expect(otherPhone.getByText('Declined by you')).toBeVisible();

  await getButton(page, 'Decline Nomination').click();
  await expect(page.getByText('does not wait for your answer')).toBeVisible();
  await expect(page.getByRole('list').getByText('We have just honoured')).toBeVisible();
  await expect(getButton(page, 'Decline')).toBeHidden();
  await page.goBack();
  await expect(card(page, 'Team Star', 'Declined by you')).toBeVisible();
});

test('a nomination brings its files, and says who can’t be given anything', async ({ page }) => {
  await openSignedInAt(page);
  await card(page, 'Tomás Ribeiro', 'Take Action').click();
  const download = page.waitForEvent('download');
  await getButton(page, 'CSV Deliveries.csv').click();
  expect((await download).suggestedFilename()).toBe('Deliveries.csv');
  await getButton(page, 'PDF Programme.pdf').click();
  await expect(page.getByText('Data not available.')).toBeVisible();

  await startApproval(page);
  await chooseRow(page, 'Select Budget', 'Launch thank-yous');
  await getButton(page, 'Approve Nomination').click();
  await expect(page.getByText('the following user(s) is/are not active')).toBeVisible();
  await page.goBack();
  await getButton(page, 'Cancel').click();
  await expect(getButton(page, 'Approve')).toBeVisible();
});

test('without access to awards there is the reason, and nothing else', async ({ page }) => {
  await setAccessRights(page, { awardAccess: false });
  await openSignedInAt(page);
  await expect(page.getByText("You don't have a access to this page.")).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Appreciate' })).toBeVisible();
  await expect(getButton(page, 'Recognise')).toBeHidden();
  await expect(page.getByRole('tab', { name: 'Core Values' })).toBeHidden();
  await page.goto('/home/appreciations/search');
  await expect(page.getByText("You don't have a access to this page.")).toBeVisible();
  await expect(page.getByPlaceholder('Search by username')).toBeHidden();
});

test('the nominations of a colleague are found by the colleague’s name', async ({ page }) => {
  await openSignedInAt(page, `${list}/search`);
  const field = page.getByRole('textbox', { name: 'Search' });
  await field.fill('maya');
  const colleague = page.getByRole('button', { name: /^Maya Lindqvist/ });
  // Below the field, not in the middle of the page.
  await expect.poll(async () => (await colleague.boundingBox())?.height).toBeLessThan(100);
  await colleague.click();
  await expect(card(page, 'Nominated By: Maya')).toBeVisible();
  await field.fill('vikram');
  await expect(card(page, 'Nominated By: Maya')).toBeHidden();
  await expect(page.getByRole('button', { name: /^Vikram Nair/ })).toBeVisible();
});
