import type { Page } from '@playwright/test';
import { whileAway } from './frame/away';
import { button } from './frame/button';
import { chooseFiles, photo } from './frame/chooseFiles';
import { expect, maya, test } from './frame/journey';
import { startPost, words } from './frame/newPost';
import { opened } from './frame/opened';
import { Phone } from './frame/phone';
import { openFirstPost } from './frame/postPage';
import { showGroup } from './frame/showGroup';
import { openFeed, openSignedIn, signIn } from './frame/signIn';

const group = 'Product and Design';

/** It may have got smaller, and another ending. */
const picture = (page: Page) => page.getByRole('img', { name: /lake/ });

test('a post that is being written outlives its page and its tab, with its picture and its group', async ({
  page,
  context,
}) => {
  await openFeed(page);
  await showGroup(page, 'Home', group);
  await startPost(page);
  await words(page).pressSequentially('Thanks @tom');
  await page.getByRole('option', { name: 'Tomás Ribeiro' }).click();
  await chooseFiles(button(page, 'Add Image'), photo('lake.png'));
  await expect(picture(page)).toBeVisible();
  await expect(page.getByRole('status', { name: 'Please wait' })).toBeHidden();

  await page.goto('about:blank');
  const later = await context.newPage();
  await later.goto('/');
  await startPost(later);
  await expect(words(later)).toHaveValue('Thanks @Tomás Ribeiro ');
  await expect(button(opened(later, 'Create Post'), group)).toBeVisible();
  const width = () => picture(later).evaluate((img: HTMLImageElement) => img.naturalWidth);
  await expect.poll(width).toBe(1);
  await later.reload();
  await expect.poll(width).toBe(1);
  await button(later, 'Publish').click();
  const post = later.getByRole('article').filter({ hasText: 'Thanks' }).first();
  await expect(post).toContainText(`in ${group}`);
});

test.describe('in a wide window', () => {
  test.use({ viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false });

  test('a post goes to the group whose posts stand on the screen, and says so', async ({
    page,
    context,
    company,
  }) => {
    const goesTo = async (name: string) => {
      await startPost(page);
      await expect(button(opened(page, 'Create Post'), name)).toBeVisible();
      await button(page, 'Close').click();
      await expect(opened(page, 'Create Post')).toBeHidden();
    };
    await openFeed(page);
    const other = await context.newPage();
    await other.goto('/');
    await showGroup(other, 'Home', 'Lunchtime Runners');
    await goesTo('Everyone at Fernhill');

    await company.trouble({ 'feed.query.group_query': { delay: 3000 } });
    await button(page.getByRole('banner'), 'Home').click();
    await button(opened(page, 'Switch Groups'), new RegExp(`^${group}`)).click();
    await goesTo(group);
    await company.trouble({});
    await showGroup(other, 'Lunchtime Runners', 'Home');
    await goesTo(group);

    await button(page, 'Profile').click();
    await button(page, 'Groups').click();
    await page.getByRole('button', { name: /Parents and Carers/ }).click();
    await expect(page.getByRole('heading', { name: 'Parents and Carers', level: 1 })).toBeVisible();
    await goesTo('Parents and Carers');
  });
});

test('a comment can still be read when its writer may not send it any more', async ({ page }) => {
  await openSignedIn(page);
  await openFirstPost(page);
  const field = page.getByLabel('Add your comment');
  await field.fill('Half a thought');
  const rights = /group_query$/;
  await page.route(rights, async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replace(/"can_comment":true/g, '"can_comment":false');
    await route.fulfill({ response, body });
  });
  await whileAway(page, async () => {});
  await expect(button(page, 'Send')).toBeDisabled();
  await expect(field).toHaveValue('Half a thought');
  await page.unroute(rights);
  await whileAway(page, async () => {});
  await button(page, 'Send').click();
  await expect(page.getByRole('article').filter({ hasText: 'Half a thought' })).toHaveCount(1);
});

test('a post is there again with its photo after the phone has ended the app for its camera', async ({
  page,
  address,
}) => {
  const phone = new Phone(page, address);
  phone.answers['Camera.getPhoto'] = () => new Promise(() => {});
  await phone.openApp();
  await signIn(page, maya);
  await expect(page.getByRole('article').first()).toBeVisible();
  await startPost(page);
  await words(page).fill('The lake this morning');
  await button(page, 'Add Image').click();
  await expect.poll(() => phone.callsOf('Camera.getPhoto')).toHaveLength(1);

  await page.goto('about:blank');
  await page.goto('https://localhost/');
  await expect(page.getByRole('article').first()).toBeVisible();
  const webPath = 'https://localhost/lake.png';
  const { buffer: body, mimeType: contentType } = photo('lake.png');
  await page.route(webPath, (route) => route.fulfill({ body, contentType }));
  const taken = { pluginId: 'Camera', methodName: 'getPhoto', success: true };
  await phone.notice('App', 'appRestoredResult', { ...taken, data: { webPath } });
  await expect(words(page)).toHaveValue('The lake this morning');
  await expect(picture(page)).toBeVisible();
  await button(page, 'Publish').click();
  const post = page.getByRole('article').filter({ hasText: 'The lake this morning' }).first();
  const published = button(post, 'Photos 1').locator('img');
  const width = () => published.evaluate((img: HTMLImageElement) => img.naturalWidth);
  await expect.poll(width).toBe(1);
});
