/*
 * Tests that created or edited items are saved once when the response to their request fails to
 * arrive or comes late. The submissions describe how to fill in, send and find each kind of item,
 * and the next steps describe what the user does after the fault. The table of cases combines
 * them, and runTestCase gets one submission, fault and step per test. Each step begins with start;
 * then the helpers submit again where needed, wait for the item and count it on a newly loaded
 * page.
 */
import type { Locator, Page } from '@playwright/test';
import { getButton } from './support/getButton';
import {
  runTestCase,
  type TestCase,
  type TestCases,
  type TestSubmission,
} from './support/lostSubmissions';
import { resolveOutcome } from './support/networkFaults';
import { openComposer, postTextField, publishPost } from './support/newPost';
import { recordMessages } from './support/recordMessages';
import { switchUser } from './support/switchUser';
import { expect, test, tomas } from './support/test';

/** An item that users may create or edit twice, because they don't know the outcome. */
interface CreatedItem extends TestSubmission {
  /**
   * Has to find the item in the list on the submission's own page, because expectOnce counts
   * there.
   */
  readonly getItem: (page: Page, name: string) => Locator;
}

const getArticle = (page: Page, name: string) =>
  page.getByRole('article').filter({ hasText: name });

const submissions = {
  'a post': {
    operation: 'feed.mutation.feed_post_query',
    path: 'dashboard',
    async fillForm(page, name) {
      await openComposer(page);
      await postTextField(page).fill(name);
    },
    submitButton: (page) => getButton(page, 'Publish'),
    getItem: getArticle,
  },
  'a comment': {
    operation: 'feed.mutation.comment_post_query',
    path: ':groupId/post/:postId',
    fillForm: (page, name) => page.getByLabel('Add your comment').fill(name),
    submitButton: (page) => getButton(page, 'Send'),
    getItem: getArticle,
  },
  'an edited post': {
    operation: 'feed.mutation.feed_edit_query',
    path: 'dashboard',
    // Publishes the post to be edited, so it has to run before the form is filled in. New items
    // have no such step, and 'another one follows' tells edits from them by it.
    prepare: (page) => publishPost(page, 'Plan: sparrows'),
    async fillForm(page, name) {
      await getArticle(page, 'Plan:').getByRole('button', { name: 'More Options' }).click();
      await getButton(page, 'Edit').click();
      await page.getByLabel('Start a new conversation.').fill(`Plan: ${name}`);
    },
    submitButton: (page) => getButton(page, 'Send'),
    getItem: getArticle,
  },
  'an edited comment': {
    operation: 'feed.mutation.feed_comment_edit_query',
    path: ':groupId/post/:postId',
    async prepare(page) {
      await page.getByLabel('Add your comment').fill('Plan: sparrows');
      await getButton(page, 'Send').click();
      // The comment must be on the page before its menu can be opened for the edit.
      await expect(getArticle(page, 'Plan:')).toBeVisible();
    },
    async fillForm(page, name) {
      // Searches for 'Plan:' alone, because the rest of the text changes with each edit.
      await getArticle(page, 'Plan:').getByRole('button', { name: 'More Options' }).click();
      await getButton(page, 'Edit').click();
      await page.getByLabel('Write a comment').fill(`Plan: ${name}`);
    },
    submitButton: (page) => getButton(page, 'Update'),
    getItem: getArticle,
  },
  'a budget': {
    operation: 'budget.mutation.add_budget_query',
    path: 'budget',
    async fillForm(page, name) {
      await getButton(page, 'Create New Budget').click();
      await page.getByLabel('Budget Name*').fill(name);
      await page.getByLabel('Budget Description*').fill('For all who open up');
      await getButton(page, 'Select an award').click();
      await page.getByRole('checkbox', { name: 'Spotlight' }).click();
      // Confirms the award and ends its selection. The budget itself is only sent with Save.
      await getButton(page, 'Select').click();
    },
    submitButton: (page) => getButton(page, 'Save'),
    getItem: (page, name) => getButton(page, new RegExp(`^${name}`)),
  },
  'a group': {
    operation: 'feed.mutation.create_group_query',
    path: 'myGroups',
    async fillForm(page, name) {
      await getButton(page, 'Create Group').click();
      await page.getByLabel('Group Name*').fill(name);
    },
    submitButton: (page) => getButton(page, 'Publish'),
    getItem: (page, name) => getButton(page, new RegExp(`^${name}`)),
  },
} satisfies Readonly<Record<string, CreatedItem>>;

/**
 * Takes the whole test case, so a step can pass the page of another tab and keep everything else.
 */
async function submit({ page, submission }: TestCase<CreatedItem>, name: string): Promise<void> {
  await submission.fillForm(page, name);
  await submission.submitButton(page).click();
}

