import type { Locator, Page } from '@playwright/test';
import { chooseFiles, photo } from './support/chooseFiles';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { openComposer } from './support/newPost';
import { openFeed, openSignedIn } from './support/signIn';
import { expect, maya, test } from './support/test';

/** Sends requests of this operation at once, but holds back their responses. */
async function delayReplies(page: Page, operation: string) {
  const pendingReplies: (() => void)[] = [];
  await page.route(new RegExp(`${operation}$`), async (route) => {
    const response = await route.fetch();
    await new Promise<void>((resolve) => pendingReplies.push(resolve));
    await route.fulfill({ response });
  });
  return {
    pending: pendingReplies,
    release: () => {
      for (const resolve of pendingReplies.splice(0)) resolve();
    },
  };
}

/** Triggers the event of the pull-to-refresh gesture. */
const pullToRefresh = (page: Page) =>
  page
    .locator('ion-refresher')
    .last()
    .evaluate((refresher) =>
      refresher.dispatchEvent(new CustomEvent('ionRefresh', { detail: { complete() {} } })),
    );

test("a clap during a refresh of the feed isn't undone by the older response", async ({ page }) => {
  await openFeed(page);
  // A celebration may come first. It has no such button.
  const likeButton = page.getByRole('article').getByRole('button', { name: /^Like/ }).first();
  const stateBefore = await likeButton.getAttribute('aria-pressed');
  const expectedState = stateBefore === 'true' ? 'false' : 'true';
  const feeds = await delayReplies(page, 'fetch_relevant_feeds');
  await pullToRefresh(page);
  await expect.poll(() => feeds.pending.length).toBeGreaterThan(0);
  await likeButton.click();
  await expect(likeButton).toHaveAttribute('aria-pressed', expectedState);
  const name = await likeButton.getAttribute('aria-label');
  const response = page.waitForResponse(/fetch_relevant_feeds$/);
  feeds.release();
  await (await response).finished();
  // Wait until the list has rendered the response. After a tap, it waits before it moves its rows.
  await page.waitForTimeout(2000);
  await expect(likeButton).toHaveAttribute('aria-pressed', expectedState);
  await expect(likeButton).toHaveAttribute('aria-label', name ?? '');
});

test('the budget list shows the new name of a renamed budget', async ({ page }) => {
  await openSignedIn(page, maya, '/home/budget');
  await getButton(page, /^Launch thank-yous/).click();
  await getButton(page, 'More Options').click();
  await getButton(page, 'Edit Budget').click();
  await page.getByLabel(/^Budget Name/).fill('Ordering heroes');
  await getButton(page, 'Save').click();
  await expect(page.getByText('The budget is changed.')).toBeVisible();
  await page.goBack();
  await expect(getButton(page, /^Ordering heroes/)).toBeVisible();
});

test('a list of a thousand birthdays renders only the visible people, but announces the full number', async ({
  page,
}) => {
  const tags = Array.from({ length: 1000 }, (_, id) => ({ name: `Ann ${id}`, user_id: `${id}` }));
  await page.route(/feed_query_feeds$|fetch_relevant_feeds$/, async (route) => {
    const response = await route.fetch();
    const body = JSON.stringify(await response.json(), (_, value) =>
      value?.post_type ? { ...value, post_type: 'today_birthday', tags } : value,
    );
    await route.fulfill({ response, body });
  });
  await openFeed(page);
  await getButton(page, 'See all').first().click();
  const people = getOpenView(page, 'Celebrating Birthday(1000)').getByRole('listitem');
  await expect(people.first()).toHaveAttribute('aria-setsize', '1000');
  expect(await people.count()).toBeLessThan(50);
});

const photos = ['a', 'b', 'c'].map((name) => photo(`${name}.png`));

async function choosePhotos(page: Page): Promise<void> {
  await openFeed(page);
  await openComposer(page);
  await chooseFiles(getButton(page, 'Photos'), photos);
}

/** Finds a button in the rows of a list, except in those that are being removed. */
const getRowButton = (page: Page, name: RegExp) => getButton(page.locator('li:not([inert])'), name);

