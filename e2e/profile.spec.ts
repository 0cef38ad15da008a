/*
 * Checks profiles from the owner's side and from a colleague's: what is shared, what a form keeps
 * when saving fails, and where a new photo shows up. The tests that start from the menu rely on
 * `openMenu` to wait until it covers the feed, because both contain the same names. Pictures are
 * told apart by width divided by height: 1 before an upload, 1.5 for one of 90 by 60. The photo
 * tests therefore draw their own files in the browser and compare shapes, not addresses.
 */
import type { Locator, Page } from '@playwright/test';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { publishPost } from './support/newPost';
import { waitForPostPage } from './support/postPage';
import { openSignedIn } from './support/signIn';
import { expect, maya, test, tomas } from './support/test';
import { whileAppIsHidden } from './support/whileAppIsHidden';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const heading = (page: Page, name: string) => page.getByRole('heading', { name });
const region = (page: Page, name: string) => page.getByRole('region', { name });

async function openMenu(page: Page, account = maya): Promise<void> {
  await openSignedIn(page, account);
  await getButton(page, 'Profile').click();
  // Wait for the menu. Until it has opened, a click can hit the feed.
  await expect(page.getByRole('heading', { name: 'Profile', level: 1 })).toBeFocused();
}

/**
 * Found by Maya's email address, so this works only while she is the one signed in.
 */
const ownProfileButton = (page: Page) => page.getByRole('button').filter({ hasText: maya.email });

/**
 * Ends on the About tab, which holds the bio and the skills. It relies on `openMenu` using Maya by
 * default.
 */
async function openOwnProfile(page: Page): Promise<void> {
  await openMenu(page);
  await ownProfileButton(page).click();
  await tab(page, 'About').click();
}

test('colleagues see only what a user shares in their profile', async ({
  page,
  browser,
  backendUrl,
}) => {
  await openOwnProfile(page);
  await getButton(page, 'Edit Profile').click();
  // Nothing has been changed yet, so there is nothing to save.
  await expect(getButton(page, 'Save')).toBeDisabled();
  await page.getByRole('textbox', { name: 'Bio' }).fill('I collect lighthouses.');
  // A click flips a switch from whatever it was, so the result depends on the starting data.
  // Afterwards a colleague sees the birthday, but neither the phone number nor the date of
  // joining.
  for (const name of ['Birthday', 'Phone Number', 'Date of Joining']) {
    await page.getByRole('switch', { name }).click();
  }
  await getButton(page, 'Save').click();
  await expect(page.getByText('Changes Saved!')).toBeVisible();
  const bio = region(page, 'Bio');
  // The `s` flag lets `.*` run across line breaks. The label and its value have no space between
  // them in the text, as in 'BirthdayMarch 14'.
  await expect(bio).toContainText(/I collect lighthouses.*Birthday[A-Z][a-z]+ \d\d.*\+44/s);
  await expect(bio).not.toContainText('Date of Joining');

  await getButton(page, 'Edit Skills').click();
  const examples = page
    .locator('section', { has: heading(page, 'Few Examples') })
    .getByRole('button');
  await expect(examples).toHaveCount(8);
  // Remembered before the refetch, so that the same examples in the same order can be asked for
  // below.
  const options = await examples.allInnerTexts();
  // The backend returns other examples each time, but a refetch must not change those on the page.
  const refetchResponse = page.waitForResponse(/microservice_query/);
  // Returning to the app triggers the refetch. The wait for its response was set up before, since
  // the response could otherwise arrive unnoticed.
  await whileAppIsHidden(page, async () => {});
  await refetchResponse;
  await getButton(page, 'Delete Quick books').click();
  await page.getByRole('combobox').fill('typo');
  await page.getByRole('option', { name: 'Typography' }).click();
  await page.getByRole('combobox').fill('Knots');
  await page.getByRole('option', { name: 'Knots' }).click();
  await page.getByRole('combobox').fill('C');
  await page.keyboard.press('Enter');
  // 'R' is left in the field without Enter, so Save has to take it along. 'C' shows that a single
  // letter can be added with Enter.
  await page.getByRole('combobox').fill('R');
  await expect(examples).toHaveText(options);
  await getButton(page, 'Save').click();
  // The skill that was there before and not deleted comes first, followed by the new ones in the
  // order they were added.
  const skills = ['Lead qualification', 'Typography', 'Knots', 'C', 'R'];
  await expect(region(page, 'Skills').getByRole('listitem')).toHaveText(skills);

  // A separate context lets Tomás sign in while Maya stays signed in. The base URL is handed over
  // so that relative paths lead to the same backend.
  const otherPage = await browser.newPage({ baseURL: backendUrl });
  await openMenu(otherPage, tomas);
  // The feed below the menu also contains her name.
  const team = otherPage.locator('section', { has: heading(otherPage, 'My team') });
  await team.getByRole('button', { name: 'Maya Lindqvist' }).click();
  await tab(otherPage, 'About').click();
  await expect(region(otherPage, 'Bio')).toContainText(
    /I collect lighthouses.*Birthday[A-Z][a-z]+ \d\d/s,
  );
  // The owner saw her phone number in this place, so its absence here is the point of the test.
  await expect(region(otherPage, 'Bio')).not.toContainText(/\+44|Date of Joining/);
  await expect(region(otherPage, 'Skills').getByRole('listitem')).toHaveText(skills);
  await expect(otherPage.getByRole('button', { name: /^Edit/ })).toHaveCount(0);
});

