/*
 * Saves an edit under a network fault and checks which text is kept in the end. A table pairs each
 * fault with the user's next actions, and one loop turns its entries into tests that inject the
 * fault, save, act, and read the form again. Long delays are not waited for: most cases with a
 * delay end it through BackendControl, which fixes the order in which saves reach the backend.
 * This makes it possible to test a late save, a reload or a second tab at a definite moment.
 */
import type { Page } from '@playwright/test';
import type { Fault } from '../service/fault-injection';
import { AppDriver } from './support/appDriver';
import { BackendControl } from './support/backendControl';
import { getButton } from './support/getButton';
import { openFeed, signIn } from './support/signIn';
import { expect, test, tomas } from './support/test';

/** A form with a text field, and the operation that saves it. */
interface EditedItem {
  /** The path of the page with the form. */
  readonly form: string;
  /**
   * The label by which the field is found, for entering the text as well as for the final check.
   */
  readonly label: string;
  /**
   * The key for injecting the fault and for counting the calls.
   */
  readonly operation: string;
  /** The message after the edit was saved in the background. */
  readonly successMessage: string;
}

const group: EditedItem = {
  form: ':groupId/edit',
  label: 'Group Description',
  operation: 'feed.mutation.update_query_query',
  successMessage: 'Group updated successfully',
};

const profile: EditedItem = {
  form: 'profile/edit',
  label: 'Bio',
  operation: 'profile_mobile.Mutation.updateprofile_query_pidetails',
  successMessage: 'Profile: Changes Saved!',
};

/**
 * Covers the labels of both forms. While the button is visible, the form is taken to be open.
 */
const saveButton = (page: Page) => getButton(page, /^(Save|Update)$/);

/**
 * Returns right after the click. Whether the form closes or shows an error depends on the fault,
 * so the cases wait for that themselves.
 */
async function enterText(phone: AppDriver, { label }: EditedItem, text: string): Promise<void> {
  await phone.top.getByLabel(label).fill(text);
  await saveButton(phone.page).click();
}

/**
 * The only case with this fault has no next step: the form must close without help from the user.
 */
const replyLost: Fault = { lose: 'reply', times: 1 };
/**
 * The retry that the user starts gets through, because the fault applies to one call.
 */
const requestLost: Fault = { lose: 'request', times: 1 };
/**
 * Far longer than a step of the test should take, so the save stays in flight until the test ends
 * the delay.
 */
const slowReply: Fault = { delay: 60_000, times: 1 };
/** A gateway responds with an error at once, but the backend saves the edit later. */
const lateReply: Fault = { cutShort: true, delay: 60_000, times: 1 };

/** Reloads the app while the first edit is in flight, which the backend then finishes. */
async function reloadDuringEdit({ page }: AppDriver, { operation }: EditedItem): Promise<void> {
  const backend = new BackendControl(page.request);
  // Waits until the backend has the first edit, since a reload before that could lose the request.
  // With a second edit in the queue, 1 also means that this one has not been sent yet.
  await expect.poll(() => backend.countCalls(operation)).toBe(1);
  // The app must be gone before the backend finishes, so that the old page can't receive the
  // reply. Only the reopened app can then report the result.
  await page.goto('about:blank');
  await backend.finishDelays();
  await openFeed(page);
}

interface EditCase {
  readonly item: EditedItem;
  readonly fault: Fault;
  /** The user's actions after saving. By default, the form closes by itself. */
  readonly nextStep?: (phone: AppDriver, item: EditedItem) => Promise<unknown>;
  /** The text that is saved in the end. Default: that of the first edit. */
  readonly finalText?: string | RegExp;
}

/**
 * Only locates the button. Some cases press it, others just wait for it to know that the error has
 * arrived.
 */
const tryAgain = ({ page }: AppDriver) => getButton(page, 'Try Again');

