import type { Page } from '@playwright/test';
import { whileAway } from './frame/away';
import { button } from './frame/button';
import { expect, maya, test, tomas } from './frame/journey';
import { openSignedIn } from './frame/signIn';

const amount = (page: Page) => page.getByPlaceholder('Eg 100');
const given = 'budget.mutation.add_points_query';

async function openBudgets(page: Page, account: typeof maya): Promise<void> {
  await openSignedIn(page, account, '/home/budget');
  await expect(page.getByRole('heading', { name: 'My Budgets' })).toBeVisible();
}

async function openBudget(page: Page, name: RegExp): Promise<void> {
  await button(page, name).click();
  await expect(button(page, 'Share Point(s)')).toBeVisible();
}

/** What the page on top says that is left. */
const left = (page: Page) => page.getByText(/^[\d,]+ Point\(s\)$/);

async function chooseColleague(page: Page, name: string): Promise<void> {
  await button(page, 'Share Point(s)').click();
  await page.getByRole('textbox', { name: 'Search' }).fill(name);
  await page.getByRole('radio', { name }).click();
  await button(page, 'Next').click();
}

test('every budget can be reached and deleted; after a look at one the list is where it was, with what is left', async ({
  page,
  company,
}) => {
  await openBudgets(page, maya);
  const last = button(page, /^Photo of the month/);
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(last).toBeInViewport({ timeout: 200 });
  }).toPass();
  await expect(last).toContainText('60');
  // A page that still moves in takes no press, and what is pressed then is scrolled about.
  await last.click({ trial: true });
  const place = (await last.boundingBox())?.y;

  await openBudget(page, /^Photo of the month/);
  await chooseColleague(page, 'Vikram Nair');
  await amount(page).fill('15');
  await button(page, 'Send').click();
  await expect(amount(page)).toBeHidden();
  await expect(left(page)).toHaveText('45 Point(s)');
  await page.goBack();
  await expect(last).toContainText('45');
  expect((await last.boundingBox())?.y).toBe(place);

  await company.trouble({ 'budget.mutation.delete_budget_query': { lose: 'reply', times: 1 } });
  const own = button(page, /^Buddies/);
  await openBudget(page, /^Buddies/);
  await button(page, 'More Options').click();
  await button(page, 'Delete').click();
  await button(page, 'Yes, Delete').click();
  await button(page, 'Try Again').click();
  await expect(page.getByRole('heading', { name: 'My Budgets' })).toBeVisible();
  await expect(last).toBeVisible();
  await expect(own).toHaveCount(0);
});

test('an amount that can’t be given is told at its field, and nothing is sent', async ({
  page,
  company,
}) => {
  await openBudgets(page, maya);
  await openBudget(page, /^Awards, Product and Design/);
  await chooseColleague(page, 'Vikram Nair');
  const problem = page.getByRole('alert');
  await button(page, 'Send').click();
  await expect(problem).toHaveText('Please enter a whole number above 0');
  for (const typed of ['0', '0.5', '1e2', '-5', 'five']) {
    await amount(page).fill(typed);
    await expect(amount(page)).toHaveValue(typed);
    await button(page, 'Send').click();
    await expect(problem).toHaveText('Please enter a whole number above 0');
  }
  await amount(page).fill('900');
  await button(page, 'Send').click();
  await expect(problem).toHaveText('You can give maximum 500 Point(s)');
  expect(await company.countOf(given)).toBe(0);

  await amount(page).fill('500');
  // An impatient finger gives nothing twice.
  await button(page, 'Send').dblclick();
  await expect(left(page)).toHaveText('0 Point(s)');
  expect(await company.countOf(given)).toBe(1);
});

test('a co-owner gets points, returns some and is removed, and both people see the same', async ({
  page,
  browser,
}) => {
  const colleague = await browser.newPage();
  await openBudgets(page, maya);
  await openBudgets(colleague, tomas);
  const budget = /^Launch thank-yous/;
  const theirs = button(colleague, budget);
  await expect(button(page, budget)).toContainText('2450');
  await expect(theirs).toContainText('400');

  const openCoOwner = async () => {
    await page.getByText('Budget Co-Owners').click();
    await button(page, /^Tomás Ribeiro/).click();
  };
  await openBudget(page, budget);
  await openCoOwner();
  await button(page, /^Add Budget/).click();
  await amount(page).fill('50');
  await button(page, 'Add Point(s)').click();
  await expect(left(page)).toHaveText('2,400 Point(s)');
  await expect(button(page, /^Tomás Ribeiro/)).toContainText('450');
  // Coming back to the app loads what has changed.
  await colleague.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(theirs).toContainText('450');

  await button(page, /^Tomás Ribeiro/).click();
  await button(page, /^Deduct Point/).click();
  await expect(page.getByText('Max Limit 450')).toBeVisible();
  await amount(page).fill('150');
  await button(page, 'Deduct Point(s)').click();
  await expect(left(page)).toHaveText('2,550 Point(s)');
  await colleague.reload();
  await expect(theirs).toContainText('300');

  await button(page, /^Tomás Ribeiro/).click();
  await button(page, /^Remove Tomás/).click();
  await button(page, 'Yes, Remove Tomás').click();
  await expect(button(page, budget)).toContainText('2850');
  await colleague.reload();
  await expect(colleague.getByText('Everyday thanks')).toBeVisible();
  await expect(theirs).toBeHidden();
});

