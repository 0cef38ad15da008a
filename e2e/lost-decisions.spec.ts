/*
 * Tests that decisions and requests for points take effect once, even if their request or response
 * is lost, late or cut off by a gateway. The submissions say how to fill in and send each form,
 * which messages belong to it and how to check its result. The next steps say what the user does
 * after the fault, and the table of cases joins both into tests. Messages are recorded as they
 * appear and compared later by two patterns, one for the subject and one for the outcome. A
 * separate test at the end covers a form that was changed between two attempts.
 */
import type { Page } from '@playwright/test';
import { fetchBalance, fetchRequestReasons } from './support/backendQueries';
import { chooseRow } from './support/chooseRow';
import { closeWithEscape } from './support/closeWithEscape';
import { fillPath } from './support/fillPath';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import {
  runTestCase,
  type TestCase,
  type TestCases,
  type TestSubmission,
} from './support/lostSubmissions';
import { resolveOutcome } from './support/networkFaults';
import { recordMessages } from './support/recordMessages';
import { openSignedIn } from './support/signIn';
import { switchUser } from './support/switchUser';
import { expect, ingrid, maya, test, tomas } from './support/test';

/** A decision or request that must take effect only once, however often it is sent. */
interface Decision extends TestSubmission {
  /** The title of the message after the page has closed. */
  readonly name: RegExp;
  /**
   * Matched against the same recorded text as the name. The name is anchored at the start and this
   * one at the end, so whatever the app puts between them doesn't matter.
   */
  readonly successMessage: RegExp;
  /** Checks on the page and in the backend that the submission took effect once. */
  readonly expectResult: (page: Page) => Promise<unknown>;
}

/**
 * Approvals and rejections share this operation, so a fault set for it or a count of its calls
 * doesn't tell them apart.
 */
const decision = 'nomination.mutation.update_nomination_query_v1';
const budget = 'Research week';

/** Answers the request of Tomás. Maya has also received one from another colleague. */
async function answerRequest(page: Page, decision: 'Accept' | 'Decline'): Promise<void> {
  await getButton(page, /^Tomás Ribeiro/).click();
  await getButton(page, decision).click();
}

/**
 * Larks is the reason given with the decision. A decision recorded twice would show it twice in
 * the list, so the page with that list must be open.
 */
const expectOneDecision = (page: Page) =>
  expect(page.getByRole('list').getByText('Larks')).toHaveCount(1);

async function isAnswered(page: Page, points: number): Promise<void> {
  expect((await fetchRequestReasons(page, maya.email)).toThem).toHaveLength(1);
  // The budget holds 600 points at first. Accepting 100 once leaves 500, while a second transfer
  // would leave 400 and fail. Declining must leave all 600.
  expect(await fetchBalance(page, maya.email, budget)).toBe(600 - points);
}

const reasonField = (page: Page) => page.getByLabel(/^Mention your reason/);

/** Checks Maya's own requests, newest first, apart from the oldest one, which is sample data. */
async function expectRequests(page: Page, reasons: readonly string[]): Promise<void> {
  const { byThem } = await fetchRequestReasons(page, maya.email);
  // With the sample request cut off the end, one sent request leaves ['Larks']. If it were stored
  // twice, ['Larks', 'Larks'] would remain and fail.
  expect(byThem.slice(0, -1)).toEqual(reasons);
}

