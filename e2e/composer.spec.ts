/*
 * Writes, edits and forwards posts through the composer, and checks the result in the feed, in
 * some tests also in the feed of a second person. The tests open the feed first, because the
 * composer is opened from there, and then find a published post by a part of its text. Attachments
 * are recognized by their delete buttons. Recording of messages and waiting for requests start
 * before the action that causes them, since both could be missed afterwards. Faults in the backend
 * are likewise set up in advance.
 */
import type { Browser, Page } from '@playwright/test';
import { chooseFiles, photo, writeFiles } from './support/chooseFiles';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { openComposer, postTextField, pressPublish } from './support/newPost';
import { recordMessages } from './support/recordMessages';
import { openFeed } from './support/signIn';
import { expect, test, tomas } from './support/test';
import { getWebsitePage } from './support/websitePage';

/**
 * Takes the topmost match, so a text that occurs in several posts leads to the one highest in the
 * feed. Tests that look for duplicates must count the articles themselves.
 */
const post = (page: Page, text: string) =>
  page.getByRole('article').filter({ hasText: text }).first();

/**
 * Waiting for the focus matters to tests that use the keyboard directly, such as the one that
 * pastes.
 */
async function compose(page: Page): Promise<void> {
  await openComposer(page);
  await expect(postTextField(page)).toBeFocused();
}

/**
 * The new page has its own context, so this sign-in doesn't affect the author's session.
 */
async function openFeedAsTomas(browser: Browser): Promise<Page> {
  const page = await browser.newPage();
  await openFeed(page, tomas);
  await page.getByRole('tab', { name: 'All Updates' }).click();
  return page;
}

const attachedFile = (page: Page, name: string) =>
  page.getByRole('button', { name: `Delete ${name}` });

/**
 * This also passes if no upload has started yet, so callers first wait for the attachment to
 * appear.
 */
async function waitForUploads(page: Page): Promise<void> {
  await expect(page.getByRole('status', { name: 'Please wait' })).toBeHidden();
}

/**
 * Reuses the generated photo and overrides its type, so the app treats the file as a PDF by its
 * name and declared type.
 */
async function attachDocument(page: Page, name: string): Promise<void> {
  await chooseFiles(getButton(page, 'Browse File'), {
    ...photo(name),
    mimeType: 'application/pdf',
  });
  await expect(attachedFile(page, name)).toBeVisible();
  await waitForUploads(page);
}

test('colleagues see a new post with its mentions and photos, without a photo that is too large', async ({
  page,
  browser,
}) => {
  await openFeed(page);
  // Wheel events go to the element under the mouse pointer, so the pointer has to be over the
  // feed.
  await page.getByRole('article').first().hover();
  await page.mouse.wheel(0, 3000);
  // Confirms that the feed has left its top. Otherwise the check that the new post is in the
  // viewport wouldn't show that publishing scrolls back.
  await expect(page.getByRole('tab', { name: 'Recommended' })).not.toBeInViewport();
  await compose(page);
  // Type key by key, as a user does while the suggestions follow the text. fill() would set the
  // whole value in one step.
  await postTextField(page).pressSequentially('Thank you @tom');
  await page.getByRole('option', { name: 'Tomás Ribeiro' }).click();
  // No space at the start: choosing a suggestion adds one, as the published text shows.
  await postTextField(page).pressSequentially('for #care');
  await page.getByRole('option', { name: '#carefirst' }).click();
  const messages = await recordMessages(page);
  // 16 MB is just above the limit of 15 MB in the message. The file stands between two small ones,
  // so rejecting it must not drop the one after it.
  const tooLarge = photo('b.png', 16 * 1024 * 1024);
  const photos = await writeFiles(photo('a.png'), tooLarge, photo('c.png'));
  await chooseFiles(getButton(page, 'Photos'), photos);
  await expect.poll(() => messages).toEqual(["You can't upload more than 15 MB file."]);
  await getButton(page, 'Next').click();
  // Two of the three chosen files remain.
  await expect(page.getByRole('button', { name: /^Delete .+\.png/ })).toHaveCount(2);
  await waitForUploads(page);
  await pressPublish(page);
  await expect(post(page, 'Thank you Tomás Ribeiro for #carefirst')).toBeInViewport();

  const otherPage = await openFeedAsTomas(browser);
  const publishedPost = post(otherPage, 'Thank you Tomás Ribeiro for #carefirst');
  await getButton(publishedPost, 'Photos 2').click();
  const pictures = getOpenView(otherPage, 'Photos');
  await expect(pictures).toContainText('2 / 2');
  const second = pictures.getByRole('listitem').nth(1).locator('img');
  // An image has a natural width of 0 until it has loaded, so a width of 1 proves that the picture
  // itself has arrived.
  await expect.poll(() => second.evaluate((img: HTMLImageElement) => img.naturalWidth)).toBe(1);
  // Close the pictures first, because they cover the post with the mention.
  await otherPage.goBack();
  await publishedPost.getByText('Tomás Ribeiro').click();
  await expect(otherPage.locator('ion-modal')).toBeVisible();
});

