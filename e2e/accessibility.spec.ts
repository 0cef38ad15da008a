/*
 * Opens popups, filters and the sign-in pages to check their accessibility, then tests how the app
 * behaves with a keyboard alone. The popup tests are generated from `popupOpenings`: each goes to
 * a page if one is given, presses the buttons in order, compares the popup's name and hands over
 * to `checkAndClose`. The keyboard tests are long chains in which the asserted focus is also the
 * starting point of the next key press, so their steps can't be reordered.
 */
import { type AppDriver, expect, test } from './support/appDriver';
import { closeWithEscape } from './support/closeWithEscape';
import { expectAccessible, expectNoAxeViolations } from './support/expectAccessible';
import { getButton } from './support/getButton';
import { firstCommentButton } from './support/postPage';
import { pressEnter } from './support/pressEnter';
import { openFeed } from './support/signIn';

/** Checks the open page or popup, and closes it. */
async function checkAndClose(appDriver: AppDriver): Promise<void> {
  await appDriver.readVisibleText();
  await expectAccessible(appDriver);
  await appDriver.goBack();
}

/**
 * Describes how a test reaches a popup and recognizes it. The name matters as much as the buttons:
 * without it, a test could check some other popup that a wrong button has opened.
 */
interface PopupOpening {
  /** The path of the page that opens the popup. Default: the main page. */
  readonly path?: string;
  /** The buttons to press, in this order. */
  readonly buttons: readonly (string | RegExp)[];
  /** The accessible name of the popup. */
  readonly name: string | RegExp;
}

const popupOpenings: Readonly<Record<string, PopupOpening>> = {
  'the menu for new content': { buttons: ['Appreciate'], name: 'Appreciate' },
  'the group switcher': { buttons: [/^Home/], name: 'Switch Groups' },
  'the post menu': { buttons: ['More Options'], name: 'More Options' },
  'the list of thanked people': { buttons: [/& \d+ others/], name: /& \d+ others/ },
  'the list of people who gave thanks': { buttons: [/^recognized by/], name: /^recognized by/ },
  'the group menu': { path: ':groupId', buttons: ['More Options'], name: 'More Options' },
  'the member menu': {
    path: ':groupId/members',
    buttons: [/^More Options: Björn/],
    name: /^Björn/,
  },
  'the privacy settings of a group': {
    path: 'new-group',
    buttons: [/^Privacy/],
    name: 'Privacy Settings',
  },
  'the selection of group pictures': {
    path: 'new-group',
    buttons: ['Group Image'],
    name: 'Select Group Icon',
  },
  'the password form': { path: 'account', buttons: [/^Change/], name: 'Password' },
  'the details of a budget request': {
    path: 'budget/pending-budget-request-list',
    buttons: [/^Tomás/],
    name: 'Budget Request',
  },
  'the confirmation of a deletion': {
    path: 'budget/:budgetId',
    buttons: ['More Options', 'Delete'],
    name: 'Are you sure?',
  },
  'the details of an award': {
    path: 'appreciatelist/:nominationId',
    buttons: [/^Team Star/],
    name: 'Team Star',
  },
  'the approval form': {
    path: 'appreciatelist/:nominationId',
    buttons: ['Approve'],
    name: 'Approve Nomination',
  },
};
// The key of an entry becomes part of the test's title, so a new entry needs a key of its own.
for (const [popup, { path, buttons, name }] of Object.entries(popupOpenings)) {
  test(`${popup} is accessible`, async ({ appDriver }) => {
    if (path) {
      await appDriver.open(path);
      await appDriver.readVisibleText();
    }
    // The buttons move when a font loads.
    await appDriver.page.evaluate(() => document.fonts.ready.then(() => {}));
    // The top page or popup is looked up again for each button. For the deletion, “More Options”
    // is pressed on the page, and “Delete” is then searched in what has opened. Several buttons
    // can share a name, so the first one is taken.
    for (const opener of buttons) await getButton(appDriver.top, opener).first().click();
    // Confirmations have the role `alertdialog`, other popups `dialog`. The combined locator must
    // find a single element, so this also waits until a menu has made way for the confirmation it
    // opened.
    await expect(
      appDriver.page.getByRole('dialog').or(appDriver.page.getByRole('alertdialog')),
    ).toHaveAccessibleName(name);
    await checkAndClose(appDriver);
  });
}

for (const path of ['leaderboard', ':groupId/search']) {
  test(`the filter of ${path} is accessible`, async ({ appDriver }) => {
    await appDriver.open(path);
    const recentSearch = appDriver.page.getByRole('button', { name: 'canteen' });
    // The group search needs a search before its filter can be used, the leaderboard doesn't.
    // Creating the locator above looks nothing up, so it does no harm on the leaderboard.
    if (path !== 'leaderboard') await recentSearch.click();
    await appDriver.page.getByRole('button', { name: /^Filter/ }).click();
    await expect(appDriver.top.getByRole('heading', { name: 'Filter' })).toBeVisible();
    await checkAndClose(appDriver);
  });
}

test('the profile menu is accessible', async ({ appDriver }) => {
  await appDriver.page.getByRole('button', { name: 'Profile', exact: true }).click();
  await expect(appDriver.page.getByRole('heading', { name: 'Profile', level: 1 })).toBeFocused();
  await checkAndClose(appDriver);
});

