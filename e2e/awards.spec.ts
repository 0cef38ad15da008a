/*
 * Tests how nominations are approved, declined and revoked, and how points are paid, with a focus
 * on what happens when a decision is sent twice, gets lost or comes too late. Most flows start at
 * the list of nominations, open a card by the texts on it, fill in a form and check the result on
 * the page or back in the list. Some open a second page for another approver or device, and some
 * make the backend lose a message. Within a test, later steps depend on the points and decisions
 * of earlier ones.
 */
import type { Browser, Page } from '@playwright/test';
import { chooseRow } from './support/chooseRow';
import { getButton } from './support/getButton';
import { setAccessRights } from './support/setAccessRights';
import { openSignedIn } from './support/signIn';
import { expect, maya, test } from './support/test';
import { getWebsitePage } from './support/websitePage';

/**
 * Narrows the buttons down text by text, so `card(page, 'Spotlight', 'Take Action')` is the first
 * button that contains both. The result is a locator, which searches again whenever it is used and
 * so follows a list that changes.
 */
const card = (page: Page, ...texts: string[]) =>
  texts.reduce((cards, hasText) => cards.filter({ hasText }), page.getByRole('button')).first();

const listPath = '/home/appreciations';
/**
 * The name of the backend call that carries a decision. Tests use it to inject faults into that
 * call and to count it.
 */
const decision = 'nomination.mutation.update_nomination_query_v1';

/** Opens a page as if the user had followed a link. */
async function openSignedInAt(page: Page, path = listPath, email = maya.email): Promise<void> {
  await openSignedIn(page, { email }, path);
}

/**
 * `browser.newPage` creates a page with its own browser context, so its session is separate from
 * that of the `page` fixture. This allows two users, or one user on two devices, at the same time.
 */
async function openPageAs(browser: Browser, path: string, email: string): Promise<Page> {
  const page = await browser.newPage();
  await openSignedInAt(page, path, email);
  return page;
}

/**
 * Goes back to the list and opens the nomination again. Retries the click, because the card can
 * move while the list updates.
 */
async function reopenNomination(page: Page, ...texts: string[]): Promise<void> {
  const title = page.getByRole('heading', { name: /Nomination$/ });
  await page.goBack();
  await expect(title).toBeHidden();
  await expect(async () => {
    // `isVisible` doesn't wait, so a repeated attempt first looks whether the previous click has
    // worked after all. Otherwise it would search for a card on a page that has already replaced
    // the list.
    if (!(await title.isVisible())) await card(page, ...texts).click({ timeout: 2000 });
    await expect(title).toBeVisible({ timeout: 2000 });
  }).toPass();
}

/**
 * Opens the approval form and picks one of the suggested comments, but doesn't send anything. The
 * caller still has to choose an approver or a budget and press “Approve Nomination”.
 */
async function startApproval(page: Page): Promise<void> {
  await getButton(page, 'Approve').click();
  await page.getByRole('button', { name: /^Very well deserved/ }).click();
}

test('an approved nomination moves on to the selected next approver', async ({ page, browser }) => {
  await openSignedInAt(page);
  await card(page, 'Fernhill Prize', 'Take Action').click();
  await expect(page.getByText('FIRST APPROVER')).toBeVisible();
  const nextApproverField = 'Select Next Level Approver';
  const ingrid = 'ingrid.sorensen@fernhill.example';

  await startApproval(page);
  await chooseRow(page, nextApproverField, ingrid);
  await getButton(page, 'Approve Nomination').click();
  await expect(page.getByText('Nomination approved successfully', { exact: true })).toBeVisible();
  await expect(page.getByText('SECOND APPROVER')).toBeVisible();
  // Maya has decided, and the nomination now waits for somebody else, so she must not be offered
  // the button again.
  await expect(getButton(page, 'Approve')).toBeHidden();

  // The address identifies the nomination, so Ingrid opens the very one that Maya has passed on to
  // her. Taking the path from the page avoids a fixed id in the test.
  const ingridsPage = await openPageAs(browser, new URL(page.url()).pathname, ingrid);
  await startApproval(ingridsPage);
  await chooseRow(ingridsPage, nextApproverField, 'amara.okafor@fernhill.example');
  await getButton(ingridsPage, 'Approve Nomination').click();
  await expect(ingridsPage.getByText('Final Approver')).toBeVisible();
});

