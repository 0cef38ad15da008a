/*
 * Tests that something made in the app exists exactly once after its request has met with a
 * mishap. Each row of the table picks a deed, a mishap and a sequel by name, and becomes one test
 * that play runs. A sequel gets a scene, calls its start first, and then goes on as a person
 * would. Three of the sequels end with a count on a freshly loaded page; the one with the new
 * person checks that nothing more is shown or sent.
 */
import type { Locator, Page } from '@playwright/test';
import { button } from './frame/button';
import { handOver } from './frame/handOver';
import { expect, test, tomas } from './frame/journey';
import { type Cases, type Deed, play, type Scene } from './frame/lostDeeds';
import { settle } from './frame/mishaps';
import { publishPost, startPost, words } from './frame/newPost';
import { toldMessages } from './frame/toldMessages';

/** Something that people make, and make again when they don't know what has come of it. */
interface Made extends Deed {
  readonly seen: (page: Page, name: string) => Locator;
}

/**
 * Matches a part of the text, so 'Larks' also finds an edited article that reads 'Plan: Larks'.
 * That lets posts, comments and edits share this one locator.
 */
const article = (page: Page, name: string) => page.getByRole('article').filter({ hasText: name });

const deeds = {
  'a post': {
    operation: 'feed.mutation.feed_post_query',
    at: 'dashboard',
    async enter(page, name) {
      await startPost(page);
      await words(page).fill(name);
    },
    press: (page) => button(page, 'Publish'),
    seen: article,
  },
  'a comment': {
    operation: 'feed.mutation.comment_post_query',
    at: ':groupId/post/:postId',
    enter: (page, name) => page.getByLabel('Add your comment').fill(name),
    press: (page) => button(page, 'Send'),
    seen: article,
  },
  'an edited post': {
    operation: 'feed.mutation.feed_edit_query',
    at: 'dashboard',
    // Puts up the post that enter then edits, so it must come first. That a deed has this step at
    // all also marks it as an edit in 'another one follows'.
    prepare: (page) => publishPost(page, 'Plan: sparrows'),
    async enter(page, name) {
      await article(page, 'Plan:').getByRole('button', { name: 'More Options' }).click();
      await button(page, 'Edit').click();
      // The text keeps its 'Plan:' at the front, because the next edit finds the article by it:
      // 'Plan: sparrows' becomes 'Plan: Larks', then 'Plan: Owls'.
      await page.getByLabel('Start a new conversation.').fill(`Plan: ${name}`);
    },
    press: (page) => button(page, 'Send'),
    seen: article,
  },
  'an edited comment': {
    operation: 'feed.mutation.feed_comment_edit_query',
    at: ':groupId/post/:postId',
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
    press: (page) => button(page, 'Update'),
    seen: article,
  },
  'a budget': {
    operation: 'budget.mutation.add_budget_query',
    at: 'budget',
    async enter(page, name) {
      await button(page, 'Create New Budget').click();
      await page.getByLabel('Budget Name*').fill(name);
      await page.getByLabel('Budget Description*').fill('For all who open up');
      await button(page, 'Select an award').click();
      await page.getByRole('checkbox', { name: 'Spotlight' }).click();
      await button(page, 'Select').click();
    },
    press: (page) => button(page, 'Save'),
    // More text may follow the name on the button, so only its beginning is matched. The name goes
    // into the pattern unescaped, which suits plain words such as Larks.
    seen: (page, name) => button(page, new RegExp(`^${name}`)),
  },
  'a group': {
    operation: 'feed.mutation.create_group_query',
    at: 'myGroups',
    async enter(page, name) {
      await button(page, 'Create Group').click();
      await page.getByLabel('Group Name*').fill(name);
    },
    press: (page) => button(page, 'Publish'),
    seen: (page, name) => button(page, new RegExp(`^${name}`)),
  },
} satisfies Readonly<Record<string, Made>>;

async function make({ page, deed }: Scene<Made>, name: string): Promise<void> {
  await deed.enter(page, name);
  await deed.press(page).click();
}

/** Until it is there. */
async function arrival({ page, deed, how }: Scene<Made>, name: string): Promise<void> {
  // Some open what they have made.
  const made = page.locator('.ion-page').getByRole('heading', { name, exact: true });
  await settle(page, how, async () => {
    // The entry and the heading of an opened page may both be there, and Playwright refuses to
    // check two elements as one, hence first().
    await expect(deed.seen(page, name).or(made).first()).toBeVisible({ timeout: 1000 });
    await expect(button(page, 'Try Again')).toBeHidden({ timeout: 1000 });
  });
}

async function isThere({ page, deed, address }: Scene<Made>, name: string): Promise<void> {
  await page.goto(address);
  // Fails on a missing item as well as on a second one, which a repeated request could leave
  // behind.
  await expect(deed.seen(page, name)).toHaveCount(1);
}

const sequels = {
  async 'its page is loaded again'(scene) {
    await scene.start();
    const told = await toldMessages(scene.page);
    // For half a minute, the app would find out by itself what has become of it.
    await scene.page.clock.fastForward(31_000);
    await scene.page.reload();
    // Its form closes with a message, which a busy journey may come too late to see.
    await settle(scene.page, scene.how, async () => {
      const seen = scene.deed.seen(scene.page, 'Larks');
      // Either sign will do here: a recorded message or the item itself. The strict count follows
      // in isThere.
      if (told.length === 0) await expect(seen).toBeVisible({ timeout: 1000 });
    });
    await isThere(scene, 'Larks');
  },
  async 'it is begun anew in a second tab'(scene) {
    await scene.start();
    // A page of the same context shares cookies and local storage with the first one, as a real
    // second tab would.
    const page = await scene.page.context().newPage();
    await page.goto(scene.address);
    await make({ ...scene, page }, 'Larks');
    await arrival({ ...scene, page }, 'Larks');
    await isThere(scene, 'Larks');
  },
  async 'another one follows'(scene) {
    await scene.start();
    await arrival(scene, 'Larks');
    await scene.page.goto(scene.address);
    await make(scene, 'Owls');
    await arrival(scene, 'Owls');
    await isThere(scene, 'Owls');
    // An edit takes the place of the one before.
    const isEdit = scene.deed.prepare !== undefined;
    // With posts, Larks and Owls stand side by side, so Larks still counts 1. With edited posts,
    // the one article now reads 'Plan: Owls', so Larks counts 0.
    await expect(scene.deed.seen(scene.page, 'Larks')).toHaveCount(isEdit ? 0 : 1);
  },
  async 'somebody else signs in'({ page, company, deed, start }) {
    await start();
    await handOver(page, page.getByRole('dialog', { name: 'Larks' }), tomas);
    // Counted after the hand-over, so it doesn't matter how many requests went out until then.
    // Only one sent in Tomás's time would raise the number.
    const sent = await company.countOf(deed.operation);
    await page.clock.fastForward(40_000);
    const told = page.locator('ion-toast, ion-modal').filter({ hasText: /arrived|Larks/ });
    await expect(told).toHaveCount(0);
    expect(await company.countOf(deed.operation)).toBe(sent);
  },
} satisfies Readonly<Record<string, (scene: Scene<Made>) => Promise<unknown>>>;

/**
 * Fourteen chosen rows instead of every combination. Each deed has at least two of them, and each
 * mishap and each sequel comes up at least twice, which is worth keeping when rows change.
 */
const cases: Cases<typeof deeds, typeof sequels> = [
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
  test(`${what} is there once, though ${how}, and ${next}`, ({ page, company }) =>
    play<Made>({ page, company }, deeds[what], how, sequels[next]));
}
