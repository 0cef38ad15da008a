import { getButton } from './support/getButton';
import { goOffline } from './support/goOffline';
import { openComposer } from './support/newPost';
import { openFirstPost, waitForPostPage } from './support/postPage';
import { selectHomeGroup } from './support/selectHomeGroup';
import { openFeed, openSignedIn, signIn, signOut } from './support/signIn';
import { expect, maya, test } from './support/test';
import { translatePage } from './support/translatePage';

test('a page that the browser translates goes on showing what is new', async ({ page }) => {
  await translatePage(page);
  await openFeed(page);
  await selectHomeGroup(page, 'Home', 'Engineering');
  await getButton(page, 'Join Group').click();
  await expect(getButton(page, 'Requested')).toBeVisible();
  await expect(page.locator('font font').getByText('Requested')).toBeVisible();
});

test('a browser that has no room for the app’s data lets people in all the same', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const reject = () => {
      throw new DOMException('No room', 'QuotaExceededError');
    };
    Storage.prototype.setItem = reject;
    IDBObjectStore.prototype.put = reject;
  });
  await page.goto('/');
  await signIn(page, maya);
  await expect(page.getByRole('article').first()).toBeVisible();
});

test('who signs out in one tab leaves no page open in another', async ({ page, context }) => {
  await openSignedIn(page, maya, '/home/leaderboard');
  await expect(page.getByRole('heading', { name: 'Leaderboard' })).toBeVisible();
  const otherPage = await context.newPage();
  await otherPage.goto('/');
  await signOut(otherPage);
  await expect(page.getByRole('button', { name: 'Sign In' })).toBeVisible();
  expect(new URL(page.url()).pathname).toBe('/');
});

test('a draft that keeps its tab open when the session ends in another is there after the next sign-in', async ({
  page,
  context,
  company,
}) => {
  await openFeed(page);
  await openFirstPost(page);
  const field = page.getByLabel('Add your comment');
  await field.fill('Half of it');
  const otherPage = await context.newPage();
  await otherPage.goto('/');
  await expect(otherPage.getByRole('article').first()).toBeVisible();
  const stay = () => page.waitForEvent('dialog').then((dialog) => dialog.dismiss());
  const endElsewhere = async () => {
    const stayed = stay();
    await company.endSessions();
    await otherPage.reload();
    await stayed;
  };
  await endElsewhere();
  await getButton(page, 'Send').click();
  await signIn(page, maya);
  await openFirstPost(page);
  await expect(field).toHaveValue('Half of it');

  // Signed in again over there, it can be sent from here.
  await expect(otherPage.getByRole('article').first()).toBeVisible();
  await endElsewhere();
  const stayed = stay();
  await signIn(otherPage, maya);
  await stayed;
  await expect(otherPage.getByRole('article').first()).toBeVisible();
  await getButton(page, 'Send').click();
  await expect(page.getByRole('article').getByText('Half of it')).toBeVisible();
  await expect(otherPage.getByRole('article').first()).toBeVisible();
});

test('the way back asks about a comment, also after a link from another website and after a reload', async ({
  page,
}) => {
  await openFeed(page);
  await openFirstPost(page);
  const post = page.url();
  await page.goto('data:text/html,<h1>Another website</h1>');
  await page.goto(post);
  const field = page.getByLabel('Add your comment');
  const dialog = page.getByRole('alertdialog');
  const askedOnTheWayBack = async () => {
    await page.goBack();
    await expect(dialog).toBeVisible();
    await dialog.getByRole('button', { name: 'Cancel' }).click();
    await expect(field).toHaveValue('Half of it');
  };
  await waitForPostPage(page);
  await field.pressSequentially('Half of it');
  await askedOnTheWayBack();
  page.once('dialog', (leaving) => leaving.accept());
  await page.reload();
  await expect(field).toHaveValue('Half of it');
  await field.press('End');
  await askedOnTheWayBack();
  await field.clear();
  await page.goBack();
  await expect(page).toHaveURL('/home/dashboard');
});

test('a browser that tells less than Chromium keeps the focus near what is gone, and the store out of reach says so', async ({
  page,
}) => {
  // Safari and Firefox send neither when an element with the focus goes, or when a frame finds no page.
  await page.addInitScript(() => {
    const swallow = (event: Event) => {
      const { target } = event;
      const isLost = target instanceof HTMLIFrameElement && !target.contentDocument;
      const isGone = event instanceof FocusEvent && !event.relatedTarget;
      if (isLost || isGone) event.stopImmediatePropagation();
    };
    for (const name of ['load', 'focusout']) addEventListener(name, swallow, true);
  });
  await openFeed(page);
  await openComposer(page);
  await getButton(page, 'Attach GIF').click();
  await page.getByRole('button', { name: /gif/i }).nth(1).click();
  await getButton(page, 'Delete GIF').press('Enter');
  await expect(getButton(page, 'Attach GIF')).toBeFocused();
  await page.goBack();

  const store = getButton(page, 'Visit store');
  await store.click({ trial: true });
  await goOffline(page);
  await store.click();
  await expect(page.getByText('uncharted digital waters')).toBeVisible();
});
