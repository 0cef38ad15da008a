/*
 * Plays through what a reader does with a recognition: clapping, commenting, editing, deleting and
 * sharing it, with side looks at the on-screen keyboard and at the first frame of an opening page.
 * All tests but the last begin with `openPost`, which scrolls to the recognition and opens it.
 * `post` and `comment` are looked up again at each use, so the same locator serves the feed and
 * the post's own page. Comments go out through `write`, except the one with mentions and files,
 * which is built up step by step.
 */
import type { Page } from '@playwright/test';
import { chooseFiles } from './support/chooseFiles';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { openKeyboard } from './support/openKeyboard';
import { firstCommentButton, waitForPostPage } from './support/postPage';
import { recordMessages } from './support/recordMessages';
import { openFeed, openSignedIn, signIn } from './support/signIn';
import { expect, test, tomas } from './support/test';

/** Returns the first recognition in the feed or on its own page. */
const post = (page: Page) => page.getByRole('article').filter({ hasText: 'recognized by' }).first();
/**
 * `hasText` matches part of the text and ignores case, so 'Thank you' still finds the comment
 * after 'again' has been added. Comments within one test need texts that don't contain each other.
 */
const comment = (page: Page, text: string) =>
  page.getByRole('region', { name: 'Comments' }).getByRole('article').filter({ hasText: text });

/** Signs in, scrolls down the feed and opens the first recognition. */
async function openPost(page: Page): Promise<void> {
  await openSignedIn(page);
  await expect(page.getByRole('article').first()).toBeVisible();
  // Wheel events go to whatever is under the pointer, so it has to be over the feed first.
  await page.mouse.move(200, 600);
  // How far down the recognition is isn't fixed, so the feed moves by 400 pixels per round until
  // it is in view. The limit of 200 ms keeps the rounds short.
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    await expect(post(page)).toBeInViewport({ timeout: 200 });
  }).toPass();
  // Use the keyboard, because a tap would hit another post while the feed scrolls.
  await post(page)
    .getByRole('button', { name: /Comment/ })
    .press('Enter');
  await waitForPostPage(page);
}

async function write(page: Page, text: string): Promise<void> {
  // `fill` replaces what is in the field, so a text that was rejected and kept there isn't joined
  // to the next one.
  await page.getByLabel('Add your comment').fill(text);
  // The double tap must send the comment only once.
  await getButton(page, 'Send').dblclick();
}

test('a clap on the page of a post shows in the feed at once, and stays after a refetch', async ({
  page,
  backend,
}) => {
  const feeds = () => backend.countCalls('feeds');
  const likeButton = post(page).getByRole('button', { name: /^Like/ });
  await openPost(page);
  // Taken after the post has opened, so that the refetch on the way back can be measured as
  // exactly one more.
  const feedRequests = await feeds();
  expect(feedRequests).toBeGreaterThan(0);
  const isClapped = await likeButton.getAttribute('aria-pressed');
  await likeButton.click();
  // The post may already be clapped, so the expected state is the opposite of the one found:
  // 'true' becomes 'false', and 'false' or a missing attribute becomes 'true'.
  const expectedState = isClapped === 'true' ? 'false' : 'true';
  await expect(likeButton).toHaveAttribute('aria-pressed', expectedState);
  const name = await likeButton.getAttribute('aria-label');

  await page.goBack();
  // Until the post's page has gone, `likeButton` could still find the button there instead of the
  // one in the feed.
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeHidden();
  await expect(likeButton).toHaveAttribute('aria-pressed', expectedState);
  await expect(likeButton).toHaveAttribute('aria-label', name ?? '');
  await expect.poll(feeds).toBe(feedRequests + 1);
  // Checked again once the refetch has been counted, because the fetched feed could bring back the
  // old state.
  await expect(likeButton).toHaveAttribute('aria-pressed', expectedState);
});

test('the on-screen keyboard covers neither the comment field nor the title bar', async ({
  page,
}) => {
  await openPost(page);
  const field = page.getByLabel('Add your comment');
  await field.focus();
  const getFieldPosition = async () => (await field.boundingBox())?.y ?? 0;
  const before = await getFieldPosition();
  await openKeyboard(page, 300);
  // y is measured from the top, so a keyboard 300 pixels high must lift the field by just that:
  // from 760 to 460, for example.
  expect(await getFieldPosition()).toBe(before - 300);
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeInViewport();
  await openKeyboard(page, 0);
  expect(await getFieldPosition()).toBe(before);

  // Some phones shrink the page instead of covering it. In landscape mode, the buttons below a long
  // comment must stay visible.
  await field.fill('One\nTwo\nThree\nFour\nFive');
  await page.setViewportSize({ width: 844, height: 180 });
  // A ratio of 1 asks for the whole button, where the default accepts a single visible pixel.
  await expect(getButton(page, 'Photos')).toBeInViewport({ ratio: 1 });
});