test('the final approval publishes the award, and its revocation can be requested once', async ({
  page,
}) => {
  await openSignedInAt(page);
  await card(page, 'Spotlight', 'Take Action').click();
  await startApproval(page);
  await chooseRow(page, 'Select Budget', 'Everyday thanks');
  await getButton(page, 'Approve Nomination').click();
  await expect(page.getByText('Nomination approved successfully')).toBeVisible();
  const optionsButton = getButton(page, 'More Options');
  await optionsButton.click();
  await getButton(page, 'Revoke Award').click();
  await page.getByLabel('Please enter reason').fill('It was meant for somebody else.');
  await chooseRow(page, 'Select Super Admin', 'Ingrid');
  await getButton(page, 'Revoke Requested').click();
  await expect(page.getByText('Revoke requested successfully')).toBeVisible();
  // Roles on the page can't be found until the sheet above it has closed.
  await expect(getButton(page, 'Go Back')).toBeVisible();
  // The options menu offered the revocation. With the request sent, the button for it has to go,
  // which keeps the user from asking twice.
  await expect(optionsButton).toBeHidden();
  // The first step back leads from the nomination to the list, the second to the main page, where
  // the points and the feed are.
  await page.goBack();
  await page.goBack();
  await expect(page.getByText('points to give')).not.toContainText('6,655');
  await page.getByRole('tab', { name: 'All Updates' }).click();
  await expect(page.getByRole('article').first()).toContainText(
    'Asked the one question nobody dared to ask',
  );
});

test('a double tap or a lost response pays an award only once, and an empty budget is rejected', async ({
  page,
  backend,
}) => {
  await openSignedInAt(page);
  const firstCard = card(page, 'Spotlight', 'Take Action');
  await firstCard.click();
  await startApproval(page);
  await chooseRow(page, 'Select Budget', 'Customer stories');
  // The fault affects a single call: the approval is sent but its reply is lost, so the app can't
  // tell whether the award was paid. It has to be set before the button is pressed.
  await backend.injectFaults({ [decision]: { lose: 'reply', times: 1 } });
  await getButton(page, 'Approve Nomination').dblclick();
  await expect(page.getByText("We don't know yet whether this was sent")).toBeVisible();
  await getButton(page, 'Try Again').click();
  await expect(page.getByText('Nomination approved successfully')).toBeVisible();
  await expect(card(page, 'points', 'Approved by you')).toBeVisible();
  // Two taps and one retry must add up to a single call.
  expect(await backend.countCalls(decision)).toBe(1);

  await reopenNomination(page, 'Failed. Please Retry');
  await startApproval(page);
  // The first award has used up this budget. The `\b` makes the pattern match “0 points” but
  // neither “50 points” nor “1,000 points”.
  expect(await chooseRow(page, 'Select Budget', 'Customer stories')).toMatch(/\b0 points/);
  await getButton(page, 'Approve Nomination').click();
  await expect(page.getByText('“Customer stories” holds only 0 points.')).toBeVisible();
  // The form keeps its input, so the user can select another budget.
  await chooseRow(page, 'Select Budget', 'Launch thank-yous');
  await getButton(page, 'Approve Nomination').click();
  await expect(card(page, 'points', 'Approved by you')).toBeVisible();
});

test('a recognition is paid only once when it is sent again after a lost response', async ({
  page,
}) => {
  await openSignedInAt(page, '/');
  const toGive = page.getByText(/^\d.* to give$/);
  // Turns a text such as “6,655 points to give” into 6655: the comma is removed, and `parseInt`
  // stops at the first character that isn't a digit. Removing one comma is enough below a million.
  const previousPoints = Number.parseInt((await toGive.innerText()).replace(',', ''), 10);
  await getButton(page, 'Recognise').click();
  const form = await getWebsitePage(page);
  await form.getByLabel('Recognize someone').fill('rib tom');
  await page.keyboard.press('Enter');
  await form.getByLabel('How many points do you wish to send?').fill('55');
  await form.getByLabel('Add your comment').fill('Stayed until the last box was open.');
  await page.route(/appreciate-feed/, async (route) => {
    // Passes the request on to the backend before the connection is cut, so the points are paid
    // although the page sees a failure. Aborting right away would test the harmless case in which
    // nothing has arrived. Redirects aren't followed, because the submission alone matters here.
    await route.fetch({ maxRedirects: 0 });
    await route.abort('connectionreset');
  });
  const sendButton = form.getByRole('button', { name: 'Send' });
  await sendButton.click();
  await expect(form.getByRole('alert')).toContainText('The connection was lost');
  await page.unroute(/appreciate-feed/);
  // With the first attempt, this is up to the third time that the same form is sent. The balance
  // may still drop by 55 only once, for example from 6,655 to 6,600.
  await sendButton.dblclick();
  await form.getByRole('link', { name: 'Home' }).click();
  const remainingPoints = (previousPoints - 55).toLocaleString('en');
  await expect(toGive).toHaveText(`${remainingPoints} points to give`);
});