/** Lists in which a button removes its row, and the next row moves up. */
const shrinkingLists: Readonly<
  Record<
    string,
    {
      readonly path?: string;
      readonly open?: (page: Page) => Promise<void>;
      /** Finds the rows of the list, or the button in each row. */
      readonly rows: (page: Page) => Locator;
      /** Finds the buttons that remove a row. By default, these are the `rows`. */
      readonly pressed?: (page: Page) => Locator;
    }
  >
> = {
  'requests to join a group': {
    path: '/home/:groupId/requests',
    rows: (page) => getRowButton(page, /^Approve:/),
  },
  'important alerts': {
    path: '/home/importantAlerts',
    rows: (page) => getRowButton(page, /^Archive:/),
  },
  'chosen photos': {
    open: choosePhotos,
    rows: (page) => page.getByRole('img', { name: /^.\.png$/ }),
    pressed: (page) => getButton(page, 'Delete Image'),
  },
  'files of a post': {
    open: async (page) => {
      await choosePhotos(page);
      await getButton(page, 'Next').click();
    },
    rows: (page) => getButton(page, /^Delete .\.png/),
  },
};

for (const [list, { path, open, rows, pressed: pressedButton = rows }] of Object.entries(
  shrinkingLists,
)) {
  test(`a double tap removes one entry: ${list}`, async ({ page, backend }) => {
    await page.clock.install();
    if (open) await open(page);
    else {
      const { groupId } = await backend.fetchExampleIds();
      await openSignedIn(page, maya, path?.replace(':groupId', groupId));
    }
    const target = pressedButton(page).first();
    await target.click({ trial: true });
    // The list renders its first row before the others.
    await rows(page).nth(1).waitFor();
    const count = await rows(page).count();
    const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
    const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
    // On a busy machine, the second tap would come late.
    await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
    await tap();
    await expect(rows(page)).toHaveCount(count - 1);
    await page.clock.runFor(300);
    await tap();
    await page.clock.runFor(5000);
    await expect(rows(page)).toHaveCount(count - 1);
    // A later tap is meant for the next entry.
    await tap();
    await expect(rows(page)).toHaveCount(count - 2);
  });
}

test('users can go down a list, although rows disappear and responses are slow', async ({
  page,
  backend,
}) => {
  await page.clock.install();
  const { groupId } = await backend.fetchExampleIds();
  await openSignedIn(page, maya, `/home/${groupId}/requests`);
  const approveButtons = getRowButton(page, /^Approve:/);
  await approveButtons.first().click({ trial: true });
  const nameOfLast = await approveButtons.nth(2).getAttribute('aria-label');
  const positions = await Promise.all([0, 1].map((row) => approveButtons.nth(row).boundingBox()));
  const decisions = await delayReplies(page, 'action_group_query');
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  for (const [index, position] of positions.entries()) {
    const { x = 0, y = 0, width = 0, height = 0 } = position ?? {};
    await page.touchscreen.tap(x + width / 2, y + height / 2);
    await expect.poll(() => decisions.pending.length).toBe(1);
    await page.clock.runFor(600);
    decisions.release();
    await expect(approveButtons).toHaveCount(2 - index);
    await page.clock.runFor(600);
  }
  await expect(approveButtons).toHaveAccessibleName(nameOfLast ?? '');
  await page.clock.runFor(4000);
  await expect(getButton(page, /^Approve:/)).toHaveCount(1);
});

test('pressing Enter twice removes only one row, although the next row gets the focus', async ({
  page,
  backend,
}) => {
  await page.clock.install();
  const { groupId } = await backend.fetchExampleIds();
  await openSignedIn(page, maya, `/home/${groupId}/requests`);
  const approveButtons = getRowButton(page, /^Approve:/);
  await approveButtons.nth(1).waitFor();
  const count = await approveButtons.count();
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await approveButtons.first().press('Enter');
  await expect(approveButtons).toHaveCount(count - 1);
  await page.clock.runFor(300);
  const focusedButton = page.locator('ion-content button:focus');
  await expect(focusedButton).toBeVisible();
  await page.keyboard.press('Enter');
  await page.clock.runFor(1000);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.clock.resume();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog')).toBeVisible();
});
