/*
 * Drives the budget pages through their visible controls as two signed-in people, and compares the
 * balances shown with the calls that the backend has counted. The helpers take the page as an
 * argument, so the same steps can run for a second person or a second device. Expected balances
 * follow from one another by arithmetic, so the steps inside a test depend on their order. A fault
 * is injected just before the action it should hit and is used up after one call, which lets the
 * retry through.
 */
import type { Page } from '@playwright/test';
import { getButton } from './support/getButton';
import { scrollToRow } from './support/scrollToRow';
import { selectResult } from './support/selectResult';
import { openSignedIn } from './support/signIn';
import { expect, maya, test, tomas } from './support/test';
import { whileAppIsHidden } from './support/whileAppIsHidden';

/**
 * A locator is looked up anew at each use, so this also works before the field exists and for
 * checking that it has gone.
 */
const amount = (page: Page) => page.getByPlaceholder('Eg 100');
/**
 * Shared by the fault injection and the call counts, so that both refer to the same operation.
 */
const addPointsOperation = 'budget.mutation.add_points_query';

/**
 * Waits for the heading, so that the next step doesn't start while the sign-in or the page change
 * is still going on.
 */
async function openBudgets(page: Page, account: typeof maya): Promise<void> {
  await openSignedIn(page, account, '/home/budget');
  await expect(page.getByRole('heading', { name: 'My Budgets' })).toBeVisible();
}

/**
 * The name is a pattern because the accessible name of a row goes on after the budget's name.
 * Waiting for "Share points" makes sure that the budget's own page is open before a caller
 * continues.
 */
async function openBudget(page: Page, name: RegExp): Promise<void> {
  await getButton(page, name).click();
  await expect(getButton(page, 'Share points')).toBeVisible();
}

/**
 * The anchors accept a paragraph such as "2,400 points" but not "Balance: 50 points", which a
 * dialog shows. The comma is allowed because this paragraph groups thousands.
 */
const remainingPoints = (page: Page) =>
  page.getByRole('paragraph').filter({ hasText: /^[\d,]+ points$/ });

/**
 * Needs an open budget and ends at the amount field. The radio button is matched by a part of its
 * name, so "Ingrid" is enough for a longer name.
 */
async function chooseColleague(page: Page, name: string): Promise<void> {
  await getButton(page, 'Share points').click();
  await page.getByRole('textbox', { name: 'Search' }).fill(name);
  await selectResult(page.getByRole('radio', { name }));
  await getButton(page, 'Next').click();
}

test('the budget list keeps its scroll position, and shows payments and deletions', async ({
  page,
  backend,
}) => {
  await openBudgets(page, maya);
  const lastBudget = getButton(page, /^Photo of the month/);
  await scrollToRow(lastBudget);
  await expect(lastBudget).toContainText('60');
  // Don't compare the position of the row: rows above it can grow when a font has loaded.
  const getScrollTop = () =>
    lastBudget.evaluate(async (row) => {
      // Ionic scrolls an element inside ion-content, not ion-content itself, and hands it out
      // through a promise. If there were no ion-content, the result would be undefined and the
      // check for a position above 0 would fail.
      const scroller = await row.closest('ion-content')?.getScrollElement();
      return scroller?.scrollTop;
    });
  const scrollTopBefore = await getScrollTop();

  // A click would scroll if another button covers the row.
  await lastBudget.press('Enter');
  await chooseColleague(page, 'Vikram Nair');
  await amount(page).fill('15');
  await getButton(page, 'Send').click();
  await expect(amount(page)).toBeHidden();
  // 60 - 15 = 45. The budget's page shows it first, then the list after going back, so both must
  // have taken in the payment.
  await expect(remainingPoints(page)).toHaveText('45 points');
  await page.goBack();
  await expect(lastBudget).toContainText('45');
  // If the list had stayed at 0, the comparison below would pass even for a list that jumps back
  // to the top.
  expect(scrollTopBefore).toBeGreaterThan(0);
  expect(await getScrollTop()).toBe(scrollTopBefore);

  // The deletion takes effect but its answer is lost, so "Try Again" concerns a budget that is
  // already gone. The app must still end at the list.
  await backend.injectFaults({
    'budget.mutation.delete_budget_query': { lose: 'reply', times: 1 },
  });
  const deletedBudget = getButton(page, /^Buddies/);
  await openBudget(page, /^Buddies/);
  await getButton(page, 'More Options').click();
  await getButton(page, 'Delete').click();
  await getButton(page, 'Yes, Delete').click();
  await getButton(page, 'Try Again').click();
  await expect(page.getByRole('heading', { name: 'My Budgets' })).toBeVisible();
  // A list without rows would also satisfy the count of 0 below, so wait for another row first.
  await expect(lastBudget).toBeVisible();
  await expect(deletedBudget).toHaveCount(0);
});