test('deleting two adjacent comments shows one message for each', async ({ page }) => {
  await openPost(page);
  // Recording starts before the first deletion. Both messages have the same words, so looking at
  // the page couldn't tell one message from two.
  const messages = await recordMessages(page);
  for (const text of ['The first of two', 'The second of two']) {
    await write(page, text);
    await expect(comment(page, text)).toBeVisible();
  }
  // The later comment goes first, so the other one is deleted right after its neighbor has
  // disappeared.
  for (const text of ['The second of two', 'The first of two']) {
    await comment(page, text).click();
    await getButton(page, 'Delete').click();
    await getButton(page, 'Yes').click();
    await expect(comment(page, text)).toBeHidden();
  }
  await expect.poll(() => messages).toEqual(['The comment is gone.', 'The comment is gone.']);
});

test("editing a comment keeps its mentions and files, and doesn't affect other drafts", async ({
  page,
}) => {
  const field = page.getByLabel('Add your comment');
  const editedComment = page.getByLabel('Write a comment');
  const deleteFileButton = (name: string) => page.getByRole('button', { name: `Delete ${name}` });
  // `place` tells which open view's Browse File button is meant: 'View Comments' for a new
  // comment, 'Edit' for the editor. The file's content is its own name.
  const attachFile = async (name: string, place: string) => {
    const file = { name, mimeType: 'text/plain', buffer: Buffer.from(name) };
    await chooseFiles(getButton(getOpenView(page, place), 'Browse File'), file);
    await expect(deleteFileButton(name)).toBeVisible();
    await expect(page.getByRole('status')).toBeHidden();
  };
  const update = async () => {
    await getButton(page, 'Update').click();
    await expect(editedComment).toBeHidden();
  };
  const openCommentEditor = async (text: string) => {
    // Wait for the comments, because they move the button while they load.
    await expect(page.getByRole('status')).toBeHidden();
    await comment(page, text).getByRole('button', { name: 'More Options' }).click();
    await getButton(page, 'Edit').click();
  };

  await openPost(page);
  await field.fill('Thank you @tom');
  await page.getByRole('option', { name: 'Tomás Ribeiro' }).click();
  await field.pressSequentially('for #care');
  await page.getByRole('option', { name: '#carefirst' }).click();
  await getButton(page, 'Attach GIF').click();
  await getButton(getOpenView(page, 'Search GIF'), /gif/i).first().click();
  await expect(deleteFileButton('GIF')).toBeVisible();
  await attachFile('notes.txt', 'View Comments');
  // Attaching the file takes the place of the GIF, so only notes.txt goes out with the comment.
  await expect(deleteFileButton('GIF')).toBeHidden();
  await field.press('Enter');
  await expect(comment(page, 'Thank you Tomás Ribeiro')).toContainText('#carefirst');
  await expect(field).toHaveValue('');

  await openCommentEditor('Thank you');
  // The published comment shows the name without '@', but the editor must bring the sign back. The
  // space at the end comes from choosing the hashtag.
  await expect(editedComment).toHaveValue('Thank you @Tomás Ribeiro for #carefirst ');
  await attachFile('plan.txt', 'Edit');
  // Moves the caret behind the last space, so 'again' is added at the end wherever the caret was.
  await editedComment.press('ControlOrMeta+End');
  await editedComment.pressSequentially('again');
  await update();
  // notes.txt was attached before the edit and plan.txt during it, so the update has to keep the
  // old file while adding the new one.
  for (const text of ['again', 'notes.txt', 'plan.txt']) {
    await expect(comment(page, 'Thank you')).toContainText(text);
  }

  await write(page, 'Another one');
  // Left unsent on purpose: opening and saving the editor must not touch this draft.
  await field.fill('Half a thought');
  await openCommentEditor('Another one');
  await expect(editedComment).toHaveValue('Another one');
  // Files from the previous edit must not turn up in the editor of a comment that has none.
  await expect(page.getByRole('button', { name: /^Delete / })).toBeHidden();
  await update();
  await expect(field).toHaveValue('Half a thought');
});

