/*
 * Makes the backend lose replies, refuse, delay or lose a post, and checks that each text ends up
 * published once or still in its field. Signing in comes first, then `injectFaults` for the next
 * call of a named mutation, then the tap. Since a fault is used up after one call, the same form
 * can go on to succeed within the test. `countCalls` adds what the page can't show: whether a
 * second request went out. The last tests cover a post deleted by someone else, a lost connection
 * and a report.
 */
import type { Page } from '@playwright/test';
import { closeWithEscape } from './support/closeWithEscape';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { goOffline } from './support/goOffline';
import { openComposer, postTextField } from './support/newPost';
import { firstCommentButton, openFirstPost, waitForPostPage } from './support/postPage';
import { selectHomeGroup } from './support/selectHomeGroup';
import { openSignedIn } from './support/signIn';
import { expect, maya, test, tomas } from './support/test';
import { whileAppIsHidden } from './support/whileAppIsHidden';

/**
 * Counts are taken inside this region, so the same words elsewhere on the page don't add to them.
 */
const comments = (page: Page) => page.getByRole('region', { name: 'Comments' });
const firstPost = (page: Page) => page.getByRole('article').first();

async function openPost(page: Page): Promise<void> {
  await openSignedIn(page);
  await openFirstPost(page);
}

test("a comment is sent only once after a lost response, and an accidental tap doesn't discard an edit", async ({
  page,
  backend,
}) => {
  await openPost(page);
  // Set after the post has opened and just before the comment is sent. A retry finds no fault
  // left.
  await backend.injectFaults({ 'feed.mutation.comment_post_query': { lose: 'reply', times: 1 } });
  await page.getByLabel('Add your comment').fill('Only once, please');
  await getButton(page, 'Send').click();
  await expect(page.getByText("We don't know yet whether this was sent")).toBeVisible();
  await getButton(page, 'Try Again').click();
  // An empty field means that the retry has finished. Only then does a count of 1 show that it
  // added nothing.
  await expect(page.getByLabel('Add your comment')).toHaveValue('');
  await expect(comments(page).getByText('Only once, please')).toHaveCount(1);

  await comments(page).getByText('Only once, please').click();
  await getButton(page, 'Edit').click();
  const field = page.getByLabel('Write a comment');
  await field.fill('Twice, if you like');
  // Tapping is part of the loop, because waiting longer wouldn't help a tap that was ignored. Each
  // round gives the question 500 ms to appear.
  await expect(async () => {
    // The sheet ignores taps while it opens.
    await page.mouse.click(200, 50);
    await expect(page.getByText('Are you sure you want to go back?')).toBeVisible({ timeout: 500 });
  }).toPass();
  // Cancel declines to go back, so the editor must stay open with the changed text.
  await getButton(getOpenView(page, 'Are you sure you want to go back?'), 'Cancel').click();
  await expect(field).toHaveValue('Twice, if you like');
  await backend.injectFaults({
    'feed.mutation.feed_comment_edit_query': { refuse: { message: 'Not now' }, times: 1 },
  });
  // Update is refused once, OK closes the message, and the second Update goes through. The test
  // doesn't fill the field in between, so the editor has to keep the text through the refusal.
  await getButton(page, 'Update').click();
  await getButton(page, 'OK').click();
  await getButton(page, 'Update').click();
  await expect(comments(page).getByText('Twice, if you like')).toHaveCount(1);
});

test('a comment that is sent from two tabs at once is published once', async ({
  page,
  context,
  backend,
}) => {
  const commentMutation = 'feed.mutation.comment_post_query';
  await openPost(page);
  const tab = await context.newPage();
  await tab.goto(page.url());
  // The delay keeps the first request open while the second tab sends the same words. Without it,
  // the two sends would simply follow each other.
  await backend.injectFaults({ [commentMutation]: { delay: 60_000, times: 1 } });
  for (const openPage of [page, tab]) {
    await openPage.getByLabel('Add your comment').fill('Only once, please');
    await getButton(openPage, 'Send').click();
    // Makes sure that the first request has reached the backend before the other tab sends. On the
    // second pass, the count must not have grown.
    await expect.poll(() => backend.countCalls(commentMutation)).toBe(1);
  }
  // Must come after both tabs have sent. Ending the delay earlier would publish the comment before
  // the second tab has tried.
  await backend.finishDelays();
  for (const openPage of [page, tab]) {
    await expect(comments(openPage).getByText('Only once, please')).toHaveCount(1);
    await expect(openPage.getByLabel('Add your comment')).toHaveValue('');
  }
  // The poll in the loop passes at once if the count is still 1, so this check after both tabs
  // have finished is the one that catches a late request.
  expect(await backend.countCalls(commentMutation)).toBe(1);
});

