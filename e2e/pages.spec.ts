/*
 * Registers one test for each entry of `pagePaths`. A test first opens the page normally and
 * records its visible text and the operations it called. Later steps open the same page offline,
 * and then with one operation rejected at a time, and expect a retry to bring back exactly the
 * recorded text. Each step ends by going back, so that the next one opens the page anew.
 */
import { expect, test } from './support/appDriver';
import { expectAccessible } from './support/expectAccessible';
import { pagePaths } from './support/pagePaths';
import { pressEnter } from './support/pressEnter';

const pageExamples = {
  'language.query.microservice_query':
    'Users can also type their entries without examples and suggestions.',
};

/** Operations that may fail without an error on the page, by its path, with the reason. */
const callsWithSilentFailure: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  accountStatement: {
    'home_mobile.query.app_start_up_data':
      'The last loaded balance stays. The newest entry shows it, too.',
  },
  dashboard: {
    'home_mobile.query.app_start_up_data':
      'The last loaded balances stay. Pressing Home refetches them.',
    'notification.query.notif_unviewed_count': 'The bell has no number until the next refetch.',
    'notification.query.recommendation_count': 'The alerts have no number until the next refetch.',
    'admin.query.user_profile': 'Only reminds administrators to finish the setup.',
  },
  ':groupId/members': {
    'feed_mobile.query.getPendingRequestQuery':
      'The details of the group also contain the number of requests.',
  },
  ':groupId/new-post': {
    'feed.query.group_query': 'Users can write and publish without the name of the group.',
    'feed_mobile.query.disscusionOnGroup': 'Only needed to verify a post after a lost response.',
  },
  'budget/create': {
    'budget.query_mobile.budgetlist_query':
      'Only needed to verify a new budget after a lost response.',
  },
  'profile/skills': pageExamples,
  'profile/languages': pageExamples,
  'profile/hobbies': pageExamples,
};

/** The main page shows a missing connection in a sheet, not on the page. */
const pageWithErrorSheet = 'dashboard';

for (const path of pagePaths) {
  test(`/home/${path} is accessible, shows which requests fail, and loads their data after a retry`, async ({
    appDriver,
  }) => {
    // Operations recorded before the page opened would otherwise count as its own, and the steps
    // below would wait for errors that it has no reason to show.
    appDriver.calls.clear();
    await appDriver.open(path);
    const expectedText = await appDriver.readVisibleText();
    // The spread copies the calls, so that those made during the later steps don't extend the
    // loop. A path without an entry keeps all its operations.
    const operations = [...appDriver.calls].filter(
      (operation) => !callsWithSilentFailure[path]?.[operation],
    );
    await expectAccessible(appDriver);
    await appDriver.goBack();

    const retryButton = appDriver.top.getByRole('button', { name: /^(Try Again|Retry)$/ }).first();
    if (operations.length > 0 && path !== pageWithErrorSheet) {
      await test.step('offline', async () => {
        await appDriver.whileOffline(async () => {
          await appDriver.open(path);
          await expect(retryButton).toBeVisible();
          await expect(appDriver.top).toContainText('Please check your connection');
          await expect(appDriver.top).not.toContainText('Something went wrong');
        });
        // Some pages retry by themselves when the connection returns.
        await expect(async () => {
          // `isVisible` doesn't wait, and the button may vanish before the key press. The short
          // timeout then fails this attempt quickly, and `toPass` starts another.
          if (await retryButton.isVisible()) await pressEnter(retryButton, { timeout: 200 });
          expect(await appDriver.readVisibleText()).toBe(expectedText);
        }).toPass();
        await appDriver.goBack();
      });
    }
    for (const operation of operations) {
      await test.step(operation, async () => {
        await appDriver.whileRejected(operation, async () => {
          await appDriver.open(path);
          await expect(
            retryButton,
            `The page doesn't show that "${operation}" has failed`,
          ).toBeVisible();
        });
        // The rejection has ended here, so the retry can succeed. The first operation is retried
        // with a click and the others with the keyboard, which covers both on pages with several
        // operations.
        if (operation === operations[0]) await retryButton.click();
        else await pressEnter(retryButton);
        await expect.poll(() => appDriver.readVisibleText()).toBe(expectedText);
        await appDriver.goBack();
      });
    }
  });
}
