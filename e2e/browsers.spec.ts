/*
 * Tests the app under conditions that a browser can impose on it: translated pages, full storage,
 * several tabs, reloads, visits to other websites, and events that some browsers don't send.
 * Several tests change the page with a script that runs before the app's own, so they must do so
 * before the first navigation. Others use the real history and tabs of the browser, and check
 * above all that a half-written comment is neither lost nor shown after signing out.
 */
import { getButton } from './support/getButton';
import { goOffline } from './support/goOffline';
import { openComposer } from './support/newPost';
import { openFirstPost, waitForPostPage } from './support/postPage';
import { selectHomeGroup } from './support/selectHomeGroup';
import { openFeed, signIn, signOut } from './support/signIn';
import { expect, maya, test } from './support/test';
import { translatePage } from './support/translatePage';

test('the app keeps updating while the browser translates the page', async ({ page }) => {
  await translatePage(page);
  await openFeed(page);
  await selectHomeGroup(page, 'Home', 'Engineering');
  await getButton(page, 'Join Group').click();
  await expect(getButton(page, 'Requested')).toBeVisible();
  // Translation wraps text in nested `font` elements. Finding the new label inside them proves
  // that the page really was being translated while it changed.
  await expect(page.locator('font font').getByText('Requested')).toBeVisible();
});

test("signing in works even if the browser's storage quota is exceeded", async ({ page }) => {
  await page.addInitScript(() => {
    const throwQuotaError = () => {
      throw new DOMException('Quota exceeded', 'QuotaExceededError');
    };
    // Replacing the methods on the prototypes affects `localStorage`, `sessionStorage` and every
    // IndexedDB store at once. Reading still works.
    Storage.prototype.setItem = throwQuotaError;
    IDBObjectStore.prototype.put = throwQuotaError;
  });
  await page.goto('/');
  await signIn(page, maya);
  await expect(page.getByRole('article').first()).toBeVisible();
});

test('when a session ends, all tabs close their pages without asking, and keep drafts for the same user', async ({
  page,
  context,
  backend,
}) => {
  const field = page.getByLabel('Add your comment');
  // Both pages belong to the same context, so they share cookies and storage like two tabs of one
  // browser.
  const otherPage = await context.newPage();
  // If the browser asks, stay on the page.
  page.on('dialog', (dialog) => dialog.dismiss());
  // Waits for message and button at the same time, so that a message that soon disappears isn't
  // missed.
  const expectWelcomePage = async () => {
    await Promise.all([
      expect(page.getByText('Your session has ended.')).toBeVisible(),
      expect(page.getByRole('button', { name: 'Sign In' })).toBeVisible(),
    ]);
    expect(new URL(page.url()).pathname).toBe('/');
  };
  await openFeed(page);
  await openFirstPost(page);
  await field.pressSequentially('Half of it');
  await otherPage.goto('/');
  await expect(otherPage.getByRole('article').first()).toBeVisible();
  // The session ends on the backend. The other tab finds out by reloading, and `page`, which
  // nobody touches, has to follow.
  await backend.endSessions();
  await otherPage.reload();
  await expectWelcomePage();

  await signIn(otherPage, maya);
  await openFirstPost(page);
  await expect(field).toHaveValue('Half of it');
  await field.press('End');
  // Signing out is different from a session that ends: the draft must now be deleted, so the field
  // is empty even though the same user returns.
  await signOut(otherPage);
  await expectWelcomePage();
  await signIn(otherPage, maya);
  await openFirstPost(page);
  await expect(field).toHaveValue('');
});

test('the back button asks before it discards a comment, also after a reload or a visit to another website', async ({
  page,
}) => {
  await openFeed(page);
  await openFirstPost(page);
  const postUrl = page.url();
  // Puts another website right before the post page in the history, so an unguarded step back
  // would leave the app.
  await page.goto('data:text/html,<h1>Another website</h1>');
  await page.goto(postUrl);
  const field = page.getByLabel('Add your comment');
  const dialog = page.getByRole('alertdialog');
  const expectBackButtonAsks = async () => {
    await page.goBack();
    await expect(dialog).toBeVisible();
    await dialog.getByRole('button', { name: 'Cancel' }).click();
    await expect(field).toHaveValue('Half of it');
  };
  await waitForPostPage(page);
  await field.pressSequentially('Half of it');
  await expectBackButtonAsks();
  // Reloading with unsent text makes the browser ask. The handler has to be registered first, and
  // accepts once so that the reload goes ahead.
  page.once('dialog', (leaving) => leaving.accept());
  await page.reload();
  await expect(field).toHaveValue('Half of it');
  await field.press('End');
  await expectBackButtonAsks();
  await field.clear();
  // With an empty field there is nothing to ask, and the step back leads to the main page instead
  // of the other website.
  await page.goBack();
  await expect(page).toHaveURL('/home/dashboard');
});

test('focus and offline errors work without events that only Chromium sends', async ({ page }) => {
  // Safari and Firefox send no `focusout` when the focused element is removed, and no `load` when a
  // frame fails to load.
  await page.addInitScript(() => {
    const suppress = (event: Event) => {
      // A frame that failed to load shows an error page whose `contentDocument` is inaccessible,
      // hence null. A `focusout` without `relatedTarget` means that no other element gets the
      // focus, as when the focused one is removed.
      const { target } = event;
      const isFailedFrame = target instanceof HTMLIFrameElement && !target.contentDocument;
      const isRemovedElement = event instanceof FocusEvent && !event.relatedTarget;
      if (isFailedFrame || isRemovedElement) event.stopImmediatePropagation();
    };
    // Listening on the window in the capture phase, before the app's scripts run, lets `suppress`
    // stop an event before any listener of the app sees it.
    for (const name of ['load', 'focusout']) addEventListener(name, suppress, true);
  });
  await openFeed(page);
  await openComposer(page);
  await getButton(page, 'Attach GIF').click();
  await page.getByRole('button', { name: /gif/i }).nth(1).click();
  await getButton(page, 'Delete GIF').press('Enter');
  await expect(getButton(page, 'Attach GIF')).toBeFocused();
  await page.goBack();

  const storeButton = getButton(page, 'Visit store');
  // A trial click waits until the button can be clicked but doesn't click it. The page is thus
  // ready before the connection goes, and the real click happens offline.
  await storeButton.click({ trial: true });
  await goOffline(page);
  await storeButton.click();
  await expect(page.getByText('uncharted digital waters')).toBeVisible();
});
