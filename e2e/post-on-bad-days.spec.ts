/*
 * Puts posting, commenting and reporting through lost replies, refusals, delays, deletion by
 * someone else and a dropped network, and checks that text is neither doubled nor lost. Tests that
 * need a fault arm it with `company.trouble` under the name of an operation, after signing in and
 * before the tap that should meet it. The faults carry `times: 1`, so a repeated tap gets through.
 * Results are read back from the page, and where a second call would stay unseen there, also from
 * `company.countOf`.
 */
import type { Page } from '@playwright/test';
import { whileAway } from './frame/away';
import { button } from './frame/button';
import { goOffline } from './frame/goOffline';
import { expect, maya, test, tomas } from './frame/journey';
import { startPost, words } from './frame/newPost';
import { opened } from './frame/opened';
import { arriveAtPost, commentButton, openFirstPost } from './frame/postPage';
import { showGroup } from './frame/showGroup';
import { openSignedIn } from './frame/signIn';

const comments = (page: Page) => page.getByRole('region', { name: 'Comments' });
/**
 * The locator is looked up again at each use, so it means whichever article is on top by then.
 * After a deletion it points at the next post.
 */
const first = (page: Page) => page.getByRole('article').first();

/** Signs in and opens the first post of the feed that can be commented on. */
async function openPost(page: Page): Promise<void> {
  await openSignedIn(page);
  await openFirstPost(page);
}

test('a comment whose answer got lost stands there once, and a changed one is not lost by a tap', async ({
  page,
  company,
}) => {
  await openPost(page);
  // Armed for one call only, so the first Send meets the fault and Try Again doesn't.
  await company.trouble({ 'feed.mutation.comment_post_query': { lose: 'reply', times: 1 } });
  await page.getByLabel('Add your comment').fill('Only once, please');
  await button(page, 'Send').click();
  await expect(page.getByText('it isn’t known whether this has arrived')).toBeVisible();
  await button(page, 'Try Again').click();
  // The empty field shows that the repeat has ended. Without this wait, the count of 1 below could
  // be met while the second attempt is still under way.
  await expect(page.getByLabel('Add your comment')).toHaveValue('');
  await expect(comments(page).getByText('Only once, please')).toHaveCount(1);

  await comments(page).getByText('Only once, please').click();
  await button(page, 'Edit').click();
  const field = page.getByLabel('Write a comment');
  await field.fill('Twice, if you like');
  // A tap that comes too early has no effect, so the tap and the check are repeated together. The
  // limit of 500 ms ends a fruitless round quickly.
  await expect(async () => {
    // The sheet takes no tap before it has arrived.
    await page.mouse.click(200, 50);
    await expect(page.getByText('Are you sure you want to go back?')).toBeVisible({ timeout: 500 });
  }).toPass();
  await button(opened(page, 'Are you sure you want to go back?'), 'Cancel').click();
  await expect(field).toHaveValue('Twice, if you like');
  await company.trouble({
    'feed.mutation.feed_comment_edit_query': { refuse: { message: 'Not now' }, times: 1 },
  });
  // The first Update is refused and OK closes the message. Nothing is typed again, so the second
  // Update can only bring the new text if the sheet has kept it.
  await button(page, 'Update').click();
  await button(page, 'OK').click();
  await button(page, 'Update').click();
  await expect(comments(page).getByText('Twice, if you like')).toHaveCount(1);
});

test('a comment that is sent from two tabs stands there once, in both of them', async ({
  page,
  context,
  company,
}) => {
  const sending = 'feed.mutation.comment_post_query';
  await openPost(page);
  const tab = await context.newPage();
  await tab.goto(page.url());
  // The first send is held for up to a minute, so it is still on its way when the second tab sends
  // the same text.
  await company.trouble({ [sending]: { delay: 60_000, times: 1 } });
  for (const each of [page, tab]) {
    await each.getByLabel('Add your comment').fill('Only once, please');
    await button(each, 'Send').click();
    // In the first round this waits until the call has come in, before the other tab sends. In the
    // second round the number must still be 1.
    await expect.poll(() => company.countOf(sending)).toBe(1);
  }
  await company.rest();
  for (const each of [page, tab]) {
    await expect(comments(each).getByText('Only once, please')).toHaveCount(1);
    await expect(each.getByLabel('Add your comment')).toHaveValue('');
  }
  // Counted once more after both tabs have settled, because the poll above stops at its first 1
  // and would miss a later call.
  expect(await company.countOf(sending)).toBe(1);
});

