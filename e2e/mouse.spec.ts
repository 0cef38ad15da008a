/*
 * Checks how the app behaves with a mouse in a wide window without touch: selecting text, editing
 * a new post, placing and dimming dialogs, scrolling with the wheel and using the sidebar. Where a
 * test needs coordinates, it takes them from a bounding box and passes them to page.mouse. Such a
 * box is only valid while the page stands still, so a trial click, which waits for a stable
 * element without pressing it, often comes first.
 */
import type { Locator } from '@playwright/test';
import { getButton } from './support/getButton';
import { openComposer, postTextField, publishPost } from './support/newPost';
import { openFeed, openSignedIn } from './support/signIn';
import { expect, test } from './support/test';

test.use({ viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false });

test('text in posts and comments can be selected without opening anything', async ({
  page,
  backend,
}) => {
  await openFeed(page);
  // Drags 148 pixels to the right along one line, starting 2 pixels inside the words, and returns
  // what the browser then has selected. The result is empty if the page prevented the selection.
  const selectText = async (words: Locator) => {
    // Wait until the page has stopped moving.
    await words.click({ trial: true });
    const { x = 0, y = 0 } = (await words.boundingBox()) ?? {};
    await page.mouse.move(x + 2, y + 10);
    await page.mouse.down();
    await page.mouse.move(x + 150, y + 10, { steps: 4 });
    await page.mouse.up();
    return page.evaluate(() => String(getSelection()));
  };
  // Publish at the top of the feed, because selecting text near the edge would scroll the page.
  await publishPost(page, 'Who comes along to the lake on Sunday?');
  const invitation = page.getByRole('article').getByText('Who comes along');
  expect(await selectText(invitation)).not.toBe('');
  // Releasing the mouse over the post must not count as a click, which would open its comments.
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeHidden();

  // A wide window has no tab bar, so toasts appear at its lower edge.
  await page.getByRole('button', { name: 'Share', exact: true }).first().click();
  await page.getByRole('button', { name: 'Copy URL' }).click();
  await expect(page.locator('ion-toast .toast-message').last()).toBeInViewport();

  const { groupId, postId } = await backend.fetchExampleIds();
  await page.goto(`/home/${groupId}/post/${postId}`);
  const comments = page.getByRole('region', { name: 'Comments' });
  const comment = comments.getByRole('article').first().locator('p').first();
  expect(await selectText(comment)).not.toBe('');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('removing a preview keeps the focus in the text, and a mention can be undone', async ({
  page,
}) => {
  await openFeed(page);
  await openComposer(page);
  const field = postTextField(page);
  await expect(field).toBeFocused();
  await page.keyboard.type('See https://wiki.example/dancing ');
  await getButton(page, 'Delete').click();
  // Nothing clicks into the field after Delete. The keys go to whatever has the focus, so this
  // text only arrives if removing the preview left the focus in the field.
  await page.keyboard.type('with @tomás');
  await page.getByRole('option', { name: 'Tomás Ribeiro' }).click();
  await expect(field).toHaveValue(/ with @Tomás Ribeiro $/);
  await page.keyboard.press('ControlOrMeta+z');
  await expect(field).toHaveValue(/ with @tomás$/);
  await page.keyboard.press('ControlOrMeta+Shift+z');
  await expect(field).toHaveValue(/ with @Tomás Ribeiro $/);
});

test('selecting several lines at the top of a page does not pull it down', async ({ page }) => {
  await openFeed(page);
  const heading = page.getByRole('heading', { name: 'Your points' });
  await heading.click({ trial: true });
  const { x = 0, y = 0 } = (await heading.boundingBox()) ?? {};
  await page.mouse.move(x + 2, y + 10);
  await page.mouse.down();
  // Moves 80 pixels down in steps of 10. The button is still held during the check below, because
  // a page that had been pulled could spring back on release.
  await page.mouse.move(x + 20, y + 90, { steps: 8 });
  expect((await heading.boundingBox())?.y).toBe(y);
});

test('a dialog is centered on the column of its page', async ({ page }) => {
  await openFeed(page);
  // Gives the horizontal middle in whole pixels: a part at 100 with a width of 300 has its middle
  // at 250.
  const middleOf = async (part: Locator) => {
    const { x = 0, width = 0 } = (await part.boundingBox()) ?? {};
    return Math.round(x + width / 2);
  };
  const card = page.getByRole('article').first();
  await card.getByRole('button', { name: 'More Options' }).click();
  const dialog = page.getByRole('dialog');
  await expect(dialog).toBeVisible();
  expect(Math.abs((await middleOf(dialog)) - (await middleOf(card)))).toBeLessThan(3);
});

test('a dialog dims the dialog below it', async ({ page }) => {
  await openSignedIn(page, undefined, '/home/appreciations');
  await page
    .getByRole('button', { name: /Take Action/ })
    .first()
    .click();
  await getButton(page, 'Approve').click();
  await page.getByRole('button', { name: /^Select (Budget|Next)/ }).click();
  const backdrops = page.locator('ion-modal ion-backdrop');
  // Both dialogs must be there before the last backdrop is examined; otherwise it could be that of
  // the first dialog.
  await expect(backdrops).toHaveCount(2);
  await expect(backdrops.last()).toHaveCSS('opacity', '0.4');
});

test('the home page stays where the mouse wheel has moved it', async ({ page }) => {
  await openFeed(page);
  // The page doesn't scroll during its opening animation.
  await page.getByRole('article').first().click({ trial: true });
  // The element that scrolls is inside ion-content, not ion-content itself. The handle keeps hold
  // of it for the calls below.
  const scroller = await page
    .locator('ion-content')
    .evaluateHandle((content: HTMLIonContentElement) => content.getScrollElement());
  // Not awaited yet, as it only resolves after the wheel has turned. The listener has to be
  // requested before that, or the event could be missed.
  const scrollEnd = scroller.evaluate(
    (element) =>
      new Promise<void>((end) => {
        // Ignore earlier scrolling, which ends at the start of the page.
        element.addEventListener('scrollend', () => element.scrollTop > 0 && end());
      }),
  );
  await page.mouse.move(600, 600);
  await page.mouse.wheel(0, 60);
  await scrollEnd;
  expect(await scroller.evaluate(({ scrollTop }) => scrollTop)).toBe(60);
});

test('the sidebar opens a page only once', async ({ page }) => {
  await openFeed(page);
  // If the second click opened the page again, two copies would lie on top of each other, and the
  // single step back below would still show the title. The later click on the open page is covered
  // in the same way.
  await getButton(page, 'Benefits').dblclick();
  const title = page.getByRole('heading', { name: 'Benefits', level: 1 });
  await expect(title).toBeVisible();
  await getButton(page, 'Benefits').click();
  await page.goBack();
  await expect(title).toBeHidden();
});