test('an invalid amount shows an error at its field, and nothing is sent', async ({
  page,
  backend,
}) => {
  await openBudgets(page, maya);
  await openBudget(page, /^Awards, Product and Design/);
  await chooseColleague(page, 'Vikram Nair');
  const problem = page.getByRole('alert');
  // The field is still empty here, so a missing amount must give the same error as a wrong one.
  await getButton(page, 'Send').click();
  await expect(problem).toHaveText('Please enter a whole number above 0');
  // Each value breaks the rule in its own way: zero, a fraction, an exponent that Number() would
  // read as 100, a negative number and a word.
  for (const typedAmount of ['0', '0.5', '1e2', '-5', 'five']) {
    await amount(page).fill(typedAmount);
    // Proves that the field has kept the text as typed, so the error is about this input and not
    // about a filtered remainder.
    await expect(amount(page)).toHaveValue(typedAmount);
    await getButton(page, 'Send').click();
    await expect(problem).toHaveText('Please enter a whole number above 0');
  }
  // A valid whole number that exceeds the balance of 500 needs the other message.
  await amount(page).fill('900');
  await getButton(page, 'Send').click();
  await expect(problem).toHaveText('You can give maximum 500 points');
  // Send has been pressed seven times by now: once with the empty field, five times in the loop
  // and once with 900.
  expect(await backend.countCalls(addPointsOperation)).toBe(0);

  // Exactly the whole balance is still allowed: 500 - 500 leaves 0.
  await amount(page).fill('500');
  // The double tap must send the points only once.
  await getButton(page, 'Send').dblclick();
  await expect(remainingPoints(page)).toHaveText('0 points');
  expect(await backend.countCalls(addPointsOperation)).toBe(1);
});

test('both people see when a co-owner gets points, returns some and is removed', async ({
  page,
  browser,
}) => {
  // A page from browser.newPage() has its own context, with separate cookies and storage, so both
  // people can be signed in at once.
  const colleague = await browser.newPage();
  await openBudgets(page, maya);
  await openBudgets(colleague, tomas);
  const budget = /^Launch thank-yous/;
  const colleaguesBudget = getButton(colleague, budget);
  // The same budget name leads to a different balance for each person. Rows show thousands without
  // a comma, unlike the paragraph on the budget's page.
  await expect(getButton(page, budget)).toContainText('2450');
  await expect(colleaguesBudget).toContainText('400');

  // Needed for the first visit. Afterwards the list of co-owners is still open, so later steps
  // press the name directly.
  const openCoOwner = async () => {
    await page.getByText('Budget Co-Owners').click();
    await getButton(page, /^Tomás Ribeiro/).click();
  };
  await openBudget(page, budget);
  await openCoOwner();
  await getButton(page, /^Add Budget/).click();
  await amount(page).fill('50');
  await getButton(page, 'Add points').click();
  // The 50 points move from one balance to the other: 2450 - 50 = 2400 for the owner, 400 + 50 =
  // 450 for the co-owner.
  await expect(remainingPoints(page)).toHaveText('2,400 points');
  await expect(getButton(page, /^Tomás Ribeiro/)).toContainText('450');
  // The app refetches its data when it becomes visible.
  await colleague.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(colleaguesBudget).toContainText('450');

  await getButton(page, /^Tomás Ribeiro/).click();
  await getButton(page, /^Deduct points/).click();
  // The limit for a deduction is what the co-owner has, not what the owner has.
  await expect(page.getByText('Max Limit 450')).toBeVisible();
  await amount(page).fill('150');
  await getButton(page, 'Deduct points').click();
  // 2400 + 150 = 2550, which leaves the co-owner 450 - 150 = 300.
  await expect(remainingPoints(page)).toHaveText('2,550 points');
  await colleague.reload();
  await expect(colleaguesBudget).toContainText('300');

  await getButton(page, /^Tomás Ribeiro/).click();
  await getButton(page, /^Remove Tomás/).click();
  await getButton(page, 'Yes, Remove Tomás').click();
  // Removing the co-owner returns the remaining 300 points: 2550 + 300 = 2850.
  await expect(getButton(page, budget)).toContainText('2850');
  await colleague.reload();
  // Wait for another budget first, because the removed one is also hidden while the list is
  // loading.
  await expect(colleague.getByText('Everyday thanks')).toBeVisible();
  await expect(colleaguesBudget).toBeHidden();
});