test('a post contains either a GIF or photos', async ({ page }) => {
  // The name checks below need exactly one matching button, so they fail if a photo and a GIF are
  // attached together.
  const deleteButtons = page.getByRole('button', { name: /^Delete / });
  await openFeed(page);
  await compose(page);
  await chooseFiles(getButton(page, 'Browse File'), photo('one.png'));
  await expect(deleteButtons).toHaveAccessibleName('Delete one.png');
  await getButton(page, 'Attach GIF').click();
  await getButton(getOpenView(page, 'Search GIF'), /gif/i).first().click();
  await expect(deleteButtons).toHaveAccessibleName('Delete GIF');
  // The rule holds in both directions: a GIF replaces a photo, and a photo replaces a GIF.
  await chooseFiles(getButton(page, 'Browse File'), photo('two.png'));
  await expect(deleteButtons).toHaveAccessibleName('Delete two.png');
});

test('a video shows its upload progress, and leaving asks for confirmation', async ({ page }) => {
  await openFeed(page);
  await compose(page);
  await postTextField(page).fill('Our summer in one minute');
  // The speed of the connection is set through the DevTools protocol, which Playwright offers for
  // Chromium browsers.
  const connection = await page.context().newCDPSession(page);
  // The throughput is in bytes per second, and -1 removes the limit.
  const uploadAt = (uploadThroughput: number) =>
    connection.send('Network.emulateNetworkConditions', {
      offline: false,
      latency: 0,
      downloadThroughput: -1,
      uploadThroughput,
    });
  await getButton(page, 'Attach video').click();
  await uploadAt(100_000);
  // 3,000,000 bytes at 100,000 bytes per second take about 30 seconds, long enough to watch the
  // progress and to leave the page.
  const video = (name: string) => ({ ...photo(name, 3_000_000), mimeType: 'video/mp4' });
  const browseButton = getButton(getOpenView(page, 'Attach video'), 'Browse File');
  await chooseFiles(browseButton, video('winter.mp4'));
  // A removed video must make room for another one, and must not turn up in the post.
  await getButton(page, 'Delete winter.mp4').click();
  await expect(getButton(page, 'Delete winter.mp4')).toBeHidden();
  await chooseFiles(browseButton, video('summer.mp4'));
  await getButton(page, 'Continue').click();
  const progressBar = page.getByRole('progressbar', { name: 'Upload video' });
  // A missing attribute gives Number(null), which is 0, so the poll below simply continues.
  const progress = async () => Number(await progressBar.getAttribute('aria-valuenow'));
  await expect.poll(progress).toBeGreaterThan(0);
  // A second, higher value shows that the bar moves on and doesn't just jump once.
  const progressBefore = await progress();
  await expect.poll(progress).toBeGreaterThan(progressBefore);
  await page.goBack();
  await expect(page.getByText('Your selected video will be erased')).toBeVisible();
  // Cancel stays on the page, and the upload must survive the question.
  await getButton(page, 'Cancel').click();
  // Without the limit, the rest of the upload finishes soon, and the view then closes by itself.
  await uploadAt(-1);
  await expect(page.getByRole('heading', { name: 'Attach video' })).toBeHidden();
  await expect(page.getByRole('button', { name: 'Delete summer.mp4' })).toBeVisible();
  await expect(postTextField(page)).toHaveValue('Our summer in one minute');
  await pressPublish(page);
  await expect(post(page, 'Our summer in one minute')).toContainText('summer.mp4');
});

