/*
 * Checks that points from a budget are paid as often as the user wants, whatever becomes of the
 * request. The helpers build on each other: givePoints loads the list of budgets, shareFromList
 * opens the budget there, and share fills in the forms and sends. Each entry of the table pairs a
 * fault with the user's reaction, and its test compares the balance of Tomás before and after. The
 * tests below the table cover the balance in the form, a change of user, an ended session, a
 * closed tab and several payments at once.
 */
import type { Page } from '@playwright/test';
import { BackendControl } from './support/backendControl';
import { fetchBalance } from './support/backendQueries';
import { getButton } from './support/getButton';
import { type NetworkFaultName, runWithFault } from './support/networkFaults';
import { recordMessages } from './support/recordMessages';
import { selectResult } from './support/selectResult';
import { openFeed, openSignedIn, signIn, signOut } from './support/signIn';
import { expect, maya, test, tomas } from './support/test';
import { whileAppIsHidden } from './support/whileAppIsHidden';

const addPointsOperation = 'budget.mutation.add_points_query';
const budget = 'Launch thank-yous';
const budgetsPath = '/home/budget';

/**
 * For example '50 points for Tomás Ribeiro from Launch thank-yous'. The same words head the
 * dialog, begin the success message and follow 'Send:' on a button. The dialog is matched exactly,
 * or 50 points would also match 150 points.
 */
const paymentLabel = (points: number) => `${points} points for Tomás Ribeiro from ${budget}`;
/** The dialog that asks whether to send a payment again, because its outcome is unknown. */
const resendDialog = (page: Page, points: number) =>
  page.getByRole('heading', { name: paymentLabel(points), exact: true });

async function givePoints(page: Page, points: number): Promise<void> {
  await page.goto(budgetsPath);
  await shareFromList(page, points);
}

/** Starts on the list of budgets. */
async function shareFromList(page: Page, points: number): Promise<void> {
  await getButton(page, new RegExp(`^${budget}`)).click();
  await share(page, points);
}

/** Starts on the page of the budget. */
async function share(page: Page, points: number, person = 'Tomás Ribeiro'): Promise<void> {
  await getButton(page, 'Share points').click();
  await page.getByRole('textbox', { name: 'Search' }).fill(person);
  await selectResult(page.getByRole('radio', { name: person }));
  await getButton(page, 'Next').click();
  await page.getByPlaceholder('Eg 100').fill(String(points));
  await getButton(page, 'Send').click();
}

interface PaymentCase {
  readonly fault: NetworkFaultName;
  /** Maya's actions after she has sent 50 points to Tomás. */
  readonly nextStep: (page: Page) => Promise<unknown>;
  /** The points that Tomás receives in total. */
  readonly received: number;
}

const cases: Readonly<Record<string, PaymentCase>> = {
  'the user sends it again': {
    fault: 'its request is lost',
    nextStep: async (page) => {
      await expect(resendDialog(page, 50)).toBeVisible();
      await getButton(page, 'Send Again').click();
      // The amount field disappears with the form, which shows that the second attempt has been
      // dealt with.
      await expect(page.getByPlaceholder('Eg 100')).toBeHidden();
    },
    received: 50,
  },
  'the user sees a changed balance': {
    fault: 'a gateway times out',
    nextStep: async (page) => {
      // Must be seen before the delays end, because it is the balance without the payment.
      // Afterwards 50 points are gone and 2,400 remain. The dialog then shows the new balance
      // instead of paying again, so Tomás gets 50 and not 100.
      await expect(page.getByText('Balance: 2,450 points')).toBeVisible();
      await new BackendControl(page.request).finishDelays();
      await getButton(page, 'Send Again').click();
      await expect(page.getByText('Balance: 2,400 points')).toBeVisible();
      await getButton(page, 'Close').click();
    },
    received: 50,
  },
  'the user reloads the page': {
    fault: 'it takes 33 seconds',
    nextStep: async (page) => {
      await page.goto(budgetsPath);
      await expect(resendDialog(page, 50)).toBeVisible();
      await getButton(page, 'Close').click();
    },
    received: 50,
  },
  'the user enters it again in a second tab': {
    fault: 'a gateway times out',
    nextStep: async (page) => {
      await expect(resendDialog(page, 50)).toBeVisible();
      const tab = await page.context().newPage();
      await givePoints(tab, 50);
      // The second tab must ask about the open payment instead of sending the same one at once. It
      // is closed without an answer, so only the first 50 points count.
      await expect(resendDialog(tab, 50)).toBeVisible();
      await tab.close();
    },
    received: 50,
  },
  'the user sends another amount instead': {
    fault: 'it takes 65 seconds',
    nextStep: async (page) => {
      await expect(resendDialog(page, 50)).toBeVisible();
      await getButton(page, 'Close').click();
      await givePoints(page, 30);
      // The question about the 50 points comes up again before the 30 can go out. Its button for
      // the new amount sends just that, and the late first payment still arrives: 50 + 30 = 80.
      await expect(resendDialog(page, 50)).toBeVisible();
      await getButton(page, `Send: ${paymentLabel(30)}`).click();
      await expect(page.getByPlaceholder('Eg 100')).toBeHidden();
    },
    received: 80,
  },
};