test('an accepted request for points is paid from the selected budget', async ({
  page,
  browser,
  backend,
}) => {
  const colleague = await browser.newPage();
  await openBudgets(colleague, tomas);
  await openBudget(colleague, /^Bug hunt/);
  await getButton(colleague, 'Request points').click();
  await colleague.getByLabel(/Mention your reason/).fill('Three more hunters have joined.');
  const request = 'budget.mutation.create_budget_request_query';
  await backend.injectFaults({ [request]: { lose: 'reply', times: 1 } });
  await getButton(colleague, 'Send').click();
  await getButton(colleague, 'Try Again').click();
  await expect(colleague.getByText('It went through.')).toBeVisible();
  // The first attempt arrived, so "Try Again" must find that out instead of creating a second
  // request.
  expect(await backend.countCalls(request)).toBe(1);

  await openBudgets(page, maya);
  await getButton(page, /^You have budget requests/).click();
  // Two requests by the same person are waiting. The new one comes first, which its reason
  // confirms below.
  await page
    .getByRole('button', { name: /^Tomás Ribeiro/ })
    .first()
    .click();
  await expect(page.getByText('Three more hunters have joined.')).toBeVisible();
  await getButton(page, 'Accept').click();
  await page.getByRole('radio', { name: /^Research week/ }).click();
  // One point more than the selected budget holds. The message names that budget, so the limit
  // must follow the selection.
  await amount(page).fill('601');
  await expect(page.getByRole('alert')).toHaveText('You can give maximum 600 Research week');
  await amount(page).fill('100');
  await getButton(page, 'Send').click();
  await expect(page.getByText('The points are on their way.')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Tomás Ribeiro/ })).toHaveCount(1);
  await page.goBack();
  // 600 - 100 = 500. The same 100 points bring "Bug hunt" to 1300 below.
  await expect(getButton(page, /^Research week/)).toContainText('500');

  await colleague.reload();
  await expect(getButton(colleague, /^Bug hunt/)).toContainText('1300');
});

test('a request is never paid from another budget than the selected one', async ({
  page,
  browser,
  backend,
}) => {
  // Signs in as the same user in a separate context, as a second device would.
  const deleteOnLaptop = async (name: RegExp) => {
    const laptop = await browser.newPage();
    await openBudgets(laptop, maya);
    await openBudget(laptop, name);
    await getButton(laptop, 'More Options').click();
    await getButton(laptop, 'Delete').click();
    await getButton(laptop, 'Yes, Delete').click();
    await expect(getButton(laptop, name)).toHaveCount(0);
    await laptop.close();
  };
  const selectedOption = page.getByRole('radio', { checked: true });
  await openBudgets(page, maya);
  await getButton(page, /^You have budget requests/).click();
  await getButton(page, /^Tomás Ribeiro/).click();
  await getButton(page, 'Accept').click();
  // One budget is already selected when the form opens. The test picks another, so that falling
  // back to the first would be noticed.
  await expect(selectedOption).toHaveCount(1);
  await page.getByRole('radio', { name: /^Guests from other teams/ }).click();
  await amount(page).fill('100');
  await whileAppIsHidden(page, () => deleteOnLaptop(/^Guests from other teams/));
  // The selection must become empty. If the app moved it to a remaining budget, Send would pay
  // from one that the user hasn't chosen.
  await expect(selectedOption).toHaveCount(0);
  await getButton(page, 'Send').click();
  await expect(page.getByRole('alert')).toHaveText('Please select a budget to proceed');
  expect(await backend.countCalls('budget.mutation.approve_budget_query')).toBe(0);

  // The amount of 100 is still in the form, so a new selection is all that is needed: 600 - 100 =
  // 500.
  await page.getByRole('radio', { name: /^Research week/ }).click();
  await getButton(page, 'Send').click();
  await expect(page.getByText('The points are on their way.')).toBeVisible();
  await page.goBack();
  await expect(getButton(page, /^Research week/)).toContainText('500');
});

