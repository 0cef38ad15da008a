import { getButton } from './support/getButton';
import { goOffline } from './support/goOffline';
import { openComposer } from './support/newPost';
import { openFirstPost, waitForPostPage } from './support/postPage';
import { selectHomeGroup } from './support/selectHomeGroup';
import { openFeed, openSignedIn, signIn, signOut } from './support/signIn';
import { expect, maya, test } from './support/test';
import { translatePage } from './support/translatePage';

test('the app keeps updating while the browser translates the page', async ({ page }) => {
  await translatePage(page);
  await openFeed(page);
  await selectHomeGroup(page, 'Home', 'Engineering');
  await getButton(page, 'Join Group').click();
  await expect(getButton(page, 'Requested')).toBeVisible();
  await expect(page.locator('font font').getByText('Requested')).toBeVisible();
});

test("signing in works even if the browser's storage quota is exceeded", async ({ page }) => {
  await page.addInitScript(() => {
    const throwQuotaError = () => {
      throw new DOMException('Quota exceeded', 'QuotaExceededError');
    };
    Storage.prototype.setItem = throwQuotaError;
    IDBObjectStore.prototype.put = throwQuotaError;
  });
  await page.goto('/');
  await signIn(page, maya);
  await expect(page.getByRole('article').first()).toBeVisible();
});

test('signing out in one tab closes the pages in other tabs', async ({ page, context }) => {
  await openSignedIn(page, maya, '/home/leaderboard');
  await expect(page.getByRole('heading', { name: 'Leaderboard' })).toBeVisible();
  const otherPage = await context.newPage();
  await otherPage.goto('/');
  await signOut(otherPage);
  await expect(page.getByRole('button', { name: 'Sign In' })).toBeVisible();
  expect(new URL(page.url()).pathname).toBe('/');
});

test('a comment draft survives if the session ends in another tab', async ({
  page,
  context,
  backend,
}) => {
  await openFeed(page);
  await openFirstPost(page);
  const field = page.getByLabel('Add your comment');
  await field.fill('Half of it');
  const otherPage = await context.newPage();
  await otherPage.goto('/');
  await expect(otherPage.getByRole('article').first()).toBeVisible();
  const cancelReload = () => page.waitForEvent('dialog').then((dialog) => dialog.dismiss());
  const endSessionInOtherTab = async () => {
    const reloadCanceled = cancelReload();
    await backend.endSessions();
    await otherPage.reload();
    await reloadCanceled;
  };
  await endSessionInOtherTab();
  await getButton(page, 'Send').click();
  await signIn(page, maya);
  await openFirstPost(page);
  await expect(field).toHaveValue('Half of it');

  // After a new sign-in in the other tab, this tab can send the comment.
  await expect(otherPage.getByRole('article').first()).toBeVisible();
  await endSessionInOtherTab();
  const reloadCanceled = cancelReload();
  await signIn(otherPage, maya);
  await reloadCanceled;
  await expect(otherPage.getByRole('article').first()).toBeVisible();
  await getButton(page, 'Send').click();
  await expect(page.getByRole('article').getByText('Half of it')).toBeVisible();
  await expect(otherPage.getByRole('article').first()).toBeVisible();
});

test('the back button asks before it discards a comment, also after a reload or a visit to another website', async ({
  page,
}) => {
  await openFeed(page);
  await openFirstPost(page);
  const postUrl = page.url();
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
  page.once('dialog', (leaving) => leaving.accept());
  await page.reload();
  await expect(field).toHaveValue('Half of it');
  await field.press('End');
  await expectBackButtonAsks();
  await field.clear();
  await page.goBack();
  await expect(page).toHaveURL('/home/dashboard');
});

test('focus and offline errors work without events that only Chromium sends', async ({ page }) => {
  // Safari and Firefox send no `focusout` when the focused element is removed, and no `load` when a
  // frame fails to load.
  await page.addInitScript(() => {
    const suppress = (event: Event) => {
      const { target } = event;
      const isFailedFrame = target instanceof HTMLIFrameElement && !target.contentDocument;
      const isRemovedElement = event instanceof FocusEvent && !event.relatedTarget;
      if (isFailedFrame || isRemovedElement) event.stopImmediatePropagation();
    };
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
  await storeButton.click({ trial: true });
  await goOffline(page);
  await storeButton.click();
  await expect(page.getByText('uncharted digital waters')).toBeVisible();
});
