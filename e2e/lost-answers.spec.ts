import type { Locator, Page } from '@playwright/test';
import type { Trouble } from '../service/troubles';
import { button } from './frame/button';
import type { CompanyControl } from './frame/company';
import { expect, maya, test, tomas } from './frame/journey';
import { opened } from './frame/opened';
import { publishPost } from './frame/publishPost';
import { openSignedIn, signIn } from './frame/signIn';

/** Something that people do, and do again when they don't know what has come of it. */
interface Deed {
  readonly operation: string;
  /** Where it is done and seen, as an address with names such as ":postId". */
  readonly at: string;
  /** What it changes, where it is no new thing. The next one then takes its place. */
  readonly prepare?: (page: Page) => Promise<unknown>;
  /** Up to the last press. */
  readonly enter: (page: Page, name: string) => Promise<unknown>;
  readonly press: string;
  readonly seen: (page: Page, name: string) => Locator;
}

const article = (page: Page, name: string) => page.getByRole('article').filter({ hasText: name });

const deeds = {
  'a post': {
    operation: 'feed.mutation.feed_post_query',
    at: '/',
    async enter(page, name) {
      await button(page, 'Appreciate').click();
      await button(page, 'Create post').click();
      await page.getByLabel('What do you want to talk about?').fill(name);
    },
    press: 'Publish',
    seen: article,
  },
  'a comment': {
    operation: 'feed.mutation.comment_post_query',
    at: '/home/:groupId/post/:postId',
    enter: (page, name) => page.getByLabel('Add your comment').fill(name),
    press: 'Send',
    seen: article,
  },
  'an edited post': {
    operation: 'feed.mutation.feed_edit_query',
    at: '/',
    prepare: (page) => publishPost(page, 'Plan: sparrows'),
    async enter(page, name) {
      await article(page, 'Plan:').getByRole('button', { name: 'More Options' }).click();
      await button(page, 'Edit').click();
      await page.getByLabel('Start a new conversation.').fill(`Plan: ${name}`);
    },
    press: 'Send',
    seen: article,
  },
  'an edited comment': {
    operation: 'feed.mutation.feed_comment_edit_query',
    at: '/home/:groupId/post/:postId',
    async prepare(page) {
      await page.getByLabel('Add your comment').fill('Plan: sparrows');
      await button(page, 'Send').click();
      await expect(article(page, 'Plan:')).toBeVisible();
    },
    async enter(page, name) {
      await article(page, 'Plan:').getByRole('button', { name: 'More Options' }).click();
      await button(page, 'Edit').click();
      await page.getByLabel('Write a comment').fill(`Plan: ${name}`);
    },
    press: 'Update',
    seen: article,
  },
  'a budget': {
    operation: 'budget.mutation.add_budget_query',
    at: '/home/budget',
    async enter(page, name) {
      await button(page, 'Create New Budget').click();
      await page.getByLabel('Budget Name*').fill(name);
      await page.getByLabel('Budget Description*').fill('For all who open up');
      await button(page, 'Select an award').click();
      await page.getByRole('checkbox', { name: 'Spotlight' }).click();
      await button(page, 'Select').click();
    },
    press: 'Save',
    seen: (page, name) => button(page, new RegExp(`^${name}`)),
  },
  'a group': {
    operation: 'feed.mutation.create_group_query',
    at: '/home/myGroups',
    async enter(page, name) {
      await button(page, 'Create Group').click();
      await page.getByLabel('Group Name*').fill(name);
    },
    press: 'Publish',
    seen: (page, name) => button(page, new RegExp(`^${name}`)),
  },
} satisfies Readonly<Record<string, Deed>>;

interface Mishap extends Trouble {
  /** The app's clock goes ahead meanwhile, so that the journey needn't wait. */
  readonly passes?: number;
}

const mishaps = {
  'its answer is lost': { lose: 'reply' },
  'it is lost itself': { lose: 'request' },
  'a gateway gives up while the service goes on': { cutShort: true, delay: 3000 },
  'it takes 33 seconds': { delay: 3000, passes: 31_000 },
  'it takes 65 seconds': { delay: 9000, passes: 31_000 },
} satisfies Readonly<Record<string, Mishap>>;