test('a request that was accepted after a lost response is not reported as missing', async ({
  page,
  browser,
  backend,
}) => {
  await openBudgets(page, tomas);
  await openBudget(page, /^Bug hunt/);
  await getButton(page, 'Request points').click();
  await page.getByLabel(/Mention your reason/).fill('Three more hunters have joined.');
  await backend.injectFaults({
    'budget.mutation.create_budget_request_query': { lose: 'reply', times: 1 },
  });
  await getButton(page, 'Send').click();
  await expect(getButton(page, 'Try Again')).toBeVisible();

  const owner = await browser.newPage();
  await openBudgets(owner, maya);
  await getButton(owner, /^You have budget requests/).click();
  const requestButtons = owner.getByRole('button', { name: /^Tomás Ribeiro/ });
  // The second button shows that the request has arrived, although its sender sees an error.
  await expect(requestButtons).toHaveCount(2);
  await requestButtons.first().click();
  await expect(owner.getByText('Three more hunters have joined.')).toBeVisible();
  await getButton(owner, 'Accept').click();
  await owner.getByRole('radio', { name: /^Research week/ }).click();
  await amount(owner).fill('100');
  await getButton(owner, 'Send').click();
  // The acceptance must be complete before the sender tries again, because the request is then no
  // longer among the waiting ones.
  await expect(requestButtons).toHaveCount(1);

  await getButton(page, 'Try Again').click();
  await expect(page.getByText("We can't tell whether this was sent")).toBeVisible();
  // The balance includes the 100 points, which helps the user judge what has happened.
  await expect(page.getByText('Balance: 1,300 points')).toBeVisible();
});

test('a request that was declined on another device is not reported as accepted', async ({
  page,
  browser,
  backend,
}) => {
  const laptop = await browser.newPage();
  // Both devices open the same request before either answers it. "as const" keeps each pair a
  // tuple, so that "device" has the type of a page and not of a page or a string.
  for (const [device, answer] of [
    [page, 'Accept'],
    [laptop, 'Decline'],
  ] as const) {
    await openBudgets(device, maya);
    await getButton(device, /^You have budget requests/).click();
    await getButton(device, /^Tomás Ribeiro/).click();
    await getButton(device, answer).click();
  }
  await amount(page).fill('100');
  // Unlike a lost reply, a lost request leaves the backend unchanged, so the request is still
  // unanswered after both first attempts.
  const lostRequest = { lose: 'request', times: 1 } as const;
  await backend.injectFaults({
    'budget.mutation.approve_budget_query': lostRequest,
    'budget.mutation.decline_budget_query': lostRequest,
  });
  await getButton(page, 'Send').click();
  await expect(getButton(page, 'Try Again')).toBeVisible();
  await laptop.getByRole('textbox').fill('The party is over.');
  // Start waiting before the click, or the request could be over before anyone listens.
  const rejection = laptop.waitForRequest(/decline_budget_query$/);
  await getButton(laptop, 'Decline').click();
  expect((await rejection).postData()).toContain('The party is over.');
  // Declining is idempotent, so the app sends it again without asking.
  await getButton(laptop, 'Try Again').click();
  // Wait until the decline has gone through, so that the second attempt to accept comes after it.
  await expect(getButton(laptop, /^Tomás Ribeiro/)).toBeHidden();
  await getButton(page, 'Try Again').click();
  await expect(page.getByText('This request has been answered.')).toBeVisible();
});

