import { button } from './frame/button';
import { goOffline } from './frame/goOffline';
import { expect, maya, test } from './frame/journey';
import { startPost } from './frame/newPost';
import { arriveAtPost, openFirstPost } from './frame/postPage';
import { showGroup } from './frame/showGroup';
import { openFeed, openSignedIn, signIn, signOut } from './frame/signIn';
import { translatePage } from './frame/translatePage';

test('a page that the browser translates goes on showing what is new', async ({ page }) => {
  await translatePage(page);
  await openFeed(page);
  await showGroup(page, 'Home', 'Engineering');
  await button(page, 'Join Group').click();
  await expect(button(page, 'Requested')).toBeVisible();
  await expect(page.locator('font font').getByText('Requested')).toBeVisible();
});

test('a browser that has no room for the app’s data lets people in all the same', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('No room', 'QuotaExceededError');
    };
    Storage.prototype.setItem = refuse;
    IDBObjectStore.prototype.put = refuse;
  });
  await page.goto('/');
  await signIn(page, maya);
  await expect(page.getByRole('article').first()).toBeVisible();
});

test('who signs out in one tab leaves no page open in another', async ({ page, context }) => {
  await openSignedIn(page, maya, '/home/leaderboard');
  await expect(page.getByRole('heading', { name: 'Leaderboard' })).toBeVisible();
  const other = await context.newPage();
  await other.goto('/');
  await signOut(other);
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
  const other = await context.newPage();
  await other.goto('/');
  await expect(other.getByRole('article').first()).toBeVisible();
  const stay = () => page.waitForEvent('dialog').then((question) => question.dismiss());
  const endElsewhere = async () => {
    const stayed = stay();
    await company.endSessions();
    await other.reload();
    await stayed;
  };
  await endElsewhere();
  await button(page, 'Send').click();
  await signIn(page, maya);
  await openFirstPost(page);
  await expect(field).toHaveValue('Half of it');

  // Signed in again over there, it can be sent from here.
  await expect(other.getByRole('article').first()).toBeVisible();
  await endElsewhere();
  const stayed = stay();
  await signIn(other, maya);
  await stayed;
  await expect(other.getByRole('article').first()).toBeVisible();
  await button(page, 'Send').click();
  await expect(page.getByRole('article').getByText('Half of it')).toBeVisible();
  await expect(other.getByRole('article').first()).toBeVisible();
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
  const question = page.getByRole('alertdialog');
  const askedOnTheWayBack = async () => {
    await page.goBack();
    await expect(question).toBeVisible();
    await question.getByRole('button', { name: 'Cancel' }).click();
    await expect(field).toHaveValue('Half of it');
  };
  await arriveAtPost(page);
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
  await startPost(page);
  await button(page, 'Attach GIF').click();
  await page.getByRole('button', { name: /gif/i }).nth(1).click();
  await button(page, 'Delete GIF').press('Enter');
  await expect(button(page, 'Attach GIF')).toBeFocused();
  await page.goBack();

  const store = button(page, 'Visit store');
  await store.click({ trial: true });
  await goOffline(page);
  await store.click();
  await expect(page.getByText('uncharted digital waters')).toBeVisible();
});