test('an embedded video plays in the post', async ({ page }) => {
  await openFeed(page);
  await compose(page);
  await getButton(page, 'Attach video').click();
  await page.getByRole('tab', { name: 'Embed video' }).click();
  const urlField = page.getByLabel('Paste URL here..');
  await urlField.fill('films.example/dance.mp4');
  await expect(page.getByText('Not a valid url')).toBeVisible();
  await urlField.fill('https://films.example/dance.mp4');
  await getButton(page, 'Embed').click();
  // The text contains a link of its own, so the post has to keep the embedded video apart from it.
  await postTextField(page).fill('Watch https://wiki.example/dancing first');
  await pressPublish(page);
  // Listen before the click. The request for the file is the sign that playback has begun.
  const video = page.waitForRequest('https://films.example/dance.mp4');
  await post(page, 'first').getByRole('button', { name: 'Dance' }).click();
  await video;
});

test('editing a post changes only what the user has changed', async ({
  page,
  browser,
  backend,
}) => {
  const options = async (text: string, choice: string) => {
    await post(page, text).getByRole('button', { name: 'More Options' }).click();
    await getButton(page, choice).click();
  };
  // The field for editing has another label than the one for new posts, so postTextField isn't
  // used here.
  const field = page.getByLabel('Start a new conversation.');
  const saveEdit = async () => {
    await getButton(page, 'Send').click();
    await expect(page.getByRole('heading', { name: 'Edit Post' })).toBeHidden();
  };
  await openFeed(page);
  await compose(page);
  await postTextField(page).pressSequentially('Notes for @tom');
  await page.getByRole('option', { name: 'Tomás Ribeiro' }).click();
  await postTextField(page).pressSequentially('🎉\n\nSee you there');
  await attachDocument(page, 'plan.pdf');
  await attachDocument(page, 'map.pdf');
  await pressPublish(page);
  // The reference for both edits. It covers the text, the mention and the names of the attached
  // files.
  const textBefore = await post(page, 'Notes for').innerText();

  await options('Notes for', 'Edit');
  // In the form, the mention is plain text with an @ sign. Saving has to turn it back into the
  // same mention.
  await expect(field).toHaveValue('Notes for @Tomás Ribeiro 🎉\n\nSee you there');
  await saveEdit();
  // Poll, because the feed may take a moment to show the post again after the form has closed.
  await expect.poll(() => post(page, 'Notes for').innerText()).toBe(textBefore);

  await options('Notes for', 'Edit');
  await expect(field).toBeFocused();
  // A tap sends touch events, as on a phone, where losing the focus would close the keyboard.
  await attachedFile(page, 'map.pdf').tap();
  await expect(attachedFile(page, 'map.pdf')).toBeHidden();
  // The user can continue to write.
  await expect(field).toBeFocused();
  await attachDocument(page, 'list.pdf');
  // The backend saves the edit, but the app receives no response.
  await backend.injectFaults({ 'feed.mutation.feed_edit_query': { cutShort: true, times: 1 } });
  // The form must close although the response is incomplete.
  await saveEdit();
  // White space may separate the name from its extension, and $1 keeps it as it was: "map .pdf"
  // becomes "list .pdf". Everything else, including plan.pdf, has to stay the same.
  const textAfter = textBefore.replace(/\bmap(\s*\.pdf)/, 'list$1');
  await expect.poll(() => post(page, 'Notes for').innerText()).toBe(textAfter);
  const otherPage = await openFeedAsTomas(browser);
  await expect(post(otherPage, 'Notes for')).toContainText('list.pdf');
});

test('a post goes to the selected group', async ({ page, browser }) => {
  const withoutPhoto = { email: 'meera.desai.239@fernhill.example', password: 'teamwork' };
  await openFeed(page, withoutPhoto);
  await compose(page);
  // The page focuses the text field only if the user hasn't focused anything else.
  const groupButton = getButton(page, 'Everyone at Fernhill');
  await groupButton.focus();
  const hint = page.getByText('Your default group is set');
  await expect(hint).toBeVisible();
  await expect(groupButton).toBeFocused();
  await postTextField(page).fill('All');
  // Writing removes the hint, and emptying the field must not bring it back.
  await postTextField(page).fill('');
  // Check at once, because the hint disappears by itself.
  expect(await hint.count()).toBe(0);
  await postTextField(page).fill('Only for those who draw');
  await groupButton.click();
  await page.getByRole('button', { name: /^Product and Design/ }).click();
  await expect(getButton(page, 'Product and Design')).toBeVisible();
  await pressPublish(page);
  await expect(post(page, 'Only for those')).toContainText('in Product and Design');
  const otherPage = await openFeedAsTomas(browser);
  await expect(post(otherPage, 'Only for those')).toBeVisible();
});

