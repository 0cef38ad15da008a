/*
 * Checks what happens to unsent posts and comments when their page goes away, is duplicated or
 * changes its group. The tests write a draft, disturb the app by a reload, another tab, changed
 * rights or a restart during a camera call, and then expect the text, picture and group to be
 * there still. Most of them finally publish the draft, to show that it is not just displayed but
 * still usable. Where two pages share a browser context, they share its stored data too, apart
 * from session storage.
 */
import type { Page } from '@playwright/test';
import { chooseFiles, photo } from './support/chooseFiles';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { openComposer, postTextField } from './support/newPost';
import { openFirstPost } from './support/postPage';
import { selectHomeGroup } from './support/selectHomeGroup';
import { openFeed, openSignedIn, signIn } from './support/signIn';
import { SimulatedPhone } from './support/simulatedPhone';
import { expect, maya, test } from './support/test';
import { whileAppIsHidden } from './support/whileAppIsHidden';

const group = 'Product and Design';

/** The app may have resized the picture and changed its file extension. */
const picture = (page: Page) => page.getByRole('img', { name: /lake/ });

test('a post draft survives a reload and a closed tab, with its picture and group', async ({
  page,
  context,
}) => {
  await openFeed(page);
  await selectHomeGroup(page, 'Home', group);
  await openComposer(page);
  await postTextField(page).pressSequentially('Thanks @tom');
  await page.getByRole('option', { name: 'Tomás Ribeiro' }).click();
  await chooseFiles(getButton(page, 'Add Image'), photo('lake.png'));
  await expect(picture(page)).toBeVisible();
  // Leaving while the app still shows its wait message could cut off the work on the picture.
  await expect(page.getByRole('status', { name: 'Please wait' })).toBeHidden();

  // Unloads the app in the first tab. The next page belongs to the same context but has a session
  // storage of its own, so the draft has to come from storage that tabs share.
  await page.goto('about:blank');
  const laterPage = await context.newPage();
  await laterPage.goto('/');
  await openComposer(laterPage);
  await expect(postTextField(laterPage)).toHaveValue('Thanks @Tomás Ribeiro ');
  await expect(getButton(getOpenView(laterPage, 'Create Post'), group)).toBeVisible();
  // An image that fails to load can still be visible, but its natural width is 0. A width of 1
  // shows that the picture's data was restored, and polling gives it time to load.
  const width = () => picture(laterPage).evaluate((img: HTMLImageElement) => img.naturalWidth);
  await expect.poll(width).toBe(1);
  await laterPage.reload();
  await expect.poll(width).toBe(1);
  await getButton(laterPage, 'Publish').click();
  const post = laterPage.getByRole('article').filter({ hasText: 'Thanks' }).first();
  await expect(post).toContainText(`in ${group}`);
});

test('a duplicated tab has its own draft, so that both posts are published', async ({ page }) => {
  await openFeed(page);
  // Pages that a page opens start with a copy of its session storage, like duplicated tabs.
  const newTab = page.waitForEvent('popup');
  // Without void, evaluate would try to return the new window to the test. The wait for the popup
  // starts earlier, so its event can't be missed.
  await page.evaluate(() => void open('/'));
  const tabs = [
    [page, 'Welcome Cleo!'],
    [await newTab, 'Welcome Dan!'],
  ] as const;
  // Both drafts are written before either is published. The empty field in the second tab shows
  // that it did not take over the text of the first.
  for (const [tab, text] of tabs) {
    await openComposer(tab);
    await expect(postTextField(tab)).toHaveValue('');
    await postTextField(tab).fill(text);
  }
  for (const [tab] of tabs) {
    await getButton(tab, 'Publish').click();
    await expect(postTextField(tab)).toBeHidden();
  }
  // After the reload the feed no longer depends on what this page remembers. A count of 1 rules
  // out both a lost post and one that was published twice.
  await page.reload();
  for (const [, text] of tabs)
    await expect(page.getByRole('article').filter({ hasText: text })).toHaveCount(1);
});

