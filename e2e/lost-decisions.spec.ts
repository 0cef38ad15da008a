import type { Page } from '@playwright/test';
import { addressOf } from './frame/addressOf';
import { balanceOf, requestsOf } from './frame/backend';
import { button } from './frame/button';
import { chooseRow } from './frame/chooseRow';
import { handOver } from './frame/handOver';
import { expect, ingrid, maya, test, tomas } from './frame/journey';
import { type Cases, type Deed, play, type Scene } from './frame/lostDeeds';
import { settle } from './frame/mishaps';
import { openAnew } from './frame/openAnew';
import { opened } from './frame/opened';
import { openSignedIn } from './frame/signIn';
import { toldMessages } from './frame/toldMessages';

/** What counts once, however often it is sent. */
interface Decision extends Deed {
  /** What the app calls it when its page has closed. */
  readonly name: RegExp;
  readonly told: RegExp;
  /** What is there once it is done. */
  readonly judge: (page: Page) => Promise<unknown>;
}

const decision = 'nomination.mutation.update_nomination_query_v1';
const budget = 'Research week';

/** Tomás has asked Maya for points, and so has another colleague. */
async function answer(page: Page, how: 'Accept' | 'Decline'): Promise<void> {
  await button(page, /^Tomás Ribeiro/).click();
  await button(page, how).click();
}

const isDecided = (page: Page) => expect(page.getByRole('list').getByText('Larks')).toHaveCount(1);

async function isAnswered(page: Page, points: number): Promise<void> {
  expect((await requestsOf(page, maya.email)).toThem).toHaveLength(1);
  expect(await balanceOf(page, maya.email, budget)).toBe(600 - points);
}

const reasonFor = (page: Page) => page.getByLabel(/^Mention your reason/);

/** The newest first; one stands there from the beginning. */
async function hasAsked(page: Page, reasons: readonly string[]): Promise<void> {
  const { byThem } = await requestsOf(page, maya.email);
  expect(byThem.slice(0, -1)).toEqual(reasons);
}

const deeds = {
  'an approval': {
    operation: decision,
    at: 'appreciatelist/:nominationId',
    async enter(page, name) {
      await button(page, 'Approve').click();
      await page.getByLabel('Please enter reason').fill(name);
      await chooseRow(page, 'Select Next Level Approver', ingrid.email);
    },
    press: (page) => button(page, 'Approve Nomination'),
    name: /^Approve Nomination: /,
    told: /Nomination approved successfully$/,
    judge: isDecided,
  },
  'a refusal': {
    operation: decision,
    at: 'appreciatelist/:nominationId',
    async enter(page, name) {
      await button(page, 'Decline').click();
      await page.getByLabel('Please enter reason').fill(name);
    },
    press: (page) => button(page, 'Decline Nomination'),
    name: /^Decline Nomination: /,
    told: /Nomination declined successfully$/,
    judge: isDecided,
  },
  'a yes to a request for points': {
    operation: 'budget.mutation.approve_budget_query',
    at: 'budget/pending-budget-request-list',
    async enter(page) {
      await answer(page, 'Accept');
      await page.getByRole('radio', { name: budget }).click();
      await page.getByPlaceholder('Eg 100').fill('100');
    },
    press: (page) => button(page, 'Send'),
    name: /^100 Point\(s\) for Tomás Ribeiro from Research week/,
    told: /The points are on their way\.$|This request has been answered\.$/,
    judge: (page) => isAnswered(page, 100),
  },
  'a no to a request for points': {
    operation: 'budget.mutation.decline_budget_query',
    at: 'budget/pending-budget-request-list',
    enter: (page) => answer(page, 'Decline'),
    press: (page) => button(opened(page, 'Decline budget request'), 'Decline'),
    name: /^Decline budget request: Tomás Ribeiro/,
    told: /The request is declined\.$|This request has been answered\.$/,
    judge: (page) => isAnswered(page, 0),
  },
  'a request for points': {
    operation: 'budget.mutation.create_budget_request_query',
    at: 'budget/:budgetId/request',
    enter: (page, name) => reasonFor(page).fill(name),
    press: (page) => button(page, 'Send'),
    name: /^Request for Point\(s\): Larks \(Customer stories\)/,
    told: /Your request is on its way\.$|It has arrived\.$/,
    judge: (page) => hasAsked(page, ['Larks']),
  },
} satisfies Readonly<Record<string, Decision>>;