test('the profile form keeps its input until it is saved, and asks before it closes', async ({
  page,
  backend,
}) => {
  const updateOperation = 'profile_mobile.Mutation.updateprofile_query_pidetails';
  const field = page.getByRole('textbox', { name: 'Bio' });
  await openOwnProfile(page);
  await getButton(page, 'Edit Profile').click();
  await field.fill('I collect lighthouses.');
  // Going back with unsaved input must ask first. Cancel then keeps the form open with the text in
  // it.
  await page.goBack();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  // The refusal carries no message, so the app has to show words of its own.
  await backend.injectFaults({ [updateOperation]: { refuse: {}, times: 1 } });
  await getButton(page, 'Save').click();
  await expect(page.getByText('That did not work.')).toBeVisible();
  await getButton(page, 'OK').click();
  await expect(field).toHaveValue('I collect lighthouses.');
  await getButton(page, 'Save').click();
  await expect(region(page, 'Bio')).toContainText('I collect lighthouses.');
});

test('a cropped profile photo is uploaded despite a lost response, and shows everywhere', async ({
  page,
  backend,
}) => {
  await openSignedIn(page);
  // Published before the photo changes, so the feed holds an author picture that has to be updated
  // later.
  await publishPost(page, 'Guess who has a camera');
  const post = page.getByRole('article').filter({ hasText: 'Guess who' });
  const authorButton = post.getByRole('button', { name: 'Maya Lindqvist' }).first();
  await expect.poll(() => getPictureShape(authorButton)).toBe(1);
  await getButton(page, 'Profile').click();
  await ownProfileButton(page).click();
  const photo = await transparentPicture(page, 90, 60);
  await choosePhoto(page, photo);
  // Back drops the first choice. The same file must then open the dialog again, although a file
  // input reports no change when its value stays the same.
  await page.goBack();
  await expect(page.getByRole('dialog', { name: 'Edit Photo' })).toBeHidden();
  await choosePhoto(page, photo);
  await backend.injectFaults({
    'profile_mobile.Mutation.profileimage_update_query': { lose: 'reply', times: 1 },
  });
  // Rotating the phone must not change the selected part.
  await page.setViewportSize({ width: 844, height: 390 });
  await page.getByRole('dialog', { name: 'Edit Photo' }).getByText('Save').click();
  await expect.poll(() => getPictureShape(getButton(page, 'Edit Photo'))).toBe(1.5);
  // The drawn picture is fully transparent, so opaque white means that the background was filled
  // in before the upload.
  expect(await getCornerColor(getButton(page, 'Edit Photo'))).toEqual([255, 255, 255, 255]);
  await page.goBack();
  // The profile shows the email address too, so the menu's button is only unambiguous once the
  // profile has closed.
  await expect(getButton(page, 'Edit Photo')).toBeHidden();
  await expect.poll(() => getPictureShape(ownProfileButton(page))).toBe(1.5);
  await page.goBack();
  await expect.poll(() => getPictureShape(authorButton)).toBe(1.5);
});

test('the second of two profile photos is kept, even if the first one is uploaded late and the app is reloaded', async ({
  page,
  backend,
}) => {
  const upload = 'profile_mobile.Mutation.profileimage_update_query';
  const openProfile = async () => {
    await getButton(page, 'Profile').click();
    await ownProfileButton(page).click();
    await expect(getButton(page, 'Edit Photo')).toBeVisible();
  };
  // Calling this clicks Save right away and returns the promise of the click.
  const saveButton = () =>
    page.getByRole('dialog', { name: 'Edit Photo' }).getByText('Save').click();
  await openSignedIn(page);
  await openProfile();
  await backend.injectFaults({ [upload]: { delay: 60_000, times: 1 } });
  await choosePhoto(page, await transparentPicture(page, 60, 90));
  await saveButton();
  // The delay applies to one call. Waiting for it here makes sure that the first photo takes it
  // and not the second.
  await expect.poll(() => backend.countCalls(upload)).toBe(1);
  await page.goBack();
  // Both pages show the email address until the profile has closed.
  await expect(getButton(page, 'Edit Photo')).toBeHidden();
  await ownProfileButton(page).click();
  // The first photo is 60 by 90, about 0.67, and this one 90 by 60, so the shape at the end tells
  // which of them was kept.
  await choosePhoto(page, await transparentPicture(page, 90, 60));
  await saveButton();
  await expect(page.getByRole('dialog', { name: 'Edit Photo' })).toBeHidden();
  // The second photo is still waiting at this moment. It has to survive the reload for the count
  // to reach 2.
  await expect(getButton(page, 'Edit Photo')).toHaveAttribute('aria-busy', 'true');
  await page.reload();
  await backend.finishDelays();
  await expect.poll(() => backend.countCalls(upload)).toBe(2);
  // Loads the app afresh after both uploads, so the shape below doesn't come from what the earlier
  // page held in memory.
  await page.goto('/');
  await openProfile();
  await expect.poll(() => getPictureShape(getButton(page, 'Edit Photo'))).toBe(1.5);
});