test.describe('in a wide window', () => {
  // Replaces the screen and touch settings for the tests of this group only.
  test.use({ viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false });

  test('a new post goes to the visible group, and the form names that group', async ({
    page,
    context,
    backend,
  }) => {
    // Opens the form just to read the group it names and closes it again, so it can be called
    // repeatedly between other steps.
    const expectSelectedGroup = async (name: string) => {
      await openComposer(page);
      await expect(getButton(getOpenView(page, 'Create Post'), name)).toBeVisible();
      await getButton(page, 'Close').click();
      await expect(getOpenView(page, 'Create Post')).toBeHidden();
    };
    await openFeed(page);
    // The second page selects another group in the same context. The first must still offer its
    // own group, the one it shows.
    const otherPage = await context.newPage();
    await otherPage.goto('/');
    await selectHomeGroup(otherPage, 'Home', 'Lunchtime Runners');
    await expectSelectedGroup('Everyone at Fernhill');

    // The form is opened while the query for the chosen group is slow, so it must name the new
    // group before that reply has come.
    await backend.injectFaults({ 'feed.query.group_query': { delay: 3000 } });
    await getButton(page.getByRole('banner'), 'Home').click();
    await getButton(getOpenView(page, 'Switch Groups'), new RegExp(`^${group}`)).click();
    await expectSelectedGroup(group);
    await backend.injectFaults({});
    // The reverse check: the other page returns to "Home", and this one must keep its group.
    await selectHomeGroup(otherPage, 'Lunchtime Runners', 'Home');
    await expectSelectedGroup(group);

    await getButton(page, 'Profile').click();
    await getButton(page, 'Groups').click();
    await page.getByRole('button', { name: /Parents and Carers/ }).click();
    await expect(page.getByRole('heading', { name: 'Parents and Carers', level: 1 })).toBeVisible();
    await expectSelectedGroup('Parents and Carers');
  });
});

test('a comment draft stays readable if its author loses the right to comment', async ({
  page,
}) => {
  await openSignedIn(page);
  await openFirstPost(page);
  const field = page.getByLabel('Add your comment');
  await field.fill('Half a thought');
  const rights = /group_query$/;
  await page.route(rights, async (route) => {
    // Fetches the real reply and changes only the right to comment, so everything else in it stays
    // as the backend sent it.
    const response = await route.fetch();
    const body = (await response.text()).replace(/"can_comment":true/g, '"can_comment":false');
    await route.fulfill({ response, body });
  });
  // Nothing happens while the app is hidden. Hiding and showing it is meant to make it load the
  // group again, now with the changed right.
  await whileAppIsHidden(page, async () => {});
  await expect(getButton(page, 'Send')).toBeDisabled();
  await expect(field).toHaveValue('Half a thought');
  // With the route gone, the next reply grants the right again, and the same draft can be sent
  // without typing it anew.
  await page.unroute(rights);
  await whileAppIsHidden(page, async () => {});
  await getButton(page, 'Send').click();
  await expect(page.getByRole('article').filter({ hasText: 'Half a thought' })).toHaveCount(1);
});

test('a post draft and its photo survive if the operating system kills the app while the camera is open', async ({
  page,
  backendUrl,
}) => {
  const phone = new SimulatedPhone(page, backendUrl);
  // This promise never settles, like a camera that is still open when the app is killed.
  phone.pluginReplies['Camera.getPhoto'] = () => new Promise(() => {});
  await phone.openApp();
  await signIn(page, maya);
  await expect(page.getByRole('article').first()).toBeVisible();
  await openComposer(page);
  await postTextField(page).fill('The lake this morning');
  await getButton(page, 'Add Image').click();
  // The app must have asked for the photo before the page is unloaded, or there would be no open
  // call to restore.
  await expect.poll(() => phone.callsOf('Camera.getPhoto')).toHaveLength(1);

  // Going to a blank page discards the running app with its pending promise. What it had stored
  // remains for the next start.
  await page.goto('about:blank');
  await page.goto('https://localhost/');
  await expect(page.getByRole('article').first()).toBeVisible();
  const webPath = 'https://localhost/lake.png';
  const { buffer: body, mimeType: contentType } = photo('lake.png');
  // The photo must be available at its address before the app hears of it, because the app may
  // load it at once.
  await page.route(webPath, (route) => route.fulfill({ body, contentType }));
  const photoCall = { pluginId: 'Camera', methodName: 'getPhoto', success: true };
  // The page that asked for the photo is gone, so the result arrives as an event that names the
  // plugin and method of the original call.
  await phone.notifyListeners('App', 'appRestoredResult', { ...photoCall, data: { webPath } });
  await expect(postTextField(page)).toHaveValue('The lake this morning');
  await expect(picture(page)).toBeVisible();
  await getButton(page, 'Publish').click();
  const post = page.getByRole('article').filter({ hasText: 'The lake this morning' }).first();
  const publishedPhoto = getButton(post, 'Photos 1').locator('img');
  // Checks the picture in the published post, not the preview in the form. Again, 1 means that it
  // has loaded.
  const width = () => publishedPhoto.evaluate((img: HTMLImageElement) => img.naturalWidth);
  await expect.poll(width).toBe(1);
});