test('after a lost response, the user decides whether to send the points again', async ({
  page,
  backend,
}) => {
  await openBudgets(page, maya);
  await openBudget(page, /^Buddies/);
  await chooseColleague(page, 'Vikram Nair');
  await backend.injectFaults({ [addPointsOperation]: { lose: 'reply', times: 1 } });
  const sentHeading = page.getByRole('heading', {
    name: '300 points for Vikram Nair from Buddies',
  });
  const sendNextButton = getButton(page, 'Send: 30 points for Vikram Nair from Buddies');
  // A typo: the user meant 30.
  await amount(page).fill('300');
  await getButton(page, 'Send').click();
  await expect(sentHeading).toBeVisible();
  await expect(page.getByText("We can't tell whether this was sent")).toBeVisible();
  // 350 - 300 = 50: the balance reveals that the uncertain payment went through.
  await expect(page.getByText('Balance: 50 points')).toBeVisible();
  await getButton(page, 'Close').click();

  // A new payment to the same person brings the question back. It describes the old payment of 300
  // and offers the new one of 30 as a separate choice.
  await amount(page).fill('30');
  await getButton(page, 'Send').click();
  await expect(sentHeading).toBeVisible();
  await expect(sendNextButton).toBeVisible();
  // The dialog also appears after a reload. Payments to other people work as usual.
  await page.goto('/home/budget');
  await expect(sendNextButton).toBeVisible();
  await getButton(page, 'Close').click();
  await openBudget(page, /^Buddies/);
  await expect(remainingPoints(page)).toHaveText('50 points');
  await chooseColleague(page, 'Ingrid');
  await amount(page).fill('10');
  await getButton(page, 'Send').click();
  await expect(remainingPoints(page)).toHaveText('40 points');
  await chooseColleague(page, 'Vikram Nair');
  await amount(page).fill('30');
  await getButton(page, 'Send').click();
  // The two calls are the 300 points for Vikram and the 10 for Ingrid. Both attempts to send 30
  // are held back by the dialog.
  expect(await backend.countCalls(addPointsOperation)).toBe(2);
  await sendNextButton.click();
  // 40 - 30 = 10, after the user has decided to send.
  await expect(remainingPoints(page)).toHaveText('10 points');
  expect(await backend.countCalls(addPointsOperation)).toBe(3);
});

test('a budget that was created despite a lost response opens for editing, with the latest input', async ({
  page,
  backend,
}) => {
  const creation = 'budget.mutation.add_budget_query';
  // Finds the field on the creation page and on the editing page, because the locator is resolved
  // at each use.
  const name = page.getByRole('textbox', { name: 'Budget Name*' });
  const saveButton = getButton(page, 'Save');
  await openBudgets(page, maya);
  await getButton(page, 'Create New Budget').click();
  await name.fill('Early birds');
  await page.getByLabel('Budget Description*').fill('For all who open up');
  await getButton(page, 'Select an award').click();
  await page.getByRole('checkbox', { name: 'Spotlight' }).click();
  await getButton(page, 'Select').click();
  // A tap on a selected award opens the list, too.
  await page.getByRole('listitem').getByText('Spotlight').click({ force: true });
  await getButton(page, 'Select').click();
  await backend.injectFaults({ [creation]: { lose: 'reply', times: 1 } });
  await saveButton.click();
  await expect(getButton(page, 'Try Again')).toBeVisible();
  // Return from the error to the form and change the name, so that the input differs from what the
  // backend has stored.
  await page.goBack();
  await name.fill('Early birds, Oslo');
  await saveButton.click();
  await expect(page.getByRole('heading', { name: 'Edit Budget' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Create New Budget' })).toBeHidden();
  // The form must show the later name and not the stored "Early birds", or the user's change would
  // be lost.
  await expect(name).toHaveValue('Early birds, Oslo');
  await saveButton.click();
  await expect(getButton(page, /^Early birds, Oslo/)).toBeVisible();
  // The pattern matches the old and the new name, so a count of 1 rules out a second budget under
  // the old one.
  await expect(getButton(page, /^Early birds/)).toHaveCount(1);
  expect(await backend.countCalls(creation)).toBe(1);
});
