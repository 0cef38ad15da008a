import type { Page } from '@playwright/test';
import type { Trouble } from '../service/troubles';
import { balanceOf } from './frame/backend';
import { button } from './frame/button';
import { expect, maya, test, tomas } from './frame/journey';
import { opened } from './frame/opened';
import { openSignedIn, signIn } from './frame/signIn';

const payment = 'budget.mutation.add_points_query';
const budget = 'Launch thank-yous';

const named = (points: number) => `${points} Point(s) for Tomás Ribeiro from ${budget}`;
/** The question what shall become of a payment of which nobody knows whether it has arrived. */
const question = (page: Page, points: number) =>
  page.getByRole('heading', { name: named(points), exact: true });

async function give(page: Page, points: number): Promise<void> {
  await page.goto('/home/budget');
  await button(page, new RegExp(`^${budget}`)).click();
  await button(page, 'Share Point(s)').click();
  await page.getByRole('textbox', { name: 'Search' }).fill(tomas.email);
  await page.getByRole('radio', { name: 'Tomás Ribeiro' }).click();
  await button(page, 'Next').click();
  await page.getByPlaceholder('Eg 100').fill(String(points));
  const sent = page.waitForRequest((each) => each.url().endsWith(payment)).catch(() => {});
  await button(page, 'Send').click();
  await Promise.race([sent, question(page, 50).waitFor()]);
}

interface Case {
  readonly trouble: Trouble;
  /** What Maya does after she has sent Tomás 50 points. */
  readonly next: (page: Page) => Promise<unknown>;
  /** How many he has got in the end. */
  readonly arrived: number;
}

const replyLost: Trouble = { lose: 'reply', times: 1 };
const requestLost: Trouble = { lose: 'request', times: 1 };
/** A gateway gives up at once, and the service goes on. */
const late: Trouble = { cutShort: true, delay: 3000, times: 1 };

const cases: Readonly<Record<string, Case>> = {
  'it is lost on the way, and sent again by her word': {
    trouble: requestLost,
    next: async (page) => {
      await expect(question(page, 50)).toBeVisible();
      await button(page, 'Send Again').click();
      await expect(page.getByPlaceholder('Eg 100')).toBeHidden();
    },
    arrived: 50,
  },
  'she loads the page again while it is on its way': {
    trouble: { delay: 4000, times: 1 },
    next: async (page) => {
      await page.goto('/home/budget');
      await expect(question(page, 50)).toBeVisible();
      await button(page, 'Close').click();
    },
    arrived: 50,
  },
  'it arrives late, and she begins anew in a second tab': {
    trouble: late,
    next: async (page) => {
      await expect(question(page, 50)).toBeVisible();
      const tab = await page.context().newPage();
      await give(tab, 50);
      await expect(question(tab, 50)).toBeVisible();
      await tab.close();
    },
    arrived: 50,
  },
  'its answer is lost, and she gives him another amount': {
    trouble: replyLost,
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
  'she signs out, and he signs in on the same device': {
    trouble: { delay: 12_000, lose: 'request', times: 1 },
    next: async (page) => {
      const lost = page.waitForEvent('requestfailed', (each) => each.url().endsWith(payment));
      const profile = button(page, 'Profile');
      const logout = button(page, 'Logout');
      for (const below of ['Next', 'Share Point(s)', 'Create New Budget', 'Profile']) {
        await page.goBack();
        await expect(button(page, below)).toBeVisible();
      }
      await profile.click();
      await logout.click();
      await button(opened(page, 'Are you sure?'), 'Logout').click();
      await signIn(page, tomas);
      await lost;
      await profile.click();
      await expect(logout).toBeVisible();
      await expect(question(page, 50)).toBeHidden();
    },
    arrived: 0,
  },
};

for (const [what, { trouble, next, arrived }] of Object.entries(cases)) {
  test(`a payment goes only as often as its sender wants, though ${what}`, async ({
    page,
    company,
  }) => {
    const before = await balanceOf(page, tomas.email, budget);
    await openSignedIn(page, maya);
    await company.trouble({ [payment]: trouble });
    await give(page, 50);
    await next(page);
    await expect.poll(() => balanceOf(page, tomas.email, budget)).toBe(before + arrived);
  });
}

test('an accepted request whose answer is lost is found by “Try Again”, and is paid once', async ({
  page,
  company,
}) => {
  const acceptance = 'budget.mutation.approve_budget_query';
  await openSignedIn(page, maya, '/home/budget');
  await button(page, /^You have budget requests/).click();
  await button(page, /^Tomás Ribeiro/).click();
  await button(page, 'Accept').click();
  await page.getByRole('radio', { name: /^Research week/ }).click();
  await page.getByPlaceholder('Eg 100').fill('100');
  await company.trouble({ [acceptance]: { lose: 'reply', times: 1 } });
  await button(page, 'Send').click();
  await button(page, 'Try Again').click();
  await expect(page.getByText('This request has been answered.')).toBeVisible();
  expect(await balanceOf(page, maya.email, 'Research week')).toBe(500);
  expect(await company.countOf(acceptance)).toBe(1);
});