for (const [nextAction, { fault, nextStep, received: receivedPoints }] of Object.entries(cases)) {
  test(`a payment isn't repeated against the user's will when ${fault} and ${nextAction}`, async ({
    page,
    backend,
  }) => {
    const previousBalance = await fetchBalance(page, tomas.email, budget);
    // Comes before the app is opened, so that the app's timers run on the controlled clock from
    // the start.
    await page.clock.install();
    await openSignedIn(page, maya, budgetsPath);
    await runWithFault(page, fault, addPointsOperation, () => shareFromList(page, 50));
    await nextStep(page);
    // A payment that is still held up must reach the backend first, or the balance would be read
    // too early and a double payment missed.
    await backend.finishDelays();
    expect(await fetchBalance(page, tomas.email, budget)).toBe(previousBalance + receivedPoints);
  });
}

test('the form shows the balance after a payment whose response was lost', async ({
  page,
  backend,
}) => {
  await openSignedIn(page, maya, budgetsPath);
  await getButton(page, /^Buddies/).click();
  await getButton(page, 'Add points').click();
  await backend.injectFaults({
    'budget.mutation.add_points_from_general_budget_query': { lose: 'reply', times: 1 },
  });
  await page.getByPlaceholder('Eg 100').fill('45');
  // The page below may still be visible, and has a button with the same name.
  await getButton(page.locator('form'), 'Add points').click();
  // The payment took effect although its reply was lost: 6,705 points less the 45 make 6,660.
  await expect(page.getByText('Balance: 6,660 points')).toBeVisible();
  await getButton(page, 'Close').click();
  // The form behind the dialog must use the new balance too, or it would allow more points than
  // are left.
  await expect(page.getByText('Max Limit 6,660')).toBeVisible();
});

test('a lost payment is neither shown to the next user nor sent again', async ({
  page,
  backend,
}) => {
  const previousBalance = await fetchBalance(page, tomas.email, budget);
  await openSignedIn(page, maya, budgetsPath);
  await backend.injectFaults({
    [addPointsOperation]: { delay: 60_000, lose: 'request', times: 1 },
  });
  await shareFromList(page, 50);
  // Begins to wait here, without await, because the event could otherwise pass before anyone
  // listens. It is awaited once the delay has ended.
  const failedRequest = page.waitForEvent('requestfailed', (request) =>
    request.url().endsWith(addPointsOperation),
  );
  const profileButton = getButton(page, 'Profile');
  // Goes back the way the payment came: choice of the person, budget, list of budgets, and the
  // page with the profile. Waiting for a button on each page keeps the next step back from
  // overtaking the app.
  for (const previousButton of ['Next', 'Share points', 'Create New Budget', 'Profile']) {
    await page.goBack();
    await expect(getButton(page, previousButton)).toBeVisible();
  }
  await signOut(page);
  await signIn(page, tomas);
  await expect(profileButton).toBeVisible();
  // The request fails only now, while Tomás is signed in, so this is the moment when Maya's
  // payment could show up for him.
  await backend.finishDelays();
  await failedRequest;
  await profileButton.click();
  await expect(getButton(page, 'Logout')).toBeVisible();
  await expect(resendDialog(page, 50)).toBeHidden();
  expect(await fetchBalance(page, tomas.email, budget)).toBe(previousBalance);
});

