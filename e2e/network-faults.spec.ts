/*
 * Opens each listed page normally to note its text and the calls it makes, then again offline and
 * once per call with that call rejected. Each time the page must offer a retry that brings back
 * the same text. Calls listed as silent failures are left out. Every round ends by going back, so
 * the next one opens the page afresh.
 */
import { expect, test } from './support/appDriver';
import { pagePaths } from './support/pagePaths';

const pageExamples = {
  'language.query.microservice_query':
    'One types what describes one; without examples and suggestions as well.',
};

/** Calls whose failure needn't show, by the page's address, and why. */
const callsWithSilentFailure: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  accountStatement: {
    'home_mobile.query.app_start_up_data':
      'The balance stays as it was last known; the newest line has it as well.',
  },
  dashboard: {
    'home_mobile.query.app_start_up_data':
      'The balances stay as they were last known; each press on Home asks again.',
    'notification.query.notif_unviewed_count':
      'The bell is without its number until the next look.',
    'notification.query.recommendation_count': 'So are the alerts.',
    'admin.query.user_profile': 'Only invites administrators to go on with the set-up.',
  },
  ':groupId/members': {
    'feed_mobile.query.getPendingRequestQuery':
      'The group itself says whether people wait to be let in.',
  },
  ':groupId/new-post': {
    'feed.query.group_query': 'One can write and publish before the group’s name is there.',
    'feed_mobile.query.disscusionOnGroup': 'Only tells later whether a post has arrived.',
  },
  'budget/create': {
    'budget.query_mobile.budgetlist_query': 'Only tells later whether the budget has been made.',
  },
  'profile/skills': pageExamples,
  'profile/languages': pageExamples,
  'profile/hobbies': pageExamples,
};

/** The page below the others: a missing network is told above it. */
const pageWithErrorSheet = 'dashboard';

for (const address of pagePaths) {
  test(`/home/${address} says what has not come, and brings it when asked again`, async ({
    appDriver,
  }) => {
    // Drops the calls made before this page was opened, so that they aren't blamed on it.
    appDriver.calls.clear();
    await appDriver.open(address);
    const usual = await appDriver.readVisibleText();
    // Copies the calls, so those made in later rounds don't lengthen the list. For
    // accountStatement, app_start_up_data is dropped; an address without an entry keeps all its
    // calls.
    const calls = [...appDriver.calls].filter((call) => !callsWithSilentFailure[address]?.[call]);
    await appDriver.goBack();

    // A locator is looked up anew at each use, so this one serves every round.
    const again = appDriver.top.getByRole('button', { name: /^(Try Again|Retry)$/ }).first();
    if (calls.length > 0 && address !== pageWithErrorSheet) {
      await test.step('offline', async () => {
        await appDriver.whileOffline(async () => {
          await appDriver.open(address);
          await expect(again).toBeVisible();
          await expect(appDriver.top).toContainText('Please check your connection');
          await expect(appDriver.top).not.toContainText('Something went wrong');
        });
        // Some pages ask again by themselves as soon as there is a network.
        await expect(async () => {
          if (await again.isVisible()) await again.click({ timeout: 1000 });
          // A text that differs throws, and toPass then starts over, pressing the button again if
          // it is still there.
          expect(await appDriver.readVisibleText()).toBe(usual);
        }).toPass();
        await appDriver.goBack();
      });
    }
    for (const call of calls) {
      await test.step(call, async () => {
        await appDriver.whileRejected(call, async () => {
          await appDriver.open(address);
          await expect(again, `The page doesn't tell that "${call}" has failed`).toBeVisible();
        });
        // The rejection has ended by now, so the same call can succeed.
        await again.click();
        await expect.poll(() => appDriver.readVisibleText()).toBe(usual);
        await appDriver.goBack();
      });
    }
  });
}
