/*
 * Drives the notifications, birthday wishes, survey invitations and important alerts of the app in
 * a browser. Each test starts with `openInbox`, which signs in, waits for the unread count and
 * only then goes to the view under test. Locators are evaluated anew at each use, so one that is
 * stored before an action also describes the page after it. Several checks that something is gone
 * stand next to a check that the list is there, because an empty page would pass them too.
 */
import type { Locator, Page, Route } from '@playwright/test';
import { getButton } from './support/getButton';
import { goOffline } from './support/goOffline';
import { openSignedIn } from './support/signIn';
import { expect, test } from './support/test';
import { getWebsitePage } from './support/websitePage';

/**
 * The pattern is open at the end, because the name also carries the unread count, if there is one.
 */
const notificationsButton = (page: Page) => getButton(page, /^Notifications/);
const unreadMarks = (page: Page) => page.getByRole('img', { name: 'Unread' });

/**
 * Scrolls until the notification is visible. The number of newer ones depends on the time of day.
 */
async function scrollTo(page: Page, notification: Locator): Promise<void> {
  await page.mouse.move(200, 600);
  // Each round scrolls by at most 600 pixels and then gives the row a second to appear. Once the
  // row is visible, a further round no longer scrolls, so the list doesn't run past it.
  await expect(async () => {
    if (!(await notification.isVisible())) await page.mouse.wheel(0, 600);
    await expect(notification).toBeVisible({ timeout: 1000 });
  }).toPass();
}

async function openInbox(page: Page, path = '/'): Promise<void> {
  await openSignedIn(page);
  // This has to come before `goto`, because not every view shows the button: /home/birthdays hides
  // it.
  await expect(notificationsButton(page)).toHaveAccessibleName(/\d/);
  if (path !== '/') await page.goto(path);
}

test('a notification opens its post and is marked as read', async ({ page }) => {
  await openInbox(page);
  await notificationsButton(page).click();
  await expect(unreadMarks(page).first()).toBeVisible();
  const comment = getButton(page, /commented on your post/).first();
  await scrollTo(page, comment);
  const isNew = comment.getByRole('img', { name: 'Unread' });
  await expect(isNew).toBeVisible();
  // Use the keyboard, because a tap would hit another row while the list scrolls.
  await comment.press('Enter');
  await expect(page.getByRole('heading', { name: 'View Comments' })).toBeVisible();
  await page.goBack();
  // The row has to be back first. Without it, the number of unread marks inside it would be zero
  // as well.
  await expect(comment).toBeVisible();
  await expect(isNew).toHaveCount(0);
  await page.goBack();
  await expect(notificationsButton(page)).not.toHaveAccessibleName(/\d\d/);
});

test('a tap on the text of a notification opens it, except for "Read more"', async ({ page }) => {
  await openInbox(page, '/home/inbox');
  await getButton(page, 'Read more').first().click();
  // The button for the whole row covers its text.
  await page.getByText('Send your wishes').first().click({ force: true });
  await getWebsitePage(page);
});

test('all notifications can be marked as read and cleared', async ({ page }) => {
  await openInbox(page);
  await notificationsButton(page).click();
  await expect(unreadMarks(page).first()).toBeVisible();
  // The feed has buttons with the same names until its closing animation ends.
  await expect(notificationsButton(page)).toBeHidden();
  const chooseMenuOption = async (option: string) => {
    await getButton(page, 'More Options').click();
    await getButton(page, option).click();
  };
  await chooseMenuOption('Mark all as read');
  await expect(unreadMarks(page)).toHaveCount(0);
  // An empty list has no unread marks either, so this shows that the rows are still there.
  await expect(getButton(page, /birthday today|commented on|thanked you/).first()).toBeVisible();

  await chooseMenuOption('Clear All');
  await getButton(page, 'Yes, Delete').click();
  await expect(page.getByText('All Done!')).toBeVisible();
  await expect(getButton(page, 'More Options')).toBeHidden();
  await page.goBack();
  await expect(notificationsButton(page)).toHaveAccessibleName('Notifications');
});

test('birthday wishes can be sent from the list, the card and the notification', async ({
  page,
}) => {
  // Looks up the board on each call, because each round opens it again. Callers pass different
  // texts, so that an earlier wish can't satisfy the last check.
  const sendWish = async (text: string) => {
    const board = await getWebsitePage(page);
    await expect(board.getByText(/^(Birthday|Work Anniversary|New Hires)$/)).toBeVisible();
    await board.getByLabel('Add your comment').fill(text);
    // The button moves when its font loads. Use the keyboard.
    await board.getByRole('button', { name: 'Post Wish' }).press('Enter');
    await expect(board.getByText(text)).toBeVisible();
  };
  await openInbox(page, '/home/birthdays');
  const birthdays = page.getByRole('heading', { name: 'Birthdays Today' });
  await expect(birthdays).toBeVisible();
  await expect(notificationsButton(page)).toBeHidden();
  await page.locator('h2 + div button:visible').first().click();
  await sendWish('From the list');

  await page.goto('/home/inbox');
  const notification = getButton(page, /birthday today/).first();
  await scrollTo(page, notification);
  await notification.press('Enter');
  await sendWish('From the notification');

  await page.goto('/');
  await getButton(page, 'Wish').first().click();
  await sendWish('From the card');
  // The page closes without asking, because the wish was sent.
  await page.goBack();
  await expect(page.locator('iframe')).toHaveCount(0);
});