const submissions = {
  'an approval': {
    operation: decision,
    path: 'appreciatelist/:nominationId',
    async fillForm(page, name) {
      await getButton(page, 'Approve').click();
      await page.getByLabel('Please enter reason').fill(name);
      await chooseRow(page, 'Select Next Level Approver', ingrid.email);
    },
    submitButton: (page) => getButton(page, 'Approve Nomination'),
    name: /^Approve Nomination: /,
    successMessage: /Nomination approved successfully$/,
    expectResult: expectOneDecision,
  },
  'a rejection': {
    operation: decision,
    path: 'appreciatelist/:nominationId',
    async fillForm(page, name) {
      await getButton(page, 'Decline').click();
      await page.getByLabel('Please enter reason').fill(name);
    },
    submitButton: (page) => getButton(page, 'Decline Nomination'),
    name: /^Decline Nomination: /,
    successMessage: /Nomination declined successfully$/,
    expectResult: expectOneDecision,
  },
  'an accepted request for points': {
    operation: 'budget.mutation.approve_budget_query',
    path: 'budget/pending-budget-request-list',
    // Leaves out the name, because nothing here takes free text. The messages are recognised by
    // points, person and budget instead.
    async fillForm(page) {
      await answerRequest(page, 'Accept');
      await page.getByRole('radio', { name: budget }).click();
      await page.getByPlaceholder('Eg 100').fill('100');
    },
    submitButton: (page) => getButton(page, 'Send'),
    name: /^100 points for Tomás Ribeiro from Research week/,
    successMessage: /The points are on their way\.$|This request has been answered\.$/,
    expectResult: (page) => isAnswered(page, 100),
  },
  'a declined request for points': {
    operation: 'budget.mutation.decline_budget_query',
    path: 'budget/pending-budget-request-list',
    fillForm: (page) => answerRequest(page, 'Decline'),
    // The button that opened this view is called Decline too, so the search is limited to the
    // view.
    submitButton: (page) => getButton(getOpenView(page, 'Decline budget request'), 'Decline'),
    name: /^Decline budget request: Tomás Ribeiro/,
    successMessage: /The request is declined\.$|This request has been answered\.$/,
    expectResult: (page) => isAnswered(page, 0),
  },
  'a request for points': {
    operation: 'budget.mutation.create_budget_request_query',
    path: 'budget/:budgetId/request',
    fillForm: (page, name) => reasonField(page).fill(name),
    submitButton: (page) => getButton(page, 'Send'),
    name: /^Request for points: Larks \(Customer stories\)/,
    successMessage: /Your request is on its way\.$|It went through\.$/,
    expectResult: (page) => expectRequests(page, ['Larks']),
  },
} satisfies Readonly<Record<string, Decision>>;

/** Answers the app's dialogs until it shows the outcome. */
const waitForOutcomeMessage = (
  messages: readonly string[],
  { submission, fault }: TestCase<Decision>,
  page: Page,
) =>
  resolveOutcome(
    page,
    fault,
    () => expect(messages).toContainEqual(expect.stringMatching(submission.successMessage)),
    submission.submitButton(page),
  );