test('a post can be forwarded to another group, with a link to the original', async ({
  page,
  backend,
}) => {
  // Runs twice: first to write the text that is rejected, then to find that text in the form
  // again.
  const forwardPost = async () => {
    await post(page, 'Worth reading twice').getByRole('button', { name: 'Share' }).click();
    await getButton(page, 'Forward to other group').click();
    await page.getByRole('button', { name: /Lunchtime Runners/ }).click();
    await expect(postTextField(page)).toBeFocused();
  };
  await openFeed(page);
  await compose(page);
  await postTextField(page).fill('Worth reading twice');
  await pressPublish(page);
  await forwardPost();
  // Typing adds to what the form already contains, whereas fill() would replace it.
  await postTextField(page).pressSequentially('Look, idiot!');
  // The delay keeps the request open while the form is closed. finishDelays() then releases the
  // answer, without a wait of a minute.
  await backend.injectFaults({ 'feed.mutation.feed_post_query': { delay: 60_000, times: 1 } });
  await getButton(page, 'Publish').click();
  await getButton(page, 'Close').click();
  await expect(postTextField(page)).toBeHidden();
  await backend.finishDelays();
  // The rejection arrives after the form has gone, so it must appear over the page that is open by
  // then.
  await expect(page.getByText('Please say it without')).toBeVisible();
  await getButton(page, 'OK').click();
  await forwardPost();
  // Change the restored text instead of writing a new one: "Look, idiot!" becomes "Look!", and the
  // rest of the field is kept.
  const rejectedText = await postTextField(page).inputValue();
  await postTextField(page).fill(rejectedText.replace(', idiot', ''));
  await pressPublish(page);
  const sentPost = post(page, 'Look!');
  await expect(sentPost).toContainText('in Lunchtime Runners');
  // The forwarded post contains a button for the original, which leads to the page with its
  // comments.
  await sentPost.getByRole('button', { name: /Maya Lindqvist Posted in/ }).click();
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeVisible();
  await expect(post(page, 'Worth reading twice')).toBeVisible();
});

test('a post stays in its form until it is published, and is published only once', async ({
  page,
  backend,
}) => {
  const operation = 'feed.mutation.feed_post_query';
  await openFeed(page);
  await compose(page);
  await postTextField(page).fill('What an idiot');
  await attachDocument(page, 'plan.pdf');
  await getButton(page, 'Publish').click();
  await expect(page.getByText('Please say it without')).toBeVisible();
  // A rejection must leave the text in the form, so that the user can correct it.
  await expect(postTextField(page)).toHaveValue('What an idiot');

  await postTextField(page).fill('What a colleague');
  // This time the post is published, but the app doesn't learn of it.
  await backend.injectFaults({ [operation]: { lose: 'reply', times: 1 } });
  await getButton(page, 'Publish').click();
  await expect(page.getByText("We don't know yet whether this was sent")).toBeVisible();
  await page.goBack();
  await expect(attachedFile(page, 'plan.pdf')).toBeVisible();
  // The earlier rejection was about the old text and must not remain beside the corrected one.
  await expect(page.getByText('Please say it without')).toBeHidden();
  const messages = await recordMessages(page);
  await pressPublish(page);
  // Comparing the whole list also rules out a second message or an error beside the success.
  await expect.poll(() => messages).toEqual(['Post created successfully!']);
  // Counts the articles directly, because post() would hide a duplicate by taking the first.
  await expect(page.getByRole('article').filter({ hasText: 'What a colleague' })).toHaveCount(1);
  // The two calls are the rejected text and the post whose reply was lost. The last press of the
  // button must recognize that post and not send it again.
  expect(await backend.countCalls(operation)).toBe(2);
});