test('a request for points is paid from the budget that the owner chooses', async ({
  page,
  browser,
  company,
}) => {
  const colleague = await browser.newPage();
  await openBudgets(colleague, tomas);
  await openBudget(colleague, /^Bug hunt/);
  await button(colleague, 'Request Point(s)').click();
  await colleague.getByLabel(/Mention your reason/).fill('Three more hunters have joined.');
  const request = 'budget.mutation.create_budget_request_query';
  await company.trouble({ [request]: { lose: 'reply', times: 1 } });
  await button(colleague, 'Send').click();
  await button(colleague, 'Try Again').click();
  await expect(colleague.getByText('It has arrived.')).toBeVisible();
  expect(await company.countOf(request)).toBe(1);

  await openBudgets(page, maya);
  await button(page, /^You have budget requests/).click();
  await page
    .getByRole('button', { name: /^Tomás Ribeiro/ })
    .first()
    .click();
  await expect(page.getByText('Three more hunters have joined.')).toBeVisible();
  await button(page, 'Accept').click();
  await page.getByRole('radio', { name: /^Research week/ }).click();
  await amount(page).fill('601');
  await expect(page.getByRole('alert')).toHaveText('You can give maximum 600 Research week');
  await amount(page).fill('100');
  await button(page, 'Send').click();
  await expect(page.getByText('The points are on their way.')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Tomás Ribeiro/ })).toHaveCount(1);
  await page.goBack();
  await expect(button(page, /^Research week/)).toContainText('500');

  await colleague.reload();
  await expect(button(colleague, /^Bug hunt/)).toContainText('1300');
});

test('a request is never paid from another budget than the selected one', async ({
  page,
  browser,
  company,
}) => {
  const deleteOnLaptop = async (name: RegExp) => {
    const laptop = await browser.newPage();
    await openBudgets(laptop, maya);
    await openBudget(laptop, name);
    await button(laptop, 'More Options').click();
    await button(laptop, 'Delete').click();
    await button(laptop, 'Yes, Delete').click();
    await expect(button(laptop, name)).toHaveCount(0);
    await laptop.close();
  };
  const selected = page.getByRole('radio', { checked: true });
  await openBudgets(page, maya);
  await button(page, /^You have budget requests/).click();
  await button(page, /^Tomás Ribeiro/).click();
  await button(page, 'Accept').click();
  await expect(selected).toHaveCount(1);
  await page.getByRole('radio', { name: /^Guests from other teams/ }).click();
  await amount(page).fill('100');
  await whileAway(page, () => deleteOnLaptop(/^Guests from other teams/));
  await expect(selected).toHaveCount(0);
  await button(page, 'Send').click();
  await expect(page.getByRole('alert')).toHaveText('Please select a budget to proceed');
  expect(await company.countOf('budget.mutation.approve_budget_query')).toBe(0);

  await page.getByRole('radio', { name: /^Research week/ }).click();
  await button(page, 'Send').click();
  await expect(page.getByText('The points are on their way.')).toBeVisible();
  await page.goBack();
  await expect(button(page, /^Research week/)).toContainText('500');
});

test('a lost request that its owner has answered already is not reported as missing', async ({
  page,
  browser,
  company,
}) => {
  await openBudgets(page, tomas);
  await openBudget(page, /^Bug hunt/);
  await button(page, 'Request Point(s)').click();
  await page.getByLabel(/Mention your reason/).fill('Three more hunters have joined.');
  await company.trouble({
    'budget.mutation.create_budget_request_query': { lose: 'reply', times: 1 },
  });
  await button(page, 'Send').click();
  await expect(button(page, 'Try Again')).toBeVisible();

  const owner = await browser.newPage();
  await openBudgets(owner, maya);
  await button(owner, /^You have budget requests/).click();
  const requests = owner.getByRole('button', { name: /^Tomás Ribeiro/ });
  await expect(requests).toHaveCount(2);
  await requests.first().click();
  await expect(owner.getByText('Three more hunters have joined.')).toBeVisible();
  await button(owner, 'Accept').click();
  await owner.getByRole('radio', { name: /^Research week/ }).click();
  await amount(owner).fill('100');
  await button(owner, 'Send').click();
  await expect(requests).toHaveCount(1);

  await button(page, 'Try Again').click();
  await expect(page.getByText('nothing here can tell whether this has arrived')).toBeVisible();
  await expect(page.getByText('Balance: 1,300 Point(s)')).toBeVisible();
});