/**
 * The events don't bubble, so they reach a listener on the scroll element itself, but no ordinary
 * one further up. They are sent only once, so the list must be ready before the call.
 */
const swipeToNextTab = (page: Page) =>
  page
    .locator('ion-content [part=scroll]')
    .last()
    .evaluate((target) => {
      // One finger at a fixed height: from x = 300 to x = 100, it moves 200 pixels to the left and
      // not at all vertically. A lifted finger is no longer in `touches`, so the end is reported
      // in `changedTouches`.
      const at = (clientX: number) => [new Touch({ identifier: 1, target, clientX, clientY: 400 })];
      target.dispatchEvent(new TouchEvent('touchstart', { touches: at(300) }));
      target.dispatchEvent(new TouchEvent('touchend', { changedTouches: at(100) }));
    });

test('an answered survey disappears from the invitations', async ({ page }) => {
  await openInbox(page, '/home/inbox');
  await expect(unreadMarks(page).first()).toBeVisible();
  await swipeToNextTab(page);
  await expect(page.getByRole('tab', { name: 'Survey Invites', selected: true })).toBeVisible();
  const surveyInvite = getButton(page, 'The new canteen');
  await surveyInvite.click();
  const survey = await getWebsitePage(page);
  for (const choices of await survey.getByRole('group').all()) {
    const choice = choices.locator('input, textarea').first();
    // Only a field without a `type` attribute, such as a textarea, gets text. The others must be
    // radio buttons or checkboxes, because `check` fails on anything else.
    if ((await choice.getAttribute('type')) === null) await choice.fill('Soup');
    else await choice.check();
  }
  await survey.getByRole('button', { name: 'Send' }).click();
  await expect(survey.getByText('Thank you!')).toBeVisible();
  await getButton(page, 'Go Back').click();
  // The other invitation shows that the list is back. Otherwise, `toBeHidden` would also pass
  // before the list is rendered.
  await expect(getButton(page, 'How are you doing?')).toBeVisible();
  await expect(surveyInvite).toBeHidden();
});

const alerts = (page: Page) => page.locator('ion-item-sliding');

/** Repeats the swipe until the alert is archived. A busy machine may miss its start. */
async function archiveBySwipe(alert: Locator): Promise<void> {
  const { mouse } = alert.page();
  await expect(async () => {
    // Measured again in each round, in case the row has moved. For a row at x = 0 with a width of
    // 390, the drag goes from 370 to 5, in 8 steps, so that the app sees a movement and not a
    // single jump.
    const { x = 0, y = 0, width = 0, height = 0 } = (await alert.boundingBox()) ?? {};
    await mouse.move(x + width - 20, y + height / 2);
    await mouse.down();
    await mouse.move(x + 5, y + height / 2, { steps: 8 });
    await mouse.up();
    await expect(alert).toContainText('Reviewed', { timeout: 1000 });
  }).toPass();
}

test('two alerts can be archived at once, and only the one that the backend rejects is pending again', async ({
  page,
  backend,
}) => {
  await openInbox(page, '/home/importantAlerts');
  await expect(alerts(page)).toHaveCount(3);
  // The resolver of the promise serves as the route handler, so the first request hangs until the
  // test answers it below. Because of `times: 1`, this handler doesn't hold the second one.
  const firstRequest = new Promise<Route>((hold) => {
    void page.route(/update_notif_query$/, hold, { times: 1 });
  });
  await archiveBySwipe(alerts(page).nth(0));
  await archiveBySwipe(alerts(page).nth(1));
  await (await firstRequest).fulfill({ status: 500, json: { error: { message: 'Not today' } } });
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(getButton(alerts(page).nth(0), /^Archive:/)).toBeVisible();
  await expect(alerts(page).nth(1)).toContainText('Reviewed');
  // One call, although two alerts were archived: the test itself answered the first request, so it
  // never reached the backend.
  expect(await backend.countCalls('update_notif_query')).toBe(1);
});

test('opening the link of an alert marks it as read in the backend, not in the app', async ({
  page,
  backend,
}) => {
  await openInbox(page, '/home/importantAlerts');
  const unreadAlerts = alerts(page).filter({ has: unreadMarks(page) });
  await expect(unreadAlerts).toHaveCount(2);
  await unreadAlerts.first().locator('ion-item button').first().click();
  await expect.poll(() => backend.countCalls('update_internal_tracking')).toBe(1);
  expect(await backend.countCalls('update_notif_query')).toBe(0);
  // Loads the list again, because the change exists only in the backend so far. The same locator
  // that found two unread alerts now finds one.
  await page.goto('/home/importantAlerts');
  await expect(unreadAlerts).toHaveCount(1);
});

test('an alert that was archived offline comes back and can be archived again', async ({
  page,
  context,
}) => {
  await openInbox(page, '/home/importantAlerts');
  await expect(alerts(page)).toHaveCount(3);
  await goOffline(page);
  await getButton(page, /^Archive:/)
    .first()
    .click();
  const retryButton = getButton(page, 'Try Again');
  await expect(retryButton).toBeVisible();
  await expect(alerts(page)).toHaveCount(3);
  await context.setOffline(false);
  await retryButton.click();
  await expect(page.getByText('Moved to reviewed')).toBeVisible();
  await getButton(page, 'Close').click();
  await expect(page.getByText('Moved to reviewed')).toBeHidden();
  await page.getByRole('tab', { name: 'Reviewed' }).click();
  await expect(getButton(page, /birthday soon|last thank/).first()).toBeVisible();
});
