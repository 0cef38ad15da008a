import type { Page } from '@playwright/test';
import { getButton } from './support/getButton';
import { goOffline } from './support/goOffline';
import { publishPost } from './support/newPost';
import { recordMessages } from './support/recordMessages';
import { selectHomeGroup } from './support/selectHomeGroup';
import { openFeed } from './support/signIn';
import { expect, ingrid, test, tomas } from './support/test';
import { whileAppIsHidden } from './support/whileAppIsHidden';

const posts = (page: Page) => page.getByRole('article');

test('the feed loads each page once, also beyond a hundred posts, and can return to its start', async ({
  page,
  backend,
}) => {
  const requestedOffsets: number[] = [];
  await openFeed(page);
  expect(await backend.countCalls('fetch_relevant_feeds')).toBe(1);
  page.on('request', (request) => {
    if (!request.url().endsWith('fetch_relevant_feeds')) return;
    const { variables } = request.postDataJSON();
    if (variables.noFilterApplied) requestedOffsets.push(variables.offset);
  });
  await page.getByRole('tab', { name: 'All Updates' }).click();
  await expect.poll(() => requestedOffsets).toEqual([0]);

  await page.mouse.move(200, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    expect(requestedOffsets.length).toBeGreaterThan(11);
  }).toPass({ intervals: [50] });
  await expect(posts(page).first()).toBeVisible();
  expect(await posts(page).count()).toBeLessThan(15);
  expect(requestedOffsets).toEqual(requestedOffsets.map((_, page) => page * 10));

  // After a pause, only the visible posts are refetched, and the first ones when the user returns to them.
  const highestOffset = Math.max(...requestedOffsets);
  // Scroll away from the loading indicator.
  const lastScrollTop = await page.evaluate(getMaxScrollTop);
  await page.mouse.wheel(0, -15_000);
  await expect.poll(() => page.evaluate(getMaxScrollTop)).toBeLessThan(lastScrollTop - 10_000);
  await whileAppIsHidden(page, async () => {});
  await expect.poll(() => requestedOffsets.at(-1)).toBeLessThan(highestOffset);
  await page.mouse.wheel(0, -200_000);
  await expect(page.getByText('Visit store')).toBeInViewport();
  await expect(posts(page).first()).toBeInViewport();
  await expect.poll(() => requestedOffsets.at(-1)).toBe(0);
});

const getMaxScrollTop = () =>
  Math.max(
    ...[...document.querySelectorAll('ion-content')].map(
      (content) => content.shadowRoot?.querySelector('.inner-scroll')?.scrollTop ?? 0,
    ),
  );

test('a feed that is refetched after a night keeps its scroll position, with new posts above', async ({
  page,
  browser,
}) => {
  await page.clock.install();
  await openFeed(page);
  const scrollDown = async () => {
    await page.mouse.move(200, 600);
    let previousDepth = 0;
    // The page doesn't scroll during its opening animation, and loading pictures change its height.
    await expect(async () => {
      const depth = await page.evaluate(getMaxScrollTop);
      if (depth < 7000) await page.mouse.wheel(0, 900);
      const isAtRest = depth >= 7000 && depth === previousDepth;
      previousDepth = depth;
      expect(isAtRest).toBe(true);
    }).toPass({ intervals: [200] });
  };
  await scrollDown();
  const visiblePost = await page.waitForFunction(() =>
    document.elementFromPoint(200, 420)?.closest('article'),
  );
  const top = () =>
    visiblePost.evaluate((card) => Math.round(card?.getBoundingClientRect().top ?? 0));
  const depth = () =>
    visiblePost.evaluate(
      (card) =>
        card?.closest('ion-content')?.shadowRoot?.querySelector('.inner-scroll')?.scrollTop ?? 0,
    );
  const before = { top: await top(), depth: await depth() };

  const colleague = await browser.newPage();
  await openFeed(colleague, tomas);
  await publishPost(colleague, 'Good morning');
  await whileAppIsHidden(page, () => page.clock.fastForward('10:00:00'));
  await expect.poll(depth).toBeGreaterThan(before.depth);
  expect(await top()).toBe(before.top);
  await getButton(page.getByRole('navigation'), 'Home').click();
  await expect(posts(page).first()).toContainText('Good morning');
  await expect(posts(page).first()).toContainText('10 hrs ago');

  await scrollDown();
  await publishPost(page, 'Good morning to you');
  const ownPost = posts(page).filter({ hasText: 'Good morning to you' });
  await expect(ownPost).toBeInViewport();
  await ownPost.getByRole('button', { name: 'Everyone at Fernhill' }).click();
  await expect(page.getByRole('heading', { name: 'What changes on Monday' })).toBeInViewport();
});