/** Answers the app's dialogs until the item is visible. */
async function waitForArrival(
  { page, submission, fault }: TestCase<CreatedItem>,
  name: string,
): Promise<void> {
  // Some forms open the created item.
  const createdItem = page.locator('.ion-page').getByRole('heading', { name, exact: true });
  await resolveOutcome(
    page,
    fault,
    async () => {
      // The list entry and the heading may both match, and a check on two elements would fail. The
      // short timeout ends a vain attempt early.
      await expect(submission.getItem(page, name).or(createdItem).first()).toBeVisible({
        timeout: 1000,
      });
      // A visible item doesn't settle it while the app still offers another try, so both
      // conditions must hold.
      await expect(getButton(page, 'Try Again')).toBeHidden({ timeout: 1000 });
    },
    submission.submitButton(page),
  );
}

async function expectOnce(
  { page, submission, path }: TestCase<CreatedItem>,
  name: string,
): Promise<void> {
  // Loads the page anew, so the count doesn't include what an open form or dialog still shows.
  await page.goto(path);
  await expect(submission.getItem(page, name)).toHaveCount(1);
}

const nextSteps = {
  async 'its page is reloaded'(testCase) {
    await testCase.start();
    const messages = await recordMessages(testCase.page);
    // After 31 seconds the app doesn't verify the outcome by itself any more.
    await testCase.page.clock.fastForward(31_000);
    await testCase.page.reload();
    // The form closes with a toast, which may disappear before a busy machine checks for it.
    const { page, submission, fault } = testCase;
    const expectResolved = async () => {
      const item = submission.getItem(page, 'Larks');
      // Looks at the messages anew on each check. One that has been recorded is enough, even if
      // its toast is gone by now.
      if (messages.length === 0) await expect(item).toBeVisible({ timeout: 1000 });
    };
    await resolveOutcome(page, fault, expectResolved, submission.submitButton(page));
    await expectOnce(testCase, 'Larks');
  },
  async 'it is repeated in a second tab'(testCase) {
    await testCase.start();
    const page = await testCase.page.context().newPage();
    await page.goto(testCase.path);
    // Only the page is exchanged. The second tab sends the same item under the same fault settings
    // as the first.
    await submit({ ...testCase, page }, 'Larks');
    await waitForArrival({ ...testCase, page }, 'Larks');
    await expectOnce(testCase, 'Larks');
  },
  async 'another one follows'(testCase) {
    await testCase.start();
    // The first item has to be settled before the page is left, or its open question could get in
    // the way of the second.
    await waitForArrival(testCase, 'Larks');
    await testCase.page.goto(testCase.path);
    await submit(testCase, 'Owls');
    await waitForArrival(testCase, 'Owls');
    await expectOnce(testCase, 'Owls');
    // The second edit replaces the first one.
    const isEdit = testCase.submission.prepare !== undefined;
    // After a second post, Larks is still there once beside Owls. After a second edit, the article
    // reads 'Plan: Owls' and Larks is found 0 times.
    await expect(testCase.submission.getItem(testCase.page, 'Larks')).toHaveCount(isEdit ? 0 : 1);
  },
  async 'another user signs in'({ page, backend, submission, start }) {
    await start();
    await switchUser(page, page.getByRole('dialog', { name: 'Larks' }), tomas);
    // The starting point is taken after the switch, since the app may have sent the request
    // several times for the first user. From here on the number must stay the same.
    const requestCount = await backend.countCalls(submission.operation);
    await page.clock.fastForward(40_000);
    // Covers toasts and dialogs alike, by the item's name or by the word that tells of its
    // arrival.
    const message = page.locator('ion-toast, ion-modal').filter({ hasText: /arrived|Larks/ });
    await expect(message).toHaveCount(0);
    expect(await backend.countCalls(submission.operation)).toBe(requestCount);
  },
} satisfies Readonly<Record<string, (testCase: TestCase<CreatedItem>) => Promise<unknown>>>;

/**
 * A selection that gives each submission at least two different faults and two different next
 * steps.
 */
const cases: TestCases<typeof submissions, typeof nextSteps> = [
  ['a post', 'its response is lost', 'it is repeated in a second tab'],
  ['a post', 'its request is lost', 'another one follows'],
  ['a post', 'it takes 33 seconds', 'its page is reloaded'],
  ['a comment', 'a gateway times out', 'its page is reloaded'],
  ['a comment', 'it takes 65 seconds', 'it is repeated in a second tab'],
  ['a comment', 'its response is lost', 'another user signs in'],
  ['an edited post', 'a gateway times out', 'another one follows'],
  ['an edited post', 'its request is lost', 'its page is reloaded'],
  ['an edited comment', 'it takes 33 seconds', 'it is repeated in a second tab'],
  ['an edited comment', 'it takes 65 seconds', 'another user signs in'],
  ['a budget', 'its response is lost', 'its page is reloaded'],
  ['a budget', 'a gateway times out', 'another one follows'],
  ['a group', 'it takes 33 seconds', 'its page is reloaded'],
  ['a group', 'its response is lost', 'it is repeated in a second tab'],
];

for (const [name, fault, next] of cases) {
  // Playwright requires different titles within a file, so a row can't be listed twice. The first
  // one reads 'a post is saved only once when its response is lost and it is repeated in a second
  // tab'.
  test(`${name} is saved only once when ${fault} and ${next}`, ({ page, backend }) =>
    runTestCase<CreatedItem>({ page, backend }, submissions[name], fault, nextSteps[next]));
}