// These pages come before signing in, so this test uses the plain `page` and runs the axe check
// directly instead of `checkAndClose`.
test('the sign-in pages are accessible', async ({ page }) => {
  await page.goto('/');
  const signIn = page.getByRole('button', { name: 'Sign In' });
  await expect(signIn).toBeVisible();
  // Waits for this text to go, so that axe doesn't examine a page that is still changing.
  await expect(page.getByText('Powered By')).toBeHidden();
  await expectNoAxeViolations(page);
  await signIn.click();
  await expect(page.getByLabel('Email')).toBeVisible();
  await expectNoAxeViolations(page);
});

test('keyboard focus is not lost after sending or deleting a comment, or closing a page', async ({
  appDriver,
}) => {
  const { page } = appDriver;
  const pressButton = (name: string) => pressEnter(getButton(appDriver.top, name));
  const profileButton = page.getByRole('button', { name: 'Profile' });
  await profileButton.press('Enter');
  await expect(page.locator('h1:focus')).toBeVisible();
  await pressButton('Close');
  await expect(profileButton).toBeFocused();

  // Holding the space bar works like a long press: it shows who has clapped.
  const likeButton = page.getByRole('article').getByRole('button', { name: /^Like, / });
  await likeButton.first().focus();
  // A second `down` without an `up` in between counts as a repeated key press, which is what a
  // browser sends while a key is held.
  await page.keyboard.down('Space');
  await page.keyboard.down('Space');
  await page.keyboard.up('Space');
  await expect(page.getByRole('dialog')).toHaveAccessibleName('Liked by');
  await closeWithEscape(page.getByRole('dialog'));
  await expect(likeButton.first()).toBeFocused();

  const opener = firstCommentButton(page);
  await opener.press('Enter');
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeFocused();
  // The buttons below the field disappear on blur. The Tab key must still move on from them.
  await page.getByLabel('Add your comment').focus();
  // `press` focuses the button first. The first Tab thus moves focus out of the field's area and
  // makes the buttons disappear, and the second one must still find its way to “Go Back”.
  await page.getByRole('button', { name: 'Browse File' }).press('Tab');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Go Back' })).toBeFocused();
  await page.getByLabel('Add your comment').fill('Said without a mouse');
  await pressButton('Send');
  const comment = page.getByRole('article').filter({ hasText: 'Said without a mouse' });
  await expect(comment).toBeVisible();
  // The message is meant for screen readers and may be invisible, so the test asks whether it is
  // in the document, not whether it can be seen.
  await expect(page.locator('[aria-live]').getByText('Sent', { exact: true })).toBeAttached();
  await expect(page.getByRole('button', { name: 'Send' })).toBeFocused();
  await comment.getByRole('button', { name: 'More Options' }).press('Enter');
  await expect(page.getByRole('dialog')).toBeFocused();
  await pressButton('Delete');
  await expect(page.getByRole('alertdialog')).toBeFocused();
  await pressButton('Yes');
  await expect(comment).toBeHidden();
  // The button that opened the menu has gone with the comment and can't get the focus back. It
  // must land on something else among the comments rather than on the body.
  await expect(page.getByRole('region', { name: 'Comments' }).locator(':focus')).toBeVisible();
  appDriver.calls.clear();
  await pressButton('Go Back');
  await expect(opener).toBeFocused();
  await appDriver.waitForIdle();
});

test("pressing Enter twice doesn't open a page again that the first press has closed", async ({
  page,
}) => {
  // The fake clock has to be in place before the app loads, so that the app's timers and dates use
  // it from the start.
  await page.clock.install();
  await openFeed(page);
  const directoryButton = getButton(page, 'Employee Directory');
  await directoryButton.press('Enter');
  const title = page.getByRole('heading', { name: 'Employee Directory' });
  await expect(title).toBeFocused();
  // On a busy machine, the second press would come late.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await getButton(page, 'Go Back').press('Enter');
  await page.clock.runFor(500);
  await expect(directoryButton).toBeFocused();
  // The clock is paused, so this press comes 500 ms after the one that closed the page, however
  // slow the machine is. It hits the focused directory button but must not open the page.
  await page.keyboard.press('Enter');
  await page.clock.runFor(1000);
  await expect(title).toBeHidden();
  // By now 500 + 1000 = 1500 ms have passed since the page was closed, so the same key on the same
  // button must work again. This shows that the button wasn't simply dead.
  await page.keyboard.press('Enter');
  await page.clock.runFor(1000);
  await expect(title).toBeVisible();
});

test('arrow and page keys scroll a page that has just opened', async ({ appDriver }) => {
  // The main page snaps to the feed, so a single key press scrolls that far.
  const feedTab = appDriver.top.getByRole('tab', { name: 'Recommended' });
  await appDriver.page.keyboard.press('ArrowDown');
  // Scrolling takes time after the key press, so the position of the tab is polled until it is
  // less than 120 pixels from the top.
  await expect.poll(async () => (await feedTab.boundingBox())?.y).toBeLessThan(120);

  await appDriver.open('employeeDirectory');
  await appDriver.readVisibleText();
  const team = appDriver.top.getByRole('heading', { name: 'My team' });
  await expect(team).toBeInViewport();
  // The page may ignore a key while it is still opening.
  await expect(async () => {
    // Repeating the key is harmless, because it moves the heading further out of view. The short
    // timeout below leaves time for another attempt if a press was ignored.
    await appDriver.page.keyboard.press('PageDown');
    await expect(team).not.toBeInViewport({ timeout: 2000 });
  }).toPass();
  await appDriver.goBack();
});