test('a payment that the end of the session has stopped can be sent after the sign-in', async ({
  page,
  backend,
}) => {
  const previousBalance = await fetchBalance(page, tomas.email, budget);
  await openSignedIn(page, maya, budgetsPath);
  await page.route(`**/${addPointsOperation}`, async (route) => {
    // The sessions end just before the request is passed on, so the payment reaches the backend
    // without a valid one.
    await backend.endSessions();
    await route.continue();
  });
  await shareFromList(page, 50);
  await signIn(page, maya);
  await expect(resendDialog(page, 50)).toBeVisible();
  await expect(page.getByText("This wasn't sent yet.")).toBeVisible();
  // Without this, the next attempt would end the new session as well.
  await page.unrouteAll();
  await getButton(page, 'Send').click();
  await expect(page.getByText(`${paymentLabel(50)}: The points are sent.`)).toBeVisible();
  expect(await fetchBalance(page, tomas.email, budget)).toBe(previousBalance + 50);
});

test('the outcome of a payment from a closed tab is shown in another tab', async ({
  page,
  context,
  backend,
}) => {
  await page.clock.install();
  await openFeed(page);
  const tab = await context.newPage();
  await backend.injectFaults({ [addPointsOperation]: { delay: 60_000, times: 1 } });
  await whileAppIsHidden(page, async () => {
    await givePoints(tab, 50);
    // The tab may close only after the backend has received the payment. Otherwise the request
    // might not have left the tab at all.
    await expect.poll(() => backend.countCalls(addPointsOperation)).toBe(1);
    await tab.close();
  });
  // Until now, the response could still arrive.
  await page.clock.fastForward(31_000);
  await expect(resendDialog(page, 50)).toBeVisible();
});

test('the user can read the outcome of each payment, even if all responses arrive together', async ({
  page,
  backend,
}) => {
  await openSignedIn(page, maya, budgetsPath);
  await getButton(page, new RegExp(`^${budget}`)).click();
  const toasts = await recordMessages(page);
  await backend.injectFaults({ [addPointsOperation]: { delay: 60_000 } });
  // Read before any payment. Each of the two payments of this size would fit on its own, but not
  // together with the 10 points, so both are to be rejected.
  const fullBalance = await fetchBalance(page, maya.email, budget);
  const payments = [
    ['Tomás Ribeiro', 10],
    ['Ingrid Sørensen', fullBalance],
    ['Kwame Mensah', fullBalance],
    ['Noor Haddad', 20],
  ] as const;
  for (const [index, [person, points]] of payments.entries()) {
    if (index > 0) await leaveForm(page);
    await share(page, points, person);
    // Waits until this payment has reached the backend before the form is left, so the next one
    // can't overtake it.
    await expect.poll(() => backend.countCalls(addPointsOperation)).toBe(index + 1);
  }
  // The form of the last payment is still open. It closes below the first dialog.
  await backend.finishDelays();
  const getRejection = (person: string) =>
    page.getByRole('alertdialog').filter({ hasText: person });
  const people = ['Ingrid Sørensen', 'Kwame Mensah'];
  // Also fails if both dialogs are there at once, since Playwright expects a single match. The
  // user gets them one after the other.
  await expect(getRejection('Ingrid Sørensen').or(getRejection('Kwame Mensah'))).toBeVisible();
  // The responses arrive in any order.
  if (await getRejection('Kwame Mensah').isVisible()) people.reverse();
  for (const person of people) {
    const rejection = getRejection(person);
    await expect(rejection).toContainText('holds only');
    await expect(page.getByPlaceholder('Eg 100')).toBeHidden();
    await getButton(rejection, 'OK').click();
  }
  await expect.poll(() => toasts).toContainEqual(expect.stringContaining(paymentLabel(10)));
  // One message each for the 10 and the 20 points. The rejected payments have their dialogs and
  // must not add any.
  expect(toasts).toHaveLength(2);
});

/**
 * Two steps back lead from the amount to the budget, past the choice of the person. The first try
 * therefore ends without the Share points button after a second, and the next try takes the second
 * step.
 */
async function leaveForm(page: Page): Promise<void> {
  await expect(async () => {
    await page.goBack();
    await expect(getButton(page, 'Share points')).toBeVisible({ timeout: 1000 });
  }).toPass();
}