/** A deed that goes wrong, and the person who does it. */
interface Scene {
  readonly page: Page;
  readonly company: CompanyControl;
  readonly deed: Deed;
  readonly mishap: Mishap;
  readonly address: string;
}

async function start({ page, deed }: Scene, name: string): Promise<void> {
  await deed.enter(page, name);
  await button(page, deed.press).click();
}

/** Answers what the app asks, until it is there. Whoever knows that it got lost sends it again. */
async function settle(
  { page, deed, mishap }: Scene,
  name: string,
  end = deed.seen(page, name),
): Promise<void> {
  const answers = mishap.lose === 'request' ? ['Send Again', 'Try Again'] : ['Try Again'];
  // Some open what they have made.
  const made = page.locator('.ion-page').getByRole('heading', { name, exact: true });
  await expect(async () => {
    for (const answer of answers) {
      if (await button(page, answer).isVisible()) await button(page, answer).click();
    }
    await expect(end.or(made).first()).toBeVisible({ timeout: 1000 });
    await expect(button(page, 'Try Again')).toBeHidden({ timeout: 1000 });
  }).toPass();
}

async function isThere({ page, deed, address }: Scene, name: string): Promise<void> {
  await page.goto(address);
  await expect(deed.seen(page, name)).toHaveCount(1);
}

/** What people do next, before they know what has come of it. */
const sequels = {
  async 'its page is loaded again'(scene, name) {
    await scene.page.reload();
    // Its form closes with a message.
    const told = scene.page.locator('ion-toast .toast-message');
    await settle(scene, name, scene.deed.seen(scene.page, name).or(told));
    await isThere(scene, name);
  },
  async 'it is begun anew in a second tab'(scene, name) {
    const page = await scene.page.context().newPage();
    await page.goto(scene.address);
    await start({ ...scene, page }, name);
    await settle({ ...scene, page }, name);
    await isThere(scene, name);
  },
  async 'another one follows'(scene, name) {
    await settle(scene, name);
    await scene.page.goto(scene.address);
    // Until nothing of the first can arrive any more, an edit would wait.
    await scene.company.rest();
    await scene.page.clock.fastForward(70_000);
    await start(scene, 'Owls');
    await settle(scene, 'Owls');
    await isThere(scene, 'Owls');
    await expect(scene.deed.seen(scene.page, name)).toHaveCount(scene.deed.prepare ? 0 : 1);
  },
  async 'somebody else signs in'({ page, company, deed }) {
    const sent = await company.countOf(deed.operation);
    await page.goto('/');
    const question = page.getByRole('dialog', { name: 'Larks' });
    await page.addLocatorHandler(question, () => page.keyboard.press('Escape'));
    await button(page, 'Profile').click();
    await button(page, 'Logout').click();
    await button(opened(page, 'Are you sure?'), 'Logout').click();
    await page.removeLocatorHandler(question);
    await signIn(page, tomas);
    await expect(button(page, 'Profile')).toBeVisible();
    await page.clock.fastForward(40_000);
    const told = page.locator('ion-toast, ion-modal').filter({ hasText: /arrived|Larks/ });
    await expect(told).toHaveCount(0);
    expect(await company.countOf(deed.operation)).toBe(sent);
  },
} satisfies Readonly<Record<string, (scene: Scene, name: string) => Promise<unknown>>>;

const cases: readonly (readonly [
  what: keyof typeof deeds,
  how: keyof typeof mishaps,
  next: keyof typeof sequels,
])[] = [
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
  test(`${what} is there once, though ${how}, and ${next}`, async ({ page, company }) => {
    const deed: Deed = deeds[what];
    const { operation, at, prepare } = deed;
    const mishap: Mishap = mishaps[how];
    const { passes = 0, ...trouble } = mishap;
    const examples = await company.examples();
    const address = at.replace(/:(\w+)/g, (_, name) => encodeURIComponent(examples[name]));
    const scene = { page, company, deed, mishap, address };
    await page.clock.install();
    await openSignedIn(page, maya, address);
    await prepare?.(page);
    await company.trouble({ [operation]: { ...trouble, times: 1 } });
    await start(scene, 'Larks');
    await expect.poll(() => company.countOf(operation)).toBe(1);
    if (passes) await page.clock.fastForward(passes);
    await sequels[next](scene, 'Larks');
  });
}