test('a rejected comment stays in its field, and a published one is visible through a shared link', async ({
  page,
  context,
  browser,
}) => {
  await openPost(page);
  await write(page, 'What an idiot');
  await expect(page.getByText('Please say it without')).toBeVisible();
  await expect(page.getByLabel('Add your comment')).toHaveValue('What an idiot');
  await write(page, 'What a colleague');
  await expect(comment(page, 'What a colleague')).toBeVisible();

  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await post(page).getByRole('button', { name: 'Share' }).click();
  await getButton(page, 'Copy URL').click();
  await expect(page.getByText('Link Copied!')).toBeVisible();
  const url = await page.evaluate(() => navigator.clipboard.readText());
  // A page from `browser` has its own context and no session. The link is therefore opened before
  // signing in, and the sign-in has to lead on to the post.
  const otherPage = await browser.newPage();
  await otherPage.goto(url);
  await signIn(otherPage, tomas);
  await expect(comment(otherPage, 'What a colleague')).toBeVisible();
  await otherPage.reload();
  await expect(comment(otherPage, 'What a colleague')).toBeVisible();

  // Everything from the first 'home' onward is replaced, so a link that ends in 'home/x/7' ends in
  // 'home/helpCenter'. It stays within the app, and the test expects it to open in the same tab.
  const help = url.replace(/home.*/, 'home/helpCenter');
  await write(otherPage, `Look here: ${help}`);
  await otherPage.getByRole('link', { name: help }).click();
  await expect(otherPage.getByRole('heading', { name: 'Help Center' })).toBeVisible();
  await otherPage.goBack();
  await expect(comment(otherPage, 'What a colleague')).toBeVisible();
  // This step leaves the post itself, although the visit began there and not in the feed.
  await otherPage.goBack();
  await expect(otherPage.getByRole('button', { name: 'Profile' })).toBeVisible();
});

test('a post can be shared on LinkedIn after connecting an account', async ({ page }) => {
  await openPost(page);
  await post(page).getByRole('button', { name: 'Share' }).click();
  await getButton(page, 'Share On LinkedIn').click();
  const account = page.getByText('Logged in as Maya Lindqvist');
  const allowButton = page.frameLocator('iframe').getByRole('button', { name: 'Allow' });
  // Each round either finds the account or tries Allow once more. The short limits matter, because
  // a click on a closing page would otherwise use up the time of the test.
  await expect(async () => {
    // The page may still be opening, or may already be closing.
    if (!(await account.isVisible())) await allowButton.click({ timeout: 500 });
    await expect(account).toBeVisible({ timeout: 1000 });
  }).toPass();
  // A single space must count as an empty message.
  await page.getByLabel('Post Content').fill(' ');
  await getButton(page, 'Share On LinkedIn').click();
  await expect(page.getByText('Please enter message')).toBeVisible();
  await page.getByLabel('Post Content').fill('My colleagues are the best.');
  await getButton(page, 'Share On LinkedIn').click();
  await expect(page.getByText('Post has been shared on LinkedIn')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeVisible();
});

/** Returns whether the next page contains a match for this selector in its first visible frame. */
const watchFirstFrame = (page: Page, content: string) =>
  page.evaluate(
    (selector) =>
      new Promise<boolean>((resolve) => {
        // Pages that are already in the document don't count, even if they become visible later.
        // The watch must therefore start before the tap that opens the new page.
        const pagesBefore = new Set(document.querySelectorAll('.ion-page'));
        const check = () => {
          // Ionic can add a page before showing it. With `opacityProperty`, a page that is still
          // fully transparent counts as hidden.
          const openPage = [...document.querySelectorAll('.ion-page')].find(
            (element) =>
              !pagesBefore.has(element) && element.checkVisibility({ opacityProperty: true }),
          );
          // The answer is fixed at the first visible frame, so content that arrives one frame
          // later still gives false.
          if (openPage) resolve(openPage.querySelector(selector) !== null);
          else requestAnimationFrame(check);
        };
        check();
      }),
    content,
  );

test('pages have content in their first frame, even on slow phones', async ({ page, backend }) => {
  await openFeed(page);
  // The feed has loaded by now. A new feed query takes ten seconds, so the post below can't wait
  // for one.
  await backend.injectFaults({ 'feed.query.feed_query': { delay: 10_000 } });
  // React schedules its work with messages, which arrive late on slow phones.
  await page.evaluate(() => {
    // The patch lasts as long as the document, so it is set after the feed has loaded and the
    // steps below must not reload. A plain `function` is needed, because `this` has to be the port
    // that sends.
    const send = MessagePort.prototype.postMessage;
    MessagePort.prototype.postMessage = function (message: unknown) {
      setTimeout(() => send.call(this, message), 1500);
    };
  });
  // Not awaited yet, because the promise only settles after the tap. '*' accepts any element,
  // while 'article' below asks for a post.
  const hasContent = watchFirstFrame(page, '*');
  await getButton(page, /^Notifications/).click();
  expect(await hasContent).toBe(true);
  await page.goBack();
  const hasPost = watchFirstFrame(page, 'article');
  await firstCommentButton(page).click();
  expect(await hasPost).toBe(true);
});