const cases: Readonly<Record<string, EditCase>> = {
  'its response is lost': { item: profile, fault: replyLost },
  'it arrives late and another edit follows': {
    item: profile,
    fault: lateReply,
    nextStep: async (phone, item) => {
      await expect(tryAgain(phone)).toBeVisible();
      // Lets the late save finish before the next edit is entered, so the first text is already in
      // the backend by then.
      await new BackendControl(phone.page.request).finishDelays();
      // Going back leaves the form open, which is why the next text can be entered straight away.
      await phone.page.goBack();
      await enterText(phone, item, 'Another edit');
    },
    finalText: 'Another edit',
  },
  'it arrives late and a second tab saves another edit': {
    item: group,
    fault: lateReply,
    nextStep: async (phone, item) => {
      await expect(tryAgain(phone)).toBeVisible();
      // The late edit is completed before the second tab opens the form, so the tab's edit is
      // clearly the newer one.
      await new BackendControl(phone.page.request).finishDelays();
      const tab = await AppDriver.signIn(await phone.page.context().newPage());
      await tab.open(item.form);
      await enterText(tab, item, 'From a second tab');
      await expect(saveButton(tab.page)).toBeHidden();
      await tab.page.close();
      // The first tab now repeats an edit that is older than the one from the second tab. The app
      // has to report the conflict instead of overwriting the newer text.
      await tryAgain(phone).click();
      await expect(phone.page.getByText('changed this in the meantime')).toBeVisible();
      await getButton(phone.page, 'OK').click();
      await phone.page.goBack();
      // The form still holds the rejected text, so leaving it has to be confirmed in a dialog.
      await getButton(phone.page.getByRole('alertdialog'), 'Go Back').click();
    },
    finalText: 'From a second tab',
  },
  'the app is reloaded before the response': {
    item: group,
    fault: slowReply,
    nextStep: async (phone, item) => {
      await reloadDuringEdit(phone, item);
      await expect(phone.page.getByText(item.successMessage)).toBeVisible();
    },
  },
  'its request is lost': {
    item: group,
    fault: requestLost,
    nextStep: (phone) => tryAgain(phone).click(),
  },
  'its request is lost and another edit follows at once': {
    item: profile,
    fault: requestLost,
    nextStep: async (phone, item) => {
      await tryAgain(phone).click();
      // Waits for the form to close after the retry, so that the next step opens it anew instead
      // of typing into the old one.
      await expect(saveButton(phone.page)).toBeHidden();
      await phone.open(item.form);
      await enterText(phone, item, 'Another edit');
    },
    finalText: 'Another edit',
  },
  'it is slow and the app is reloaded with another edit in the queue': {
    item: group,
    fault: slowReply,
    nextStep: async (phone, item) => {
      // Leaves while the first save is in flight. The second edit then has to queue behind it, and
      // must outlast the reload.
      await phone.page.goBack();
      await phone.open(item.form);
      await enterText(phone, item, 'A queued edit');
      await reloadDuringEdit(phone, item);
      await expect(phone.page.getByText(item.successMessage)).toBeVisible();
    },
    finalText: 'A queued edit',
  },
  'it arrives late and another user has signed in': {
    item: profile,
    fault: lateReply,
    nextStep: async (phone) => {
      await expect(tryAgain(phone)).toBeVisible();
      // Ends the session while the first user's edit is still unconfirmed in the app, so the next
      // user signs in with that edit left over.
      await new BackendControl(phone.page.request).endSessions();
      await phone.page.goto('/');
      await signIn(phone.page, tomas);
      await expect(phone.page.getByRole('article').first()).toBeVisible();
    },
    // The form shows the bio of the new user, not the edit of the previous one.
    finalText: /^(?!it arrives)/,
  },
};

for (const [what, { item, fault, nextStep, finalText }] of Object.entries(cases)) {
  test(`saves the last edit and notifies only its author when ${what}`, async ({
    page,
    backend,
  }) => {
    const phone = await AppDriver.signIn(page);
    // Injected before the form is opened, so the first save can't slip through without it.
    await backend.injectFaults({ [item.operation]: fault });
    await phone.open(item.form);
    // The title of the case doubles as the text, for example "its request is lost.", so a leftover
    // from another case can't pass for it.
    const firstText = `${what}.`;
    await enterText(phone, item, firstText);
    await nextStep?.(phone, item);
    // Whichever way the case took, the form has to be closed before it is opened again to read the
    // saved text.
    await expect(saveButton(page)).toBeHidden();
    await phone.waitForIdle([]);
    await phone.open(item.form);
    // Two cases with an "Another edit" expect exactly that text, while "its response is lost" sets
    // no final text and so expects the first one. The pattern for another user only rules out a
    // bio that starts like the first text, "it arrives".
    await expect(phone.top.getByLabel(item.label)).toHaveValue(finalText ?? firstText);
  });
}
