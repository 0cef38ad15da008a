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

/** Something that people make, and make again when they don't know what has come of it. */
interface CreatedItem extends TestSubmission {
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
      await expect(getArticle(page, 'Plan:')).toBeVisible();
    },
    async fillForm(page, name) {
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

async function submit({ page, submission }: TestCase<CreatedItem>, name: string): Promise<void> {
  await submission.fillForm(page, name);
  await submission.submitButton(page).click();
}

/** Until it is there. */
async function waitForArrival(
  { page, submission, fault }: TestCase<CreatedItem>,
  name: string,
): Promise<void> {
  // Some open what they have made.
  const createdItem = page.locator('.ion-page').getByRole('heading', { name, exact: true });
  await resolveOutcome(page, fault, async () => {
    await expect(submission.getItem(page, name).or(createdItem).first()).toBeVisible({
      timeout: 1000,
    });
    await expect(getButton(page, 'Try Again')).toBeHidden({ timeout: 1000 });
  });
}

async function expectOnce(
  { page, submission, address }: TestCase<CreatedItem>,
  name: string,
): Promise<void> {
  await page.goto(address);
  await expect(submission.getItem(page, name)).toHaveCount(1);
}

const nextSteps = {
  async 'its page is loaded again'(testCase) {
    await testCase.start();
    const messages = await recordMessages(testCase.page);
    // For half a minute, the app would find out by itself what has become of it.
    await testCase.page.clock.fastForward(31_000);
    await testCase.page.reload();
    // Its form closes with a message, which a busy journey may come too late to see.
    await resolveOutcome(testCase.page, testCase.fault, async () => {
      const seen = testCase.submission.getItem(testCase.page, 'Larks');
      if (messages.length === 0) await expect(seen).toBeVisible({ timeout: 1000 });
    });
    await expectOnce(testCase, 'Larks');
  },
  async 'it is begun anew in a second tab'(testCase) {
    await testCase.start();
    const page = await testCase.page.context().newPage();
    await page.goto(testCase.address);
    await submit({ ...testCase, page }, 'Larks');
    await waitForArrival({ ...testCase, page }, 'Larks');
    await expectOnce(testCase, 'Larks');
  },
  async 'another one follows'(testCase) {
    await testCase.start();
    await waitForArrival(testCase, 'Larks');
    await testCase.page.goto(testCase.address);
    await submit(testCase, 'Owls');
    await waitForArrival(testCase, 'Owls');
    await expectOnce(testCase, 'Owls');
    // An edit takes the place of the one before.
    const isEdit = testCase.submission.prepare !== undefined;
    await expect(testCase.submission.getItem(testCase.page, 'Larks')).toHaveCount(isEdit ? 0 : 1);
  },
  async 'somebody else signs in'({ page, backend, submission, start }) {
    await start();
    await switchUser(page, page.getByRole('dialog', { name: 'Larks' }), tomas);
    const sent = await backend.countCalls(submission.operation);
    await page.clock.fastForward(40_000);
    const message = page.locator('ion-toast, ion-modal').filter({ hasText: /arrived|Larks/ });
    await expect(message).toHaveCount(0);
    expect(await backend.countCalls(submission.operation)).toBe(sent);
  },
} satisfies Readonly<Record<string, (testCase: TestCase<CreatedItem>) => Promise<unknown>>>;

const cases: TestCases<typeof submissions, typeof nextSteps> = [
  ['a post', 'its answer is lost', 'it is begun anew in a second tab'],
  ['a post', 'it is lost itself', 'another one follows'],
  ['a post', 'it takes 33 seconds', 'its page is loaded again'],
  ['a comment', 'a gateway gives up while the service goes on', 'its page is loaded again'],
  ['a comment', 'it takes 65 seconds', 'it is begun anew in a second tab'],
  ['a comment', 'its answer is lost', 'somebody else signs in'],
  ['an edited post', 'a gateway gives up while the service goes on', 'another one follows'],
  ['an edited post', 'it is lost itself', 'its page is loaded again'],
  ['an edited comment', 'it takes 33 seconds', 'it is begun anew in a second tab'],
  ['an edited comment', 'it takes 65 seconds', 'somebody else signs in'],
  ['a budget', 'its answer is lost', 'its page is loaded again'],
  ['a budget', 'a gateway gives up while the service goes on', 'another one follows'],
  ['a group', 'it takes 33 seconds', 'its page is loaded again'],
  ['a group', 'its answer is lost', 'it is begun anew in a second tab'],
];

for (const [what, how, next] of cases) {
  test(`${what} is there once, though ${how}, and ${next}`, ({ page, backend }) =>
    runTestCase<CreatedItem>({ page, backend }, submissions[what], how, nextSteps[next]));
}