test("a nomination that was declined on another device can't be declined again", async ({
  page,
  browser,
  backend,
}) => {
  await openSignedInAt(page);
  await card(page, 'Team Star', 'Take Action').click();
  await getButton(page, 'Decline').click();
  // The form stays open and filled in while the other device decides, so this page doesn't know
  // yet that its nomination is settled.
  await page.getByLabel('Please enter reason').fill('Let us wait for the pilot.');

  const otherPhone = await openPageAs(browser, new URL(page.url()).pathname, maya.email);
  await getButton(otherPhone, 'Decline').click();
  await otherPhone.getByRole('button', { name: /^We have just honoured/ }).click();
  const decision = 'nomination.mutation.update_nomination_query_v1';
  await backend.injectFaults({ [decision]: { lose: 'request', times: 1 } });
  await getButton(otherPhone, 'Decline Nomination').click();
  // Declining is idempotent, so the app sends it again without asking.
  await getButton(otherPhone, 'Try Again').click();
  await expect(otherPhone.getByText('Declined by you')).toBeVisible();

  // Sends the outdated form. The page must explain why that fails and then show the reason given
  // on the other device, not the one typed here.
  await getButton(page, 'Decline Nomination').click();
  await expect(page.getByText('does not wait for your answer')).toBeVisible();
  const timeline = page.getByRole('list');
  await expect(timeline.getByText('We have just honoured')).toBeVisible();
  await expect(timeline.getByText('Declined', { exact: true })).toBeVisible();
  await expect(getButton(page, 'Decline')).toBeHidden();
  await page.goBack();
  await expect(card(page, 'Team Star', 'Declined by you')).toBeVisible();
});

test('after a decision, the list still shows the next nomination that waits', async ({ page }) => {
  await openSignedInAt(page, listPath, 'george.davies.236@fernhill.example');
  const cards = page.getByRole('listitem').filter({ hasText: 'Nominated By' });
  // The title of the second card has to be read before the decision, because the order of the list
  // changes afterwards. It is the first line of the card's text.
  const nextCard = (await cards.nth(1).innerText()).split('\n')[0] ?? '';
  await cards.first().getByRole('button').click();
  await getButton(page, 'Decline').click();
  await page.getByRole('button', { name: /^We have just honoured/ }).click();
  await getButton(page, 'Decline Nomination').click();
  // Waits until the form has closed, so that going back doesn't interrupt the decision.
  await expect(getButton(page, 'Decline Nomination')).toBeHidden();
  await page.goBack();
  // The declined nomination moves to the end of the list.
  await expect(cards.first()).toContainText(nextCard);
  await expect(cards.first()).toBeInViewport();
});

test("a nomination shows its files, and can't be approved for people who have left", async ({
  page,
}) => {
  await openSignedInAt(page);
  await card(page, 'Tomás Ribeiro', 'Take Action').click();
  // The promise is created before the click and awaited after it, so a fast download can't be
  // missed.
  const download = page.waitForEvent('download');
  await getButton(page, 'CSV Deliveries.csv').click();
  expect((await download).suggestedFilename()).toBe('Deliveries.csv');
  await getButton(page, 'PDF Programme.pdf').click();
  await expect(page.getByText('Data not available.')).toBeVisible();

  await startApproval(page);
  await chooseRow(page, 'Select Budget', 'Launch thank-yous');
  // This nomination includes somebody who is no longer active, so the backend's answer must reach
  // the user as a message. The nomination itself stays undecided, as the “Approve” button at the
  // end shows.
  await getButton(page, 'Approve Nomination').click();
  await expect(page.getByText('the following user(s) is/are not active')).toBeVisible();
  await page.goBack();
  await getButton(page, 'Cancel').click();
  await expect(getButton(page, 'Approve')).toBeVisible();
});

test('awards pages only show an explanation if the user has no access to them', async ({
  page,
}) => {
  await setAccessRights(page, { awardAccess: false });
  await openSignedInAt(page);
  await expect(page.getByText("You don't have a access to this page.")).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Appreciate' })).toBeVisible();
  await expect(getButton(page, 'Recognise')).toBeHidden();
  await expect(page.getByRole('tab', { name: 'Core Values' })).toBeHidden();
  // The search has an address of its own, so hiding the way to it isn't enough: it must also
  // refuse when it is opened directly.
  await page.goto('/home/appreciations/search');
  await expect(page.getByText("You don't have a access to this page.")).toBeVisible();
  await expect(page.getByPlaceholder('Search by username')).toBeHidden();
});

test('the nomination search finds colleagues by name', async ({ page }) => {
  await openSignedInAt(page, `${listPath}/search`);
  const field = page.getByRole('textbox', { name: 'Search' });
  await field.fill('maya');
  const colleagueButton = page.getByRole('button', { name: /^Maya Lindqvist/ });
  // The search shows its result in a row below the field, not in a box that fills the page.
  await expect.poll(async () => (await colleagueButton.boundingBox())?.height).toBeLessThan(100);
  await colleagueButton.click();
  await expect(card(page, 'Nominated By: Maya')).toBeVisible();
  // Typing another name must remove the nominations found for Maya, even though no new colleague
  // has been chosen yet.
  await field.fill('vikram');
  await expect(card(page, 'Nominated By: Maya')).toBeHidden();
  await expect(page.getByRole('button', { name: /^Vikram Nair/ })).toBeVisible();
});
