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
  /** Up to the last press. Each time it goes by another name. */
  readonly enter: (page: Page, name: string) => Promise<unknown>;
  readonly press: string;
  readonly seen: (page: Page, name: string) => Locator;
}

const article = (page: Page, name: string) => page.getByRole('article').filter({ hasText: name });

const deeds: Readonly<Record<string, Deed>> = {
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
    async enter(page, name) {
      if ((await article(page, 'Plan:').count()) === 0) await publishPost(page, 'Plan: sparrows');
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
    async enter(page, name) {
      if ((await article(page, 'Plan:').count()) === 0) {
        await page.getByLabel('Add your comment').fill('Plan: sparrows');
        await button(page, 'Send').click();
      }
      await article(page, 'Plan:').last().click();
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
};

interface Mishap extends Trouble {
  /** The app's clock goes ahead meanwhile, so that the journey needn't wait. */
  readonly passes?: number;
}

const mishaps: Readonly<Record<string, Mishap>> = {
  'its answer is lost': { lose: 'reply' },
  'it is lost itself': { lose: 'request' },
  'a gateway gives up while the service goes on': { cutShort: true, delay: 3000 },
  'it takes 33 seconds': { delay: 3000, passes: 31_000 },
  'it takes 65 seconds': { delay: 9000, passes: 31_000 },
};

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
async function settle({ page, deed, mishap }: Scene, name: string): Promise<void> {
  const answers = mishap.lose === 'request' ? ['Send Again', 'Try Again'] : ['Try Again'];
  await expect(async () => {
    for (const answer of answers) {
      if (await button(page, answer).isVisible()) await button(page, answer).click();
    }
    await expect(deed.seen(page, name)).toHaveCount(1, { timeout: 1000 });
  }).toPass();
}

async function isThereOnce({ page, deed, address }: Scene, name: string): Promise<void> {
  await page.goto(address);
  await expect(deed.seen(page, name)).toHaveCount(1);
}

/** What people do next, before they know what has come of it. */
const sequels: Readonly<Record<string, (scene: Scene, name: string) => Promise<unknown>>> = {
  async 'its page is loaded again'(scene, name) {
    await scene.page.reload();
    await settle(scene, name);
    await isThereOnce(scene, name);
  },
  async 'it is begun anew in a second tab'(scene, name) {
    const page = await scene.page.context().newPage();
    await page.goto(scene.address);
    await start({ ...scene, page }, name);
    await settle({ ...scene, page }, name);
    await isThereOnce(scene, name);
  },
  async 'another one follows'(scene, name) {
    await settle(scene, name);
    await scene.page.goto(scene.address);
    await start(scene, 'Owls');
    await isThereOnce(scene, 'Owls');
    await isThereOnce(scene, name);
  },
  async 'somebody else signs in'({ page, company, deed }) {
    const sent = await company.countOf(deed.operation);
    await page.goto('/');
    await button(page, 'Profile').click();
    await button(page, 'Logout').click();
    await button(opened(page, 'Are you sure?'), 'Logout').click();
    await signIn(page, tomas);
    await expect(button(page, 'Profile')).toBeVisible();
    await page.clock.fastForward(40_000);
    const told = page.locator('ion-toast, ion-modal').filter({ hasText: /arrived|Larks/ });
    await expect(told).toHaveCount(0);
    expect(await company.countOf(deed.operation)).toBe(sent);
  },
};

/** Each deed meets each mishap, and each mishap has all of the sequels. */
for (const [place, [what, deed]] of Object.entries(deeds).entries()) {
  for (const [turn, [how, mishap]] of Object.entries(mishaps).entries()) {
    const all = Object.entries(sequels);
    const [next, goOn] = all[(place + turn) % all.length] as (typeof all)[number];
    test(`${what}: ${how}, and ${next}`, async ({ page, company }) => {
      const { operation, at } = deed;
      const { passes = 0, ...trouble } = mishap;
      const examples = await company.examples();
      const address = at.replace(/:(\w+)/g, (_, name) => encodeURIComponent(examples[name]));
      const scene = { page, company, deed, mishap, address };
      await page.clock.install();
      await openSignedIn(page, maya, address);
      await company.trouble({ [operation]: { ...trouble, times: 1 } });
      await start(scene, 'Larks');
      await expect.poll(() => company.countOf(operation)).toBe(1);
      if (passes) await page.clock.fastForward(passes);
      await goOn(scene, 'Larks');
    });
  }
}
