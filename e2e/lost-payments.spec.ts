import type { Page } from '@playwright/test';
import { whileAway } from './frame/away';
import { balanceOf } from './frame/backend';
import { button } from './frame/button';
import { CompanyControl } from './frame/company';
import { expect, maya, test, tomas } from './frame/journey';
import { goWrong, type MishapName } from './frame/mishaps';
import { openFeed, openSignedIn, signIn, signOut } from './frame/signIn';
import { toldMessages } from './frame/toldMessages';

const payment = 'budget.mutation.add_points_query';
const budget = 'Launch thank-yous';

const named = (points: number) => `${points} Point(s) for Tomás Ribeiro from ${budget}`;
/** The question what shall become of a payment of which nobody knows whether it has arrived. */
const question = (page: Page, points: number) =>
  page.getByRole('heading', { name: named(points), exact: true });

async function give(page: Page, points: number): Promise<void> {
  await page.goto('/home/budget');
  await button(page, new RegExp(`^${budget}`)).click();
  await share(page, points);
}

/** Starts on the page of the budget. */
async function share(page: Page, points: number, person = 'Tomás Ribeiro'): Promise<void> {
  await button(page, 'Share Point(s)').click();
  await page.getByRole('textbox', { name: 'Search' }).fill(person);
  await page.getByRole('radio', { name: person }).click();
  await button(page, 'Next').click();
  await page.getByPlaceholder('Eg 100').fill(String(points));
  await button(page, 'Send').click();
}

interface Case {
  readonly how: MishapName;
  /** What Maya does after she has sent Tomás 50 points. */
  readonly next: (page: Page) => Promise<unknown>;
  /** How many he has got in the end. */
  readonly arrived: number;
}

const cases: Readonly<Record<string, Case>> = {
  'sent again by her word': {
    how: 'it is lost itself',
    next: async (page) => {
      await expect(question(page, 50)).toBeVisible();
      await button(page, 'Send Again').click();
      await expect(page.getByPlaceholder('Eg 100')).toBeHidden();
    },
    arrived: 50,
  },
  'she notices the new balance in time': {
    how: 'a gateway gives up while the service goes on',
    next: async (page) => {
      await expect(page.getByText('Balance: 2,450 Point(s)')).toBeVisible();
      await new CompanyControl(page.request).rest();
      await button(page, 'Send Again').click();
      await expect(page.getByText('Balance: 2,400 Point(s)')).toBeVisible();
      await button(page, 'Close').click();
    },
    arrived: 50,
  },
  'she loads the page again': {
    how: 'it takes 33 seconds',
    next: async (page) => {
      await page.goto('/home/budget');
      await expect(question(page, 50)).toBeVisible();
      await button(page, 'Close').click();
    },
    arrived: 50,
  },
  'she begins anew in a second tab': {
    how: 'a gateway gives up while the service goes on',
    next: async (page) => {
      await expect(question(page, 50)).toBeVisible();
      const tab = await page.context().newPage();
      await give(tab, 50);
      await expect(question(tab, 50)).toBeVisible();
      await tab.close();
    },
    arrived: 50,
  },
  'she gives him another amount': {
    how: 'it takes 65 seconds',
    next: async (page) => {
      await expect(question(page, 50)).toBeVisible();
      await button(page, 'Close').click();
      await give(page, 30);
      await expect(question(page, 50)).toBeVisible();
      await button(page, `Send: ${named(30)}`).click();
      await expect(page.getByPlaceholder('Eg 100')).toBeHidden();
    },
    arrived: 80,
  },
};

for (const [what, { how, next, arrived }] of Object.entries(cases)) {
  test(`a payment goes only as often as its sender wants, though ${how}: ${what}`, async ({
    page,
    company,
  }) => {
    const before = await balanceOf(page, tomas.email, budget);
    await page.clock.install();
    await openSignedIn(page, maya);
    await goWrong(page, how, payment, () => give(page, 50));
    await next(page);
    await company.rest();
    expect(await balanceOf(page, tomas.email, budget)).toBe(before + arrived);
  });
}

test('whoever signs in next learns nothing of a payment that gets lost, and sends it to nobody', async ({
  page,
  company,
}) => {
  const before = await balanceOf(page, tomas.email, budget);
  await openSignedIn(page, maya);
  await company.trouble({ [payment]: { delay: 60_000, lose: 'request', times: 1 } });
  await give(page, 50);
  const lost = page.waitForEvent('requestfailed', (each) => each.url().endsWith(payment));
  const profile = button(page, 'Profile');
  for (const below of ['Next', 'Share Point(s)', 'Create New Budget', 'Profile']) {
    await page.goBack();
    await expect(button(page, below)).toBeVisible();
  }
  await signOut(page);
  await signIn(page, tomas);
  await expect(profile).toBeVisible();
  await company.rest();
  await lost;
  await profile.click();
  await expect(button(page, 'Logout')).toBeVisible();
  await expect(question(page, 50)).toBeHidden();
  expect(await balanceOf(page, tomas.email, budget)).toBe(before);
});

test('of a payment whose tab has closed, its sender is told in the next one', async ({
  page,
  context,
  company,
}) => {
  await page.clock.install();
  await openFeed(page);
  const tab = await context.newPage();
  await company.trouble({ [payment]: { delay: 60_000, times: 1 } });
  await whileAway(page, async () => {
    await give(tab, 50);
    await expect.poll(() => company.countOf(payment)).toBe(1);
    await tab.close();
  });
  // Until then, its answer may still come.
  await page.clock.fastForward(31_000);
  await expect(question(page, 50)).toBeVisible();
});

test('the user can read the outcome of each payment, even if all responses arrive together', async ({
  page,
  company,
}) => {
  await openSignedIn(page, maya, '/home/budget');
  await button(page, new RegExp(`^${budget}`)).click();
  const toasts = await toldMessages(page);
  await company.trouble({ [payment]: { delay: 60_000 } });
  const all = await balanceOf(page, maya.email, budget);
  const payments = [
    ['Tomás Ribeiro', 10],
    ['Ingrid Sørensen', all],
    ['Kwame Mensah', all],
    ['Noor Haddad', 20],
  ] as const;
  for (const [index, [person, points]] of payments.entries()) {
    if (index > 0) await leaveForm(page);
    await share(page, points, person);
    await expect.poll(() => company.countOf(payment)).toBe(index + 1);
  }
  // The form of the last payment is still open. It closes below the first dialog.
  await company.rest();
  for (const person of ['Ingrid Sørensen', 'Kwame Mensah']) {
    const rejection = page.getByRole('alertdialog').filter({ hasText: person });
    await expect(rejection).toContainText('holds only');
    await expect(page.getByPlaceholder('Eg 100')).toBeHidden();
    await button(rejection, 'OK').click();
  }
  await expect.poll(() => toasts).toContainEqual(expect.stringContaining(named(10)));
  expect(toasts).toHaveLength(2);
});

async function leaveForm(page: Page): Promise<void> {
  await expect(async () => {
    await page.goBack();
    await expect(button(page, 'Share Point(s)')).toBeVisible({ timeout: 1000 });
  }).toPass();
}