async function choosePhoto(page: Page, buffer: Buffer): Promise<void> {
  // The wait starts before the click, because the event could fire before anything listens. It is
  // awaited only after the click.
  const chooser = page.waitForEvent('filechooser');
  // The double tap must open only one file dialog.
  await getButton(page, 'Edit Photo').dblclick();
  await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
  await expect(page.getByRole('dialog', { name: 'Edit Photo' })).toBeVisible();
}

/** A picture like a photo of a person without the background. */
async function transparentPicture(page: Page, width: number, height: number): Promise<Buffer> {
  // A canvas that nobody has drawn on is fully transparent, and `Object.assign` sets its width and
  // height. `toDataURL` gives a PNG by default.
  const dataUrl = await page.evaluate(
    (size) => Object.assign(document.createElement('canvas'), size).toDataURL(),
    { width, height },
  );
  // The data follows the comma in the URL. The empty string only satisfies the type check for a
  // missing part.
  return Buffer.from(dataUrl.split(',')[1] ?? '', 'base64');
}

/**
 * An image that hasn't loaded has the size 0 by 0, which gives NaN. That equals no expected shape,
 * so callers poll until the picture is there.
 */
const getPictureShape = (locator: Locator) =>
  locator
    .getByRole('presentation')
    .evaluate((image: HTMLImageElement) => image.naturalWidth / image.naturalHeight);

/** Returns the color of the top left pixel: red, green, blue and alpha. */
const getCornerColor = (locator: Locator) =>
  locator.getByRole('presentation').evaluate((image: HTMLImageElement) => {
    // Drawn at its natural size from the top left, so the corner stays the corner. Reading pixels
    // throws if the image comes from another origin without permission.
    const context = document.createElement('canvas').getContext('2d');
    context?.drawImage(image, 0, 0);
    return [...(context?.getImageData(0, 0, 1, 1).data ?? [])];
  });

test('recognitions on a profile open their posts, and closing them returns to the menu', async ({
  page,
}) => {
  await openMenu(page);
  await getButton(page, 'Tomás Ribeiro').click();
  await tab(page, 'Recognitions').click();
  await getButton(getOpenView(page, 'Tomás Ribeiro'), 'See all').click();
  await tab(page, 'Awards').click();
  await page.getByRole('button', { name: /by Maya Lindqvist/ }).click();
  await waitForPostPage(page);
  // Two steps back must be enough to get from the post to the menu, however many tabs were chosen
  // on the way.
  await page.goBack();
  await page.goBack();
  await expect(ownProfileButton(page)).toBeVisible();
});

test('a mention in a post leads to the person, their manager, and back', async ({ page }) => {
  await openSignedIn(page);
  const mention = page.locator('article span[role=button]').first();
  const selectedPerson = page.locator('li [aria-current]');
  await mention.click();
  // Read from the sheet, because which person the first mention names depends on the feed.
  const name = (await page.locator('ion-modal h1').textContent()) ?? '';
  await expect(page).toHaveTitle(`${name} · Tavrin`);
  await page.locator('ion-modal').getByRole('button', { name: ' | ' }).click();
  await expect(selectedPerson).toContainText(name);
  await page.getByRole('button', { name: 'more level' }).click();
  // The selection has to move on to someone else, here one level up from the person who was
  // mentioned.
  await expect(selectedPerson).not.toContainText(name);
  // A single step must lead back to the post, although the sheet and two people were opened in
  // between.
  await page.goBack();
  await expect(mention).toBeVisible();
});

test('an invalid social media link is rejected', async ({ page }) => {
  await openSignedIn(page);
  // The feed shows that signing in has finished. Loading another page before that could cut it
  // short.
  await expect(page.getByRole('article').first()).toBeVisible();
  await page.goto('/home/profile/social');
  await page.getByLabel('www.twitter.com').fill('no link');
  await getButton(page, 'Save').click();
  await expect(page.getByText('Twitter url is not valid')).toBeVisible();
  // Accepted without a scheme in front. `fill` also removes the rejected text.
  await page.getByLabel('www.twitter.com').fill('www.twitter.com/maya');
  await getButton(page, 'Save').click();
  await expect(page.getByText('Share your social accounts')).toBeHidden();
  // Loading the form again proves that the link was stored and not just left in the field.
  await page.goto('/home/profile/social');
  await expect(page.getByLabel('www.twitter.com')).toHaveValue('www.twitter.com/maya');
});