const nextSteps = {
  async 'its page is reloaded'(testCase) {
    const { page, backend, submission, path, start } = testCase;
    // Recording begins before the submission, so that an early message isn't missed.
    const messages = await recordMessages(page);
    await start();
    // After 31 seconds the app doesn't verify the outcome by itself any more.
    await page.clock.fastForward(31_000);
    // The form is closed after the reload. So a late request must arrive before the app asks.
    await backend.finishDelays();
    // Loads a page other than the form's own, so the outcome has to be announced away from the
    // form.
    await page.goto('/home/budget');
    await waitForOutcomeMessage(messages, testCase, page);
    await page.goto(path);
    await submission.expectResult(page);
    // The outcome must be told, but not a second time after the reload.
    expect(messages.filter((message) => submission.name.test(message))).toHaveLength(1);
  },
  async 'it is repeated in a second tab'(testCase) {
    const { page, submission, path, start } = testCase;
    const tab = await page.context().newPage();
    await tab.goto(path);
    // Filled in before the first submission starts. A tab opened later could already show the
    // decision and offer no form to send.
    await submission.fillForm(tab, 'Larks');
    const messages = await recordMessages(page);
    const messagesInTab = await recordMessages(tab);
    await start();
    const submitButton = submission.submitButton(tab);
    await submitButton.click();
    // After the question is closed, the tab may show the decision before the button is pressed again.
    const expectResolved = async () => {
      // A button that is gone counts as resolved. If it is still there, the tab must have told the
      // user that the submission succeeded.
      if (await submitButton.isVisible())
        expect(messagesInTab).toContainEqual(expect.stringMatching(submission.successMessage));
    };
    await resolveOutcome(tab, testCase.fault, expectResolved, submitButton);
    await page.bringToFront();
    await waitForOutcomeMessage(messages, testCase, page);
    await page.goto(path);
    await submission.expectResult(page);
  },
  async 'another user signs in'({ page, backend, submission, start }) {
    await start();
    const dialog = page.getByRole('dialog', { name: submission.name });
    await switchUser(page, dialog, tomas);
    // Starts only after the switch, because messages that Maya saw herself are allowed. Tomás must
    // not see any about her submission.
    const messages = await recordMessages(page);
    await backend.finishDelays();
    await page.clock.fastForward(70_000);
    // Repeated because the jump of 70 seconds may set off further requests, which could be held up
    // as well.
    await backend.finishDelays();
    await expect(dialog).toBeHidden();
    expect(messages.filter((message) => submission.name.test(message))).toEqual([]);
    // The only call is Maya's own. A fault that makes the app send again before the switch
    // wouldn't fit this step.
    expect(await backend.countCalls(submission.operation)).toBe(1);
  },
} satisfies Readonly<Record<string, (testCase: TestCase<Decision>) => Promise<unknown>>>;

const cases: TestCases<typeof submissions, typeof nextSteps> = [
  ['an approval', 'it takes 65 seconds', 'its page is reloaded'],
  ['an approval', 'a gateway times out', 'it is repeated in a second tab'],
  ['a rejection', 'it takes 33 seconds', 'another user signs in'],
  ['a rejection', 'its request is lost', 'its page is reloaded'],
  ['an accepted request for points', 'its response is lost', 'its page is reloaded'],
  ['an accepted request for points', 'it takes 65 seconds', 'it is repeated in a second tab'],
  ['a declined request for points', 'its request is lost', 'another user signs in'],
  ['a declined request for points', 'it takes 33 seconds', 'it is repeated in a second tab'],
  ['a request for points', 'it takes 33 seconds', 'its page is reloaded'],
  ['a request for points', 'its request is lost', 'it is repeated in a second tab'],
];

for (const [name, fault, next] of cases) {
  test(`${name} takes effect only once when ${fault} and ${next}`, ({ page, backend }) =>
    runTestCase<Decision>({ page, backend }, submissions[name], fault, nextSteps[next]));
}

// The first version is stored although its response is lost. The app has to report that and keep
// the new text, rather than take the second version for a repetition of the first.
test('a request for points that was changed after a lost response is sent as a new one', async ({
  page,
  backend,
}) => {
  const { path, operation, submitButton } = submissions['a request for points'];
  await openSignedIn(page, maya, fillPath(path, await backend.fetchExampleIds()));
  await reasonField(page).fill('Larks');
  // Only the first call loses its reply, so the later ones can tell the app what happened.
  await backend.injectFaults({ [operation]: { lose: 'reply', times: 1 } });
  await submitButton(page).click();
  await closeWithEscape(getButton(page, 'Try Again'));
  await reasonField(page).fill('Owls');
  await submitButton(page).click();
  await expect(page.getByRole('dialog', { name: 'Larks' })).toBeVisible();
  await expect(page.getByText('Your earlier version went through.')).toBeVisible();
  await getButton(page, 'Close').click();
  await page.reload();
  // The changed text must outlast the reload, since it hasn't been sent yet.
  await expect(reasonField(page)).toHaveValue('Owls');
  await submitButton(page).click();
  await expect(reasonField(page)).toBeHidden();
  await expectRequests(page, ['Owls', 'Larks']);
});