test('without a connection, other groups show an error, and the user can go back to the loaded posts', async ({
  page,
}) => {
  await openFeed(page);
  const groupButton = posts(page).getByRole('button', { name: 'Product and Design' }).first();
  await groupButton.scrollIntoViewIfNeeded();
  await goOffline(page);
  await groupButton.click();
  await expect(getButton(page, 'Try Again')).toBeVisible();
  await page.goBack();
  await expect(getButton(page, 'Try Again')).toBeHidden();

  await page.context().setOffline(false);
  await groupButton.click();
  await expect(page.getByRole('banner').getByText('Product and Design')).toBeVisible();
  await expect(posts(page).first()).toBeVisible();
  await page.context().setOffline(true);
  await page.goBack();
  await expect(page.getByText('Visit store')).toBeVisible();
});

test('deleting two adjacent posts removes both and shows one message for each', async ({
  page,
}) => {
  await openFeed(page);
  await selectHomeGroup(page, 'Home', 'Product and Design');
  const texts = () => posts(page).allInnerTexts();
  const messages = await recordMessages(page);
  const deletedTexts: (string | undefined)[] = [];
  while (deletedTexts.length < 2) {
    await expect(posts(page).nth(1)).toBeVisible();
    const [first, next] = await texts();
    deletedTexts.push(first);
    await posts(page).first().getByRole('button', { name: 'More Options' }).click();
    await getButton(page, 'Delete').click();
    await getButton(page, 'Yes').click();
    await expect.poll(async () => (await texts())[0]).toBe(next);
  }
  for (const text of deletedTexts) expect(await texts()).not.toContain(text);
  await expect.poll(() => messages).toEqual(Array(2).fill('Post Deleted Successfully !'));

  await getButton(page.getByRole('navigation'), 'Home').click();
  await expect(page.getByText('Visit store')).toBeVisible();
});

test('a user can read and join an open group, but has to request access to a closed one', async ({
  page,
  backend,
}) => {
  await openFeed(page);
  await selectHomeGroup(page, 'Home', 'Engineering');
  await expect(page.getByText('Discussions can only be viewed by group members')).toBeVisible();
  await expect(posts(page)).toHaveCount(0);
  // The button must work again even if the group can't be refetched.
  await backend.injectFaults({ 'feed.query.group_query': { refuse: {}, times: 1 } });
  await getButton(page, 'Join Group').click();
  await expect(page.getByText('Your request is on its way')).toBeVisible();
  await getButton(page, 'Join Group').click();
  await expect(getButton(page, 'Requested')).toBeDisabled();

  await selectHomeGroup(page, 'Engineering', 'Books over Coffee');
  const likeButton = posts(page).first().getByRole('button', { name: /^Like/ });
  await expect(likeButton).toBeDisabled();
  await getButton(page, 'Join Group').click();
  await expect(likeButton).toBeEnabled();
  await expect(getButton(page, 'Join Group')).toBeHidden();

  await selectHomeGroup(page, 'Books over Coffee', 'Home');
  await expect(page.getByText('Visit store')).toBeVisible();
  await expect(posts(page).first()).toBeVisible();
});

test("damaged and malicious posts don't break the feed or send credentials to other websites", async ({
  page,
}) => {
  const requestHeaders: object[] = [];
  await page.route('https://stranger.example/**', (route) => {
    requestHeaders.push(route.request().headers());
    return route.abort();
  });
  await openFeed(page, ingrid);
  await selectHomeGroup(page, 'Home', 'Lost and Found');
  const expectedTexts = new Set([
    'Nothing here is of the kind',
    'Ten thousand styles.',
    'A picture that wants to know',
    'A picture without an end.',
    'An endless word',
    'Hundreds of addresses',
    '<img src=x onerror=alert(1)> is text.',
    'If you have read this far, nothing is lost.',
  ]);
  await page.mouse.move(200, 600);
  await expect(async () => {
    const visibleText = (await posts(page).allInnerTexts()).join();
    for (const text of expectedTexts) if (visibleText.includes(text)) expectedTexts.delete(text);
    await page.mouse.wheel(0, 600);
    expect([...expectedTexts]).toEqual([]);
  }).toPass({ intervals: [100] });
  expect(requestHeaders.length).toBeGreaterThan(0);
  expect(JSON.stringify(requestHeaders)).not.toMatch(/a_t|cookie/i);
});
