import type { Page } from '@playwright/test';
import { button } from './frame/button';
import { expect, test } from './frame/journey';
import { openSignedIn } from './frame/signIn';

interface Change {
  readonly operation: string;
  readonly at: string;
  /** Up to the last press. */
  readonly prepare: (page: Page) => Promise<unknown>;
  readonly press: string;
  /** What stands there afterwards, once. */
  readonly seen: RegExp;
}

const budgets = '/home/budget';

const changes: Readonly<Record<string, Change>> = {
  'a new budget': {
    operation: 'budget.mutation.add_budget_query',
    at: budgets,
    prepare: async (page) => {
      await button(page, 'Create New Budget').click();
      await page.getByLabel('Budget Name*').fill('Early birds');
      await page.getByLabel('Budget Description*').fill('For all who open up');
      await button(page, 'Select an award').click();
      await page.getByRole('checkbox', { name: 'Spotlight' }).click();
      await button(page, 'Select').click();
    },
    press: 'Save',
    seen: /^Early birds/,
  },
  'an accepted request': {
    operation: 'budget.mutation.approve_budget_query',
    at: budgets,
    prepare: async (page) => {
      await button(page, /^You have budget requests/).click();
      await button(page, /^Tomás Ribeiro/).click();
      await button(page, 'Accept').click();
      await page.getByRole('radio', { name: /^Research week/ }).click();
      await page.getByPlaceholder('Eg 100').fill('100');
    },
    press: 'Send',
    seen: /^Research week.*500 points/,
  },
  'a new group': {
    operation: 'feed.mutation.create_group_query',
    at: '/home/myGroups',
    prepare: async (page) => {
      await button(page, 'Create Group').click();
      await page.getByLabel('Group Name*').fill('Night Owls');
    },
    press: 'Publish',
    seen: /^Night Owls/,
  },
};

test('what was done though its answer got lost is found by “Try Again”, and is there once', async ({
  page,
  company,
}) => {
  await openSignedIn(page);
  for (const [what, { operation, at, prepare, press, seen }] of Object.entries(changes)) {
    await test.step(what, async () => {
      await page.goto(at);
      await prepare(page);
      await company.trouble({ [operation]: { lose: 'reply', times: 1 } });
      await button(page, press).click();
      await button(page, 'Try Again').click();
      await expect(button(page, press)).toBeHidden();
      await page.goto(at);
      await expect(button(page, seen)).toHaveCount(1);
      expect(await company.countOf(operation)).toBe(1);
    });
  }
});