test('a draft is kept while another page is open, and closing it needs confirmation', async ({
  page,
}) => {
  const leaveMessage = 'Are you sure you want to go back?';
  await openFeed(page);
  await compose(page);
  await postTextField(page).fill('Half a thought');
  await getButton(page, 'Recognize someone').click();
  // Pages of the website ask before they close, once they have loaded.
  await getWebsitePage(page);
  // Going back while the page is still loading would skip its question, and the click on "Go Back"
  // would find no dialog.
  await expect(page.getByRole('progressbar')).toBeHidden();
  await page.goBack();
  await getButton(getOpenView(page, leaveMessage), 'Go Back').click();
  await expect(postTextField(page)).toHaveValue('Half a thought');
  await getButton(page, 'Close').click();
  await getButton(getOpenView(page, leaveMessage), 'Cancel').click();
  // Both ways of leaving use the same message, so this dialog must be gone before the next one is
  // awaited.
  await expect(getOpenView(page, leaveMessage)).toBeHidden();
  await expect(postTextField(page)).toHaveValue('Half a thought');
  // Going back has to ask just as the Close button does. This time the draft is given up.
  await page.goBack();
  await getButton(getOpenView(page, leaveMessage), 'Go Back').click();
  await expect(page.getByRole('heading', { name: 'Create Post' })).toBeHidden();
});

test('long and multilingual posts are published exactly as written', async ({ page, context }) => {
  await openFeed(page);
  await compose(page);
  // Without these permissions, the browser could refuse the write to the clipboard below.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.evaluate(() => {
    // The clipboard offers the same content as HTML and as plain text. The field must take the
    // plain text and show "<b>" literally.
    const types = {
      'text/html': '<h1>Pasted</h1><script>1</script>',
      'text/plain': 'Pasted <b>\n',
    };
    const blobs = Object.entries(types).map(([type, text]) => [type, new Blob([text], { type })]);
    return navigator.clipboard.write([new ClipboardItem(Object.fromEntries(blobs))]);
  });
  // The key press goes to the focused element, which is the text field since compose() has waited
  // for that.
  await page.keyboard.press('ControlOrMeta+v');
  await expect(postTextField(page)).toHaveValue('Pasted <b>\n');
  // Mixes what is easily changed on the way: repeated spaces, right-to-left text, a joined emoji,
  // markup characters, a tab, and a backslash with an "n" next to real line breaks. The mention
  // and the hashtag are typed without choosing a suggestion.
  const paragraph =
    '  שלום  עולם — مرحبا بالعالم 👩🏽‍🚀 a < b && "c" \\n\n\n\t日本語 @nobody #nothing\n';
  // 181 characters without a space, so the address has to break in the middle of a line.
  const url = `https://wiki.example/${'alongway'.repeat(20)}`;
  const text = `Pasted <b>\n${url}\n${paragraph.repeat(120)}`;
  const messages = await recordMessages(page);
  // 5 × 1,999 = 9,995 characters. Pasting the 11 from the clipboard would make 10,006, just above
  // the limit.
  await postTextField(page).fill('Word '.repeat(1_999));
  await page.keyboard.press('ControlOrMeta+v');
  await expect.poll(() => messages.join()).toContain('You can enter up to 10,000 characters');
  await postTextField(page).fill(text);
  // The visible text lies below the transparent text of the field, so both must have the same line
  // breaks.
  const isLinkHidden = () =>
    postTextField(page).evaluate((field) => field.scrollHeight - field.clientHeight);
  await expect.poll(isLinkHidden).toBe(0);
  await pressPublish(page);
  await post(page, 'Pasted').getByRole('button', { name: 'More Options' }).click();
  await getButton(page, 'Edit').click();
  // The form for editing shows what was stored, so equality means that no space or line break was
  // lost, not even at the ends.
  await expect(page.getByLabel('Start a new conversation.')).toHaveValue(text);
});

test('a post with thousands of empty lines is collapsed, and can be expanded', async ({ page }) => {
  await openFeed(page);
  await compose(page);
  // 5 + 9,000 + 9 = 9,014 characters, which is within the limit for a post.
  await postTextField(page).fill(`Hello${'\n'.repeat(9_000)}everybody`);
  await pressPublish(page);
  const longPost = post(page, 'Hello…');
  // An article that isn't displayed has no box, so the height is undefined and the poll goes on.
  // Uncollapsed, thousands of lines would be far higher than 400 pixels.
  await expect.poll(async () => (await longPost.boundingBox())?.height).toBeLessThan(400);
  await getButton(longPost, 'Read more').click();
  // The locator above looks for "Hello…", which belongs to the collapsed text, so the expanded
  // post is found by its last word.
  await expect(post(page, 'everybody')).toContainText(/^.*Hello\s+everybody/);
});