test('a request that another device has declined is not told as accepted', async ({
  page,
  browser,
  company,
}) => {
  const laptop = await browser.newPage();
  for (const [device, answer] of [
    [page, 'Accept'],
    [laptop, 'Decline'],
  ] as const) {
    await openBudgets(device, maya);
    await button(device, /^You have budget requests/).click();
    await button(device, /^Tomás Ribeiro/).click();
    await button(device, answer).click();
  }
  await amount(page).fill('100');
  const lost = { lose: 'request', times: 1 } as const;
  await company.trouble({
    'budget.mutation.approve_budget_query': lost,
    'budget.mutation.decline_budget_query': lost,
  });
  await button(page, 'Send').click();
  await expect(button(page, 'Try Again')).toBeVisible();
  await button(laptop, 'Decline').click();
  // A no can't arrive twice, so nothing more is asked.
  await button(laptop, 'Try Again').click();
  await expect(button(laptop, /^Tomás Ribeiro/)).toBeHidden();
  await button(page, 'Try Again').click();
  await expect(page.getByText('This request has been answered.')).toBeVisible();
});

test('of points whose answer got lost nobody can tell whether they went: the user reads what they were and decides', async ({
  page,
  company,
}) => {
  await openBudgets(page, maya);
  await openBudget(page, /^Buddies/);
  await chooseColleague(page, 'Vikram Nair');
  await company.trouble({ [given]: { lose: 'reply', times: 1 } });
  const sent = page.getByRole('heading', { name: '300 Point(s) for Vikram Nair from Buddies' });
  const next = button(page, 'Send: 30 Point(s) for Vikram Nair from Buddies');
  // A slip: it should have been 30.
  await amount(page).fill('300');
  await button(page, 'Send').click();
  await expect(sent).toBeVisible();
  await expect(page.getByText('nothing here can tell whether this has arrived')).toBeVisible();
  await expect(page.getByText('Balance: 50 Point(s)')).toBeVisible();
  await button(page, 'Close').click();

  await amount(page).fill('30');
  await button(page, 'Send').click();
  await expect(sent).toBeVisible();
  await expect(next).toBeVisible();
  // The same is told to whoever begins anew; somebody else can be given points as usual.
  await page.goto('/home/budget');
  await openBudget(page, /^Buddies/);
  await expect(left(page)).toHaveText('50 Point(s)');
  await chooseColleague(page, 'Ingrid');
  await amount(page).fill('10');
  await button(page, 'Send').click();
  await expect(left(page)).toHaveText('40 Point(s)');
  await chooseColleague(page, 'Vikram Nair');
  await amount(page).fill('30');
  await button(page, 'Send').click();
  expect(await company.countOf(given)).toBe(2);
  await next.click();
  await expect(left(page)).toHaveText('10 Point(s)');
  expect(await company.countOf(given)).toBe(3);
});

test('a new budget that has arrived after all opens for editing, with what was changed since', async ({
  page,
  company,
}) => {
  const creation = 'budget.mutation.add_budget_query';
  const name = page.getByRole('textbox', { name: 'Budget Name*' });
  const save = button(page, 'Save');
  await openBudgets(page, maya);
  await button(page, 'Create New Budget').click();
  await name.fill('Early birds');
  await page.getByLabel('Budget Description*').fill('For all who open up');
  await button(page, 'Select an award').click();
  await page.getByRole('checkbox', { name: 'Spotlight' }).click();
  await button(page, 'Select').click();
  await company.trouble({ [creation]: { lose: 'reply', times: 1 } });
  await save.click();
  await expect(button(page, 'Try Again')).toBeVisible();
  await page.goBack();
  await name.fill('Early birds, Oslo');
  await save.click();
  await expect(page.getByRole('heading', { name: 'Edit Budget' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Create New Budget' })).toBeHidden();
  await expect(name).toHaveValue('Early birds, Oslo');
  await save.click();
  await expect(button(page, /^Early birds, Oslo/)).toBeVisible();
  await expect(button(page, /^Early birds/)).toHaveCount(1);
  expect(await company.countOf(creation)).toBe(1);
});
