import AxeBuilder from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { type AppDriver, expect, test } from './support/appDriver';
import { getButton } from './support/getButton';
import { pagePaths } from './support/pagePaths';
import { firstCommentButton } from './support/postPage';

/**
 * The accessibility problems of the screen, in the light look and in the dark one. Only frames of other
 * makers need more than the legacy mode, which takes half the time.
 */
async function findAccessibilityProblems(page: Page): Promise<string[]> {
  const results: string[] = [];
  for (const colorScheme of ['light', 'dark'] as const) {
    await page.emulateMedia({ colorScheme });
    const { violations } = await new AxeBuilder({ page }).setLegacyMode().analyze();
    for (const { id, nodes } of violations) {
      results.push(...nodes.map(({ target, html }) => `${colorScheme} ${id}: ${target} ${html}`));
    }
  }
  return results;
}

/** Looks again for as long as pages still move. */
const expectNoProblems = (page: Page) =>
  expect.poll(() => findAccessibilityProblems(page)).toEqual([]);

/** The controls that are cut off or covered when a small phone shows text at twice the size. */
async function findHiddenControlsAtLargeText({ page, top }: AppDriver): Promise<string[]> {
  const size = page.viewportSize() ?? { width: 390, height: 844 };
  const browser = await page.context().newCDPSession(page);
  const setLetters = (standard: number) =>
    browser.send('Page.setFontSizes', { fontSizes: { standard } });
  await page.setViewportSize({ ...size, width: 320 });
  await setLetters(32);
  try {
    return await top.evaluate((view) => {
      const isInReach = (control: Element) => {
        const { left, right, width } = control.getBoundingClientRect();
        if (width === 0 || (left >= -1 && right <= innerWidth + 1)) return true;
        // What lies in a row that moves sideways comes in reach.
        for (let box = control.parentElement; box && box !== view; box = box.parentElement) {
          if (/auto|scroll/.test(getComputedStyle(box).overflowX)) return true;
        }
        return false;
      };
      return [...view.querySelectorAll('button, ion-button, a, input, textarea, ion-checkbox')]
        .filter((control) => !isInReach(control))
        .map((control) => control.outerHTML);
    });
  } finally {
    await setLetters(16);
    await page.setViewportSize(size);
    await browser.detach();
  }
}

async function expectAccessible(appDriver: AppDriver): Promise<void> {
  await appDriver.readVisibleText();
  await expectNoProblems(appDriver.page);
  await expect.poll(() => findHiddenControlsAtLargeText(appDriver)).toEqual([]);
  await appDriver.goBack();
}

for (const address of pagePaths) {
  test(`everybody can use /home/${address}`, async ({ appDriver }) => {
    await appDriver.open(address);
    await expectAccessible(appDriver);
  });
}

interface PopupOpening {
  /** The page on which it opens; the main page without one. */
  readonly path?: string;
  /** The buttons that lead there, one after the other. */
  readonly by: readonly (string | RegExp)[];
  /** What a screen reader calls it. */
  readonly name: string | RegExp;
}

const popupOpenings: Readonly<Record<string, PopupOpening>> = {
  'what can be created': { by: ['Appreciate'], name: 'Appreciate' },
  'the groups': { by: [/^Home/], name: 'Switch Groups' },
  'what can be done with a post': { by: ['More Options'], name: 'More Options' },
  'who was thanked': { by: [/& \d+ others/], name: /& \d+ others/ },
  'who has thanked': { by: [/^recognized by/], name: /^recognized by/ },
  'the menu of a group': { path: ':groupId', by: ['More Options'], name: 'More Options' },
  'what can be done with a member': {
    path: ':groupId/members',
    by: [/^More Options: Björn/],
    name: /^Björn/,
  },
  'who may join a group': { path: 'new-group', by: [/^Privacy/], name: 'Privacy Settings' },
  'the pictures for groups': { path: 'new-group', by: ['Group Image'], name: 'Select Group Icon' },
  'a new password': { path: 'account', by: [/^Change/], name: 'Password' },
  'what a budget is asked for': {
    path: 'budget/pending-budget-request-list',
    by: [/^Tomás/],
    name: 'Budget Request',
  },
  'the question before a deletion': {
    path: 'budget/:budgetId',
    by: ['More Options', 'Delete'],
    name: 'Are you sure?',
  },
  'an award': { path: 'appreciatelist/:nominationId', by: [/^Team Star/], name: 'Team Star' },
  'an approval': {
    path: 'appreciatelist/:nominationId',
    by: ['Approve'],
    name: 'Approve Nomination',
  },
};
for (const [what, { path, by, name }] of Object.entries(popupOpenings)) {
  test(`everybody can use ${what}`, async ({ appDriver }) => {
    if (path) {
      await appDriver.open(path);
      await appDriver.readVisibleText();
    }
    for (const opener of by) await getButton(appDriver.top, opener).first().click();
    await expect(
      appDriver.page.getByRole('dialog').or(appDriver.page.getByRole('alertdialog')),
    ).toHaveAccessibleName(name);
    await expectAccessible(appDriver);
  });
}