test('a post or comment that was published despite a lost response opens for editing, with the latest text', async ({
  page,
  backend,
}) => {
  // Shared by the post and the comment, each under its own mutation. `as const` stops 'reply' from
  // widening to `string`.
  const isLost = { lose: 'reply', times: 1 } as const;
  await openSignedIn(page);
  await backend.injectFaults({ 'feed.mutation.feed_post_query': isLost });
  await openComposer(page);
  await postTextField(page).fill('Tea at three');
  await getButton(page, 'Publish').click();
  // Closing instead of retrying leaves the page with a post that was published without its
  // knowledge. The changed text below then has to update that post.
  await closeWithEscape(getButton(page, 'Try Again'));
  await postTextField(page).fill('Tea at four');
  await getButton(page, 'Publish').click();
  // This label belongs to another field than the one the post was written in. Finding 'Tea at
  // four' there shows that the app opened the published post for editing and carried over the
  // newer words.
  await expect(page.getByLabel('Start a new conversation.')).toHaveValue('Tea at four');
  await getButton(page, 'Send').click();
  const article = page.getByRole('article').filter({ hasText: 'Tea at' });
  await expect(article).toContainText('Tea at four');
  // The filter fits 'Tea at three' as well, so one match means that the first version was changed
  // and not joined by another.
  await expect(article).toHaveCount(1);

  await article.getByRole('button', { name: 'Comment' }).click();
  await waitForPostPage(page);
  await backend.injectFaults({ 'feed.mutation.comment_post_query': isLost });
  const commentField = page.getByLabel('Add your comment');
  await commentField.fill('With milk');
  await getButton(page, 'Send').click();
  await closeWithEscape(getButton(page, 'Try Again'));
  await commentField.fill('With lemon');
  await getButton(page, 'Send').click();
  await expect(page.getByLabel('Write a comment')).toHaveValue('With lemon');
  await getButton(page, 'Update').click();
  // Passing one pattern requires a single article, so this also proves that no separate 'With
  // milk' is left.
  await expect(comments(page).getByRole('article')).toHaveText(/With lemon/);
  await expect(commentField).toHaveValue('');
});

test('other readers learn that a post was deleted when they open it, clap or comment', async ({
  page,
  context,
  browser,
}) => {
  const group = 'Product and Design';
  // The parameter hides the outer `page`, so the helper acts on whichever page it is given.
  // Waiting for 'Twelve interviews' makes sure that the group has been switched and that
  // `firstPost` means the same post for all three pages.
  const openFeed = async (page: Page, account: typeof maya) => {
    await openSignedIn(page, account);
    await selectHomeGroup(page, 'Home', group);
    await expect(firstPost(page)).toContainText('Twelve interviews');
  };
  await openFeed(page, tomas);
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await firstPost(page).getByRole('button', { name: 'Share' }).click();
  await getButton(page, 'Copy URL').click();
  await expect(page.getByText('Link Copied!')).toBeVisible();
  const link = await page.evaluate(() => navigator.clipboard.readText());

  // Shares the session and the context of `page`. Maya's page further down is created from
  // `browser`, because a second account needs a separate context.
  const writer = await context.newPage();
  await openFeed(writer, tomas);
  await openFirstPost(writer);
  await writer.getByLabel('Add your comment').fill('Half a thought');

  const admin = await browser.newPage();
  await openFeed(admin, maya);
  await openFirstPost(admin);
  await expect(admin).toHaveTitle(/^Twelve interviews.* · Tavrin$/);
  await firstPost(admin).getByRole('button', { name: 'More Options' }).click();
  await getButton(admin, 'Delete').click();
  await getButton(admin, 'Yes').click();
  await expect(firstPost(admin)).not.toContainText('Twelve interviews');

  // The deletion happened in another context and this feed still shows the post. The clap is what
  // reveals the loss, and it must also remove the post from the list.
  await firstPost(page).getByRole('button', { name: /^Like/ }).click();
  await expect(page.getByText('Nobody can clap for this any more.')).toBeVisible();
  await expect(firstPost(page)).not.toContainText('Twelve interviews');

  await getButton(writer, 'Send').click();
  await expect(writer.getByText('This post is not there any more.')).toBeVisible();
  // The empty callback is enough, because coming back to the app is the event under test. The post
  // and the draft must both outlast it, so that the writer can still copy the words.
  await whileAppIsHidden(writer, async () => {});
  await expect(writer.getByRole('article').filter({ hasText: 'Twelve interviews' })).toHaveCount(1);
  await expect(writer.getByLabel('Add your comment')).toHaveValue('Half a thought');

  await page.goto(link.replace('/chef/', '/'));
  // The message may appear more than once on the page, and `first` keeps a strict locator from
  // failing over that.
  await expect(page.getByText('This post is not there any more.').first()).toBeVisible();
  await expect(page.getByText('Something went wrong')).toBeHidden();
});

test('a post that was opened offline loads when the connection returns', async ({
  page,
  context,
}) => {
  await openSignedIn(page);
  await expect(firstPost(page)).toBeVisible();
  await goOffline(page);
  await firstCommentButton(page).click();
  // One button for the whole page, however many of its parts failed to load.
  await expect(getButton(page, 'Try Again')).toHaveCount(1);
  // Nothing is tapped after this line, so the page has to load by itself.
  await context.setOffline(false);
  await expect(comments(page).getByRole('article').first()).toBeVisible();
  await expect(page.getByLabel('Add your comment')).toBeVisible();
});

test('the reason for reporting a post stays in the form until the backend accepts it', async ({
  page,
  backend,
}) => {
  const operation = 'feed.mutation.reportAbuseQuery';
  const reason = page.getByLabel('Reason for reporting this post ?');
  await openSignedIn(page);
  await firstPost(page).getByRole('button', { name: 'More Options' }).click();
  await getButton(page, 'Report Abuse').click();
  await reason.fill('It names a customer');
  await backend.injectFaults({ [operation]: { refuse: { message: 'Not now' }, times: 1 } });
  await getButton(page, 'Submit').click();
  await getButton(page, 'OK').click();
  // A refusal must not cost the writer the reason. The next Submit sends it without new typing.
  await expect(reason).toHaveValue('It names a customer');

  await backend.injectFaults({ [operation]: { lose: 'reply', times: 1 } });
  await getButton(page, 'Submit').click();
  await getButton(page, 'Try Again').click();
  // The form may close only now, after the retry: while the outcome was open, the reason had to
  // stay.
  await expect(reason).toBeHidden();
  expect(await backend.countCalls(operation)).toBe(2);
});
