/*
 * Checks that lists stay correct while they change under the user's hands: late responses, double
 * taps, rows that move up, and very long lists. The tests control the timing themselves.
 * `delayReplies` holds responses until the test releases them, `tapCenter` remembers a position
 * before the rows move, and the paused page clock sets the time between two taps. The order of
 * measuring, acting and releasing is therefore what each test is about.
 */
import type { Locator, Page } from '@playwright/test';
import { chooseFiles, photo } from './support/chooseFiles';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { openComposer } from './support/newPost';
import { openFeed, openSignedIn } from './support/signIn';
import { expect, maya, test } from './support/test';

/** Sends requests of this operation at once, but holds back their responses. */
async function delayReplies(page: Page, operation: string) {
  // Each entry is the resolver of one handler that waits below. It is added after the backend has
  // answered, so the length counts requests that the backend has processed but whose result the
  // page hasn't seen.
  const pendingReplies: (() => void)[] = [];
  await page.route(new RegExp(`${operation}$`), async (route) => {
    const response = await route.fetch();
    await new Promise<void>((resolve) => pendingReplies.push(resolve));
    await route.fulfill({ response });
  });
  return {
    pending: pendingReplies,
    // `splice(0)` empties the same array that callers see as `pending`, so the next held request
    // counts as 1 again. The route stays active, and requests that come later are held too.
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
  // From here on, the backend has already answered with the state before the clap. A click before
  // this point could be part of the response, and the test would prove nothing.
  await expect.poll(() => feeds.pending.length).toBeGreaterThan(0);
  await likeButton.click();
  await expect(likeButton).toHaveAttribute('aria-pressed', expectedState);
  const name = await likeButton.getAttribute('aria-label');
  // Starts to listen before the release, because the response could otherwise arrive unnoticed.
  const response = page.waitForResponse(/fetch_relevant_feeds$/);
  feeds.release();
  await (await response).finished();
  // Wait until the list has rendered the response.
  await page.waitForTimeout(300);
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
    // The replacer sees each value of the response at any depth and turns every object with a
    // `post_type` into a birthday post with all 1000 people. The inserted tags have no
    // `post_type`, so they pass unchanged.
    const body = JSON.stringify(await response.json(), (_, value) =>
      value?.post_type ? { ...value, post_type: 'today_birthday', tags } : value,
    );
    await route.fulfill({ response, body });
  });
  await openFeed(page);
  await getButton(page, 'See all').first().click();
  const people = getOpenView(page, 'Celebrating Birthday(1000)').getByRole('listitem');
  await expect(people.first()).toHaveAttribute('aria-setsize', '1000');
  // `count` doesn't wait, but the check above has already seen a rendered row. The limit is only
  // far below 1000, not the exact number of rows.
  expect(await people.count()).toBeLessThan(50);
});

const photos = ['a', 'b', 'c'].map((name) => photo(`${name}.png`));

async function choosePhotos(page: Page): Promise<void> {
  await openFeed(page);
  await openComposer(page);
  await chooseFiles(getButton(page, 'Photos'), photos);
}

/** Forms in which a button removes an entry, and the next one moves to its place. */
const shrinkingLists: Readonly<
  Record<
    string,
    {
      /**
       * Must lead to a form with three entries, because the test counts down from 3.
       * `deleteButtons` may be the entries themselves, as for the files of a post.
       */
      readonly open: (page: Page) => Promise<void>;
      readonly entries: (page: Page) => Locator;
      readonly deleteButtons: (page: Page) => Locator;
    }
  >
> = {
  'selected photos': {
    open: choosePhotos,
    entries: (page) => page.getByRole('img', { name: /^.\.png$/ }),
    deleteButtons: (page) => getButton(page, 'Delete Image'),
  },
  'files of a post': {
    open: async (page) => {
      await choosePhotos(page);
      await getButton(page, 'Next').click();
    },
    entries: (page) => getButton(page, /^Delete .\.png/),
    deleteButtons: (page) => getButton(page, /^Delete .\.png/),
  },
};

for (const [list, { open, entries, deleteButtons }] of Object.entries(shrinkingLists)) {
  test(`a double tap removes one entry: ${list}`, async ({ page }) => {
    await page.clock.install();
    await open(page);
    const target = deleteButtons(page).first();
    // A trial click waits until the button is ready and no longer moves, but doesn't press it.
    // Only then is its position worth measuring.
    await target.click({ trial: true });
    await expect(entries(page)).toHaveCount(3);
    const tap = await tapCenter(target);
    // On a busy machine, the second tap would come late.
    await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
    await tap();
    await expect(entries(page)).toHaveCount(2);
    // The second tap comes 300 ms after the first in page time and hits the button that moved up,
    // but must not remove anything. Another 1000 ms give a wrong removal time to show. The third
    // tap at the same place comes 1300 ms after the first and counts again: 3, 2, 2, 1 entries.
    await page.clock.runFor(300);
    await tap();
    await page.clock.runFor(1000);
    await expect(entries(page)).toHaveCount(2);
    // A later tap is meant for the next entry.
    await tap();
    await expect(entries(page)).toHaveCount(1);
  });
}