for (const filtered of ['leaderboard', ':groupId/search']) {
  test(`everybody can use the filter of ${filtered}`, async ({ appDriver }) => {
    await appDriver.open(filtered);
    const recent = appDriver.page.getByRole('button', { name: 'canteen' });
    if (filtered !== 'leaderboard') await recent.click();
    await appDriver.page.getByRole('button', { name: /^Filter/ }).click();
    await expect(appDriver.top.getByRole('heading', { name: 'Filter' })).toBeVisible();
    await expectAccessible(appDriver);
  });
}

test('everybody can use the menu', async ({ appDriver }) => {
  await appDriver.page.getByRole('button', { name: 'Profile', exact: true }).click();
  await expect(appDriver.page.getByRole('heading', { name: 'Profile', level: 1 })).toBeFocused();
  await expectAccessible(appDriver);
});

test('everybody can come in', async ({ page }) => {
  await page.goto('/');
  const signIn = page.getByRole('button', { name: 'Sign In' });
  await expect(signIn).toBeVisible();
  await expect(page.getByText('Powered By')).toBeHidden();
  await expectNoProblems(page);
  await signIn.click();
  await expect(page.getByLabel('Email')).toBeVisible();
  await expectNoProblems(page);
});

test('the keyboard stays where it is when a comment is sent and deleted, and when a page closes', async ({
  appDriver,
}) => {
  const { page } = appDriver;
  const pressed = async (name: string) => {
    await getButton(appDriver.top, name).press('Enter');
  };
  const profile = page.getByRole('button', { name: 'Profile' });
  await profile.press('Enter');
  await expect(page.locator('h1:focus')).toBeVisible();
  await pressed('Close');
  await expect(profile).toBeFocused();

  // Held like a finger, the space bar shows who has clapped.
  const heart = page.getByRole('article').getByRole('button', { name: /^Like, / });
  await heart.first().focus();
  await page.keyboard.down('Space');
  await page.keyboard.down('Space');
  await page.keyboard.up('Space');
  await expect(page.getByRole('dialog')).toHaveAccessibleName('Liked by');
  await page.keyboard.press('Escape');
  await expect(heart.first()).toBeFocused();

  const opener = firstCommentButton(page);
  await opener.press('Enter');
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeFocused();
  // The buttons below the field go when it is left, and the Tab key goes on all the same.
  await page.getByLabel('Add your comment').focus();
  await page.getByRole('button', { name: 'Browse File' }).press('Tab');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Go Back' })).toBeFocused();
  await page.getByLabel('Add your comment').fill('Said without a mouse');
  await pressed('Send');
  const comment = page.getByRole('article').filter({ hasText: 'Said without a mouse' });
  await expect(comment).toBeVisible();
  await expect(page.locator('[aria-live]').getByText('Sent', { exact: true })).toBeAttached();
  await expect(page.getByRole('button', { name: 'Send' })).toBeFocused();
  await comment.getByRole('button', { name: 'More Options' }).press('Enter');
  await expect(page.getByRole('dialog')).toBeFocused();
  await pressed('Delete');
  await expect(page.getByRole('alertdialog')).toBeFocused();
  await pressed('Yes');
  await expect(comment).toBeHidden();
  await expect(page.getByRole('region', { name: 'Comments' }).locator(':focus')).toBeVisible();
  appDriver.calls.clear();
  await pressed('Go Back');
  await expect(opener).toBeFocused();
  await appDriver.waitForIdle();
});

test('the keyboard scrolls a page that has just opened', async ({ appDriver }) => {
  // The main page comes to rest at its feed, not where a single step ends.
  const feed = appDriver.top.getByRole('tab', { name: 'Recommended' });
  await appDriver.page.keyboard.press('ArrowDown');
  await expect.poll(async () => (await feed.boundingBox())?.y).toBeLessThan(120);

  await appDriver.open('employeeDirectory');
  await appDriver.readVisibleText();
  const team = appDriver.top.getByRole('heading', { name: 'My team' });
  await expect(team).toBeInViewport();
  await appDriver.page.keyboard.press('PageDown');
  await expect(team).not.toBeInViewport();
  await appDriver.goBack();
});