test('what has arrived after all is there once, with what its writer has changed since', async ({
  page,
  company,
}) => {
  // `as const` keeps 'reply' a literal type. In a shared object it would otherwise widen to a
  // plain string.
  const isLost = { lose: 'reply', times: 1 } as const;
  // Escape leaves the failed attempt open instead of repeating it. The wait before it makes sure
  // there is something to close, and the wait after it frees the field for new text.
  const putAside = async () => {
    await expect(button(page, 'Try Again')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(button(page, 'Try Again')).toBeHidden();
  };
  await openSignedIn(page);
  await company.trouble({ 'feed.mutation.feed_post_query': isLost });
  await startPost(page);
  await words(page).fill('Tea at three');
  await button(page, 'Publish').click();
  await putAside();
  // The text now differs from 'Tea at three', which has arrived. Publishing therefore leads to a
  // field for changing that post, filled with the newer words, and not to a second post.
  await words(page).fill('Tea at four');
  await button(page, 'Publish').click();
  await expect(page.getByLabel('Start a new conversation.')).toHaveValue('Tea at four');
  await button(page, 'Send').click();
  // 'Tea at' matches both wordings, so a count of 1 rules out that the old post stands beside the
  // new one.
  const article = page.getByRole('article').filter({ hasText: 'Tea at' });
  await expect(article).toContainText('Tea at four');
  await expect(article).toHaveCount(1);

  await article.getByRole('button', { name: 'Comment' }).click();
  await arriveAtPost(page);
  await company.trouble({ 'feed.mutation.comment_post_query': isLost });
  const comment = page.getByLabel('Add your comment');
  await comment.fill('With milk');
  await button(page, 'Send').click();
  await putAside();
  await comment.fill('With lemon');
  await button(page, 'Send').click();
  await expect(page.getByLabel('Write a comment')).toHaveValue('With lemon');
  await button(page, 'Update').click();
  // One expected value needs exactly one matching article, so a leftover 'With milk' would fail
  // here too.
  await expect(comments(page).getByRole('article')).toHaveText(/With lemon/);
  await expect(comment).toHaveValue('');
});

// The order matters: the link is copied and the comment begun while the post still exists, then
// Maya deletes it. After that a clap, a comment and the link each have to report the loss.
test('a deleted post tells other readers that it is gone', async ({ page, context, browser }) => {
  const group = 'Product and Design';
  const openFeed = async (who: Page, account: typeof maya) => {
    await openSignedIn(who, account);
    await showGroup(who, 'Home', group);
    await expect(first(who)).toContainText('Twelve interviews');
  };
  await openFeed(page, tomas);
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await first(page).getByRole('button', { name: 'Share' }).click();
  await button(page, 'Copy URL').click();
  await expect(page.getByText('Link Copied!')).toBeVisible();
  const link = await page.evaluate(() => navigator.clipboard.readText());

  // A page from the same context shares the session of Tomás. The one for Maya comes from
  // `browser`, which gives it a context of its own, so both can be signed in at once.
  const writer = await context.newPage();
  await openFeed(writer, tomas);
  await openFirstPost(writer);
  await writer.getByLabel('Add your comment').fill('Half a thought');

  const admin = await browser.newPage();
  await openFeed(admin, maya);
  await openFirstPost(admin);
  await expect(admin).toHaveTitle(/^Twelve interviews.* · Tavrin$/);
  await first(admin).getByRole('button', { name: 'More Options' }).click();
  await button(admin, 'Delete').click();
  await button(admin, 'Yes').click();
  await expect(first(admin)).not.toContainText('Twelve interviews');

  await first(page).getByRole('button', { name: /^Like/ }).click();
  await expect(page.getByText('Nobody can clap for this any more.')).toBeVisible();
  await expect(first(page)).not.toContainText('Twelve interviews');

  await button(writer, 'Send').click();
  await expect(writer.getByText('This post is not there any more.')).toBeVisible();
  // Nothing happens during the absence. What counts is the return, which must take away neither
  // the post on the screen nor the unfinished comment.
  await whileAway(writer, async () => {});
  await expect(writer.getByRole('article').filter({ hasText: 'Twelve interviews' })).toHaveCount(1);
  await expect(writer.getByLabel('Add your comment')).toHaveValue('Half a thought');

  // `replace` drops the first '/chef/' and leaves a link without it unchanged.
  await page.goto(link.replace('/chef/', '/'));
  await expect(page.getByText('This post is not there any more.').first()).toBeVisible();
  await expect(page.getByText('Something went wrong')).toBeHidden();
});

test('a post opened offline is all there once the network is back', async ({ page, context }) => {
  await openSignedIn(page);
  await expect(first(page)).toBeVisible();
  // The network goes only after the feed is there, since the post is opened from a feed that has
  // already loaded.
  await goOffline(page);
  await commentButton(page).click();
  await expect(button(page, 'Try Again')).toHaveCount(1);
  // No tap on Try Again follows, so the return of the network alone has to bring the comments.
  await context.setOffline(false);
  await expect(comments(page).getByRole('article').first()).toBeVisible();
  await expect(page.getByLabel('Add your comment')).toBeVisible();
});

test('why a post is reported stays written until the service has taken it', async ({
  page,
  company,
}) => {
  const operation = 'feed.mutation.reportAbuseQuery';
  const reason = page.getByLabel('Reason for reporting this post ?');
  await openSignedIn(page);
  await first(page).getByRole('button', { name: 'More Options' }).click();
  await button(page, 'Report Abuse').click();
  await reason.fill('It names a customer');
  await company.trouble({ [operation]: { refuse: { message: 'Not now' }, times: 1 } });
  await button(page, 'Submit').click();
  await button(page, 'OK').click();
  await expect(reason).toHaveValue('It names a customer');

  // Armed only after the refusal has been used up, so the two faults meet separate taps on Submit.
  await company.trouble({ [operation]: { lose: 'reply', times: 1 } });
  await button(page, 'Submit').click();
  await button(page, 'Try Again').click();
  await expect(reason).toBeHidden();
  expect(await company.countOf(operation)).toBe(2);
});