/** Returns a function that taps the current position of an element, even if something else has moved there. */
async function tapCenter(element: Locator): Promise<() => Promise<void>> {
  // Measured once, now. The returned function neither looks for the element again nor scrolls to
  // it. A box at x = 300, y = 200 with a size of 40 by 20 is tapped at 320, 210.
  const { x = 0, y = 0, width = 0, height = 0 } = (await element.boundingBox()) ?? {};
  return () => element.page().touchscreen.tap(x + width / 2, y + height / 2);
}

test('users who go down a list of requests always hit the right person', async ({
  page,
  browser,
  backend,
}) => {
  const { groupId } = await backend.fetchExampleIds();
  const path = `/home/${groupId}/requests`;
  await openSignedIn(page, maya, path);
  const buttonsOf = (admin: Page) => getButton(admin, /^Approve:/);
  await expect(buttonsOf(page)).toHaveCount(3);
  const names = await buttonsOf(page).evaluateAll((buttons) =>
    buttons.map((button) => button.getAttribute('aria-label') ?? ''),
  );
  // Both positions are measured before the first tap. If an answered row disappeared at once, the
  // second tap would miss its person.
  const [first, second] = await Promise.all(names.map((name) => tapCenter(getButton(page, name))));
  const decisions = await delayReplies(page, 'action_group_query');
  await first?.();
  await expect.poll(() => decisions.pending.length).toBe(1);
  decisions.release();
  await expect(page.getByText('Approved', { exact: true })).toBeVisible();
  // The second tap of a slow double tap does nothing.
  await first?.();

  // `browser.newPage` creates a separate context, so the held route of the first page doesn't
  // apply to this admin, and the answer goes through at once.
  const otherAdmin = await browser.newPage();
  await openSignedIn(otherAdmin, maya, path);
  await getButton(otherAdmin, names[1] ?? '').click();
  await expect(otherAdmin.getByText('Approved', { exact: true })).toBeVisible();
  await second?.();
  // The release above has emptied the list, so this is the second person's request alone. A
  // request from the repeated first tap would be held as well and make it two.
  await expect.poll(() => decisions.pending.length).toBe(1);
  decisions.release();
  await expect(page.getByText('This request has been answered.')).toBeVisible();

  // Pull to refresh removes the answered rows at once. The response must not move the last one.
  const requests = await delayReplies(page, 'group_get_req_list');
  await pullToRefresh(page);
  await expect(page.getByText('Approved', { exact: true })).toBeHidden();
  await expect.poll(() => requests.pending.length).toBe(1);
  await expect(buttonsOf(page)).toHaveAccessibleName(names[2] ?? '');
  // The removal has moved the last row, so it is measured again, but before the response arrives.
  // If the response moved it once more, the tap would miss and no decision would become pending.
  const third = await tapCenter(buttonsOf(page));
  const response = page.waitForResponse(/group_get_req_list$/);
  requests.release();
  await (await response).finished();
  await third();
  await expect.poll(() => decisions.pending.length).toBe(1);
  decisions.release();
  await expect(page.getByRole('heading', { name: 'Pending Request' })).toBeHidden();
});

test('an archived alert keeps its place until the list is loaded again', async ({ page }) => {
  await openSignedIn(page, maya, '/home/importantAlerts');
  const archiveButtons = getButton(page, /^Archive:/);
  await expect(archiveButtons).toHaveCount(3);
  const positionOfLast = await archiveButtons.last().boundingBox();
  await archiveButtons.first().click();
  // Limited to the rows, because a tab is called "Reviewed" too.
  const status = page.getByRole('listitem').getByText('Reviewed');
  await expect(status).toBeVisible();
  expect(await archiveButtons.last().boundingBox()).toEqual(positionOfLast);
  await pullToRefresh(page);
  await expect(status).toBeHidden();
  await expect(archiveButtons).toHaveCount(2);
});

test('pressing Enter twice answers only one request, although the next row gets the focus', async ({
  page,
  backend,
}) => {
  await page.clock.install();
  const { groupId } = await backend.fetchExampleIds();
  await openSignedIn(page, maya, `/home/${groupId}/requests`);
  const approveButtons = getButton(page, /^Approve:/);
  // At least two requests are needed, so that the focus has a next row to go to.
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
  // The same key now opens a dialog. This shows that the earlier press had a working button in
  // focus and was ignored only because it came too soon.
  await page.clock.resume();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('dialog')).toBeVisible();
});

test('"Home" scrolls to the top, even if new posts stop the animation', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await openFeed(page);
  const scroller = await page
    .locator('ion-content')
    .first()
    .evaluateHandle((content: HTMLIonContentElement) => content.getScrollElement());
  const scrollTop = () => scroller.evaluate((element) => element.scrollTop);
  await page.mouse.move(200, 600);
  // The page doesn't scroll during its opening animation.
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    expect(await scrollTop()).toBeGreaterThan(2000);
  }).toPass({ intervals: [200] });
  await scroller.evaluate((element) => {
    // The list does this to keep the visible posts in place when new ones arrive above them.
    const moveDown = () => {
      // Waits until the animation is less than one screen from the top, then interrupts it once.
      // With a height of 800, a position of 750 becomes 950. The listener is removed before the
      // change, so the shift can't repeat itself, and "Home" still has to reach exactly 0.
      if (element.scrollTop >= element.clientHeight) return;
      element.removeEventListener('scroll', moveDown);
      element.scrollTop += 200;
    };
    element.addEventListener('scroll', moveDown);
  });
  await getButton(page.getByRole('navigation'), 'Home').click();
  await expect.poll(scrollTop).toBe(0);
});