/** Until the app has told what has come of it. */
const isTold = (told: readonly string[], { deed, how }: Scene<Decision>, page: Page) =>
  settle(page, how, () => expect(told).toContainEqual(expect.stringMatching(deed.told)));

const sequels = {
  async 'its page is loaded again'(scene) {
    const { page, deed, address, start } = scene;
    const told = await toldMessages(page);
    await start();
    // For half a minute, the app would find out by itself what has become of it.
    await page.clock.fastForward(31_000);
    await openAnew(page, '/home/budget');
    await isTold(told, scene, page);
    await openAnew(page, address);
    await deed.judge(page);
    expect(told.filter((message) => deed.name.test(message))).toHaveLength(1);
  },
  async 'it is done in a second tab as well'(scene) {
    const { page, deed, address, start } = scene;
    const tab = await page.context().newPage();
    await tab.goto(address);
    await deed.enter(tab, 'Larks');
    const told = await toldMessages(page);
    const toldThere = await toldMessages(tab);
    await start();
    await deed.press(tab).click();
    await isTold(toldThere, scene, tab);
    await page.bringToFront();
    await isTold(told, scene, page);
    await openAnew(page, address);
    await deed.judge(page);
  },
  async 'somebody else signs in'({ page, company, deed, start }) {
    await start();
    const question = page.getByRole('dialog', { name: deed.name });
    await handOver(page, question, tomas);
    const told = await toldMessages(page);
    await company.rest();
    await page.clock.fastForward(70_000);
    await company.rest();
    await expect(question).toBeHidden();
    expect(told.filter((message) => deed.name.test(message))).toEqual([]);
    expect(await company.countOf(deed.operation)).toBe(1);
  },
} satisfies Readonly<Record<string, (scene: Scene<Decision>) => Promise<unknown>>>;

const cases: Cases<typeof deeds, typeof sequels> = [
  ['an approval', 'it takes 65 seconds', 'its page is loaded again'],
  [
    'an approval',
    'a gateway gives up while the service goes on',
    'it is done in a second tab as well',
  ],
  ['a refusal', 'it takes 33 seconds', 'somebody else signs in'],
  ['a refusal', 'it is lost itself', 'its page is loaded again'],
  ['a yes to a request for points', 'its answer is lost', 'its page is loaded again'],
  ['a yes to a request for points', 'it takes 65 seconds', 'it is done in a second tab as well'],
  ['a no to a request for points', 'it is lost itself', 'somebody else signs in'],
  ['a no to a request for points', 'it takes 33 seconds', 'it is done in a second tab as well'],
  ['a request for points', 'it takes 33 seconds', 'its page is loaded again'],
  ['a request for points', 'it is lost itself', 'it is done in a second tab as well'],
];

for (const [what, how, next] of cases) {
  test(`${what} counts once, though ${how}, and ${next}`, ({ page, company }) =>
    play<Decision>({ page, company }, deeds[what], how, sequels[next]));
}

test('a request for points that has arrived after all is told by its words; those written since are another one', async ({
  page,
  company,
}) => {
  const { at, operation, press } = deeds['a request for points'];
  await openSignedIn(page, maya, addressOf(at, await company.examples()));
  await reasonFor(page).fill('Larks');
  await company.trouble({ [operation]: { lose: 'reply', times: 1 } });
  await press(page).click();
  await expect(button(page, 'Try Again')).toBeVisible();
  await page.keyboard.press('Escape');
  await reasonFor(page).fill('Owls');
  await press(page).click();
  await expect(page.getByRole('dialog', { name: 'Larks' })).toBeVisible();
  await expect(page.getByText('It has arrived.')).toBeVisible();
  await button(page, 'Close').click();
  await page.reload();
  await expect(reasonFor(page)).toHaveValue('Owls');
  await press(page).click();
  await expect(reasonFor(page)).toBeHidden();
  await hasAsked(page, ['Owls', 'Larks']);
});
