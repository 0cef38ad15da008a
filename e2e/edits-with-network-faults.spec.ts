import type { Page } from '@playwright/test';
import type { Fault } from '../service/fault-injection';
import { AppDriver } from './support/appDriver';
import { BackendControl } from './support/backendControl';
import { getButton } from './support/getButton';
import { openFeed, signIn } from './support/signIn';
import { expect, test, tomas } from './support/test';

/** Something that people edit: where, in which field, and the call that saves it. */
interface EditedItem {
  readonly form: string;
  readonly label: string;
  readonly call: string;
  /** What its owner reads when the form has closed before it was saved. */
  readonly successMessage: string;
}

const group: EditedItem = {
  form: ':groupId/edit',
  label: 'Group Description',
  call: 'feed.mutation.update_query_query',
  successMessage: 'Group updated successfully',
};

const profile: EditedItem = {
  form: 'profile/edit',
  label: 'Bio',
  call: 'profile_mobile.Mutation.updateprofile_query_pidetails',
  successMessage: 'Profile: Changes Saved!',
};

const save = (page: Page) => getButton(page, /^(Save|Update)$/);

async function enterText(phone: AppDriver, { label }: EditedItem, text: string): Promise<void> {
  await phone.top.getByLabel(label).fill(text);
  await save(phone.page).click();
}

const replyLost: Fault = { lose: 'reply', times: 1 };
const requestLost: Fault = { lose: 'request', times: 1 };
const slowReply: Fault = { delay: 4000, times: 1 };
/** A gateway gives up at once, and the service goes on. */
const lateReply: Fault = { cutShort: true, delay: 4000, times: 1 };

interface EditCase {
  readonly edited: EditedItem;
  readonly fault: Fault;
  /** What the user does next; without it, the form closes by itself. */
  readonly nextStep?: (phone: AppDriver, edited: EditedItem) => Promise<unknown>;
  /** What is there in the end, unless it is what was saved first. */
  readonly finalText?: string | RegExp;
}

const tryAgain = ({ page }: AppDriver) => getButton(page, 'Try Again');

const cases: Readonly<Record<string, EditCase>> = {
  'its answer is lost': { edited: profile, fault: replyLost },
  'it arrives late, and another one follows': {
    edited: profile,
    fault: lateReply,
    nextStep: async (phone, edited) => {
      await expect(tryAgain(phone)).toBeVisible();
      await phone.page.goBack();
      await enterText(phone, edited, 'What follows');
    },
    finalText: 'What follows',
  },
  'it arrives late, and another one follows from a second tab': {
    edited: group,
    fault: lateReply,
    nextStep: async (phone, edited) => {
      await expect(tryAgain(phone)).toBeVisible();
      const tab = await AppDriver.signIn(await phone.page.context().newPage());
      await tab.open(edited.form);
      await enterText(tab, edited, 'From a second tab');
      await expect(save(tab.page)).toBeHidden();
      await tab.page.close();
      await tryAgain(phone).click();
    },
    finalText: 'From a second tab',
  },
  'the app is opened anew meanwhile': {
    edited: group,
    fault: slowReply,
    nextStep: async (phone, { call, successMessage }) => {
      const backend = new BackendControl(phone.page.request);
      await expect.poll(() => backend.countCalls(call)).toBe(1);
      await openFeed(phone.page);
      await expect(phone.page.getByText(successMessage)).toBeVisible();
    },
  },
  'its request is lost': {
    edited: group,
    fault: requestLost,
    nextStep: (phone) => tryAgain(phone).click(),
  },
  'its request is lost, and another one follows at once': {
    edited: profile,
    fault: requestLost,
    nextStep: async (phone, edited) => {
      await tryAgain(phone).click();
      await expect(save(phone.page)).toBeHidden();
      await phone.open(edited.form);
      await enterText(phone, edited, 'What follows');
    },
    finalText: 'What follows',
  },
  'it arrives after the next one': {
    edited: profile,
    fault: { cutShort: true, delay: 60_000, times: 1 },
    nextStep: async (phone, edited) => {
      const { page } = phone;
      const backend = new BackendControl(page.request);
      await expect(tryAgain(phone)).toBeVisible();
      await page.clock.install();
      await page.goBack();
      await enterText(phone, edited, 'What follows');
      await expect(save(page)).toBeHidden();
      await backend.finishDelays();
      await page.clock.fastForward(71_000);
      // The first, the next, and the one that restores it.
      await expect.poll(() => backend.countCalls(edited.call)).toBe(3);
    },
    finalText: 'What follows',
  },
  'it is slow, and the app is opened anew while another one waits': {
    edited: group,
    fault: slowReply,
    nextStep: async (phone, edited) => {
      await phone.page.goBack();
      await phone.open(edited.form);
      await enterText(phone, edited, 'What waits');
      await openFeed(phone.page);
      await expect(phone.page.getByText(edited.successMessage)).toBeVisible();
    },
    finalText: 'What waits',
  },
  'it arrives late, and somebody else has signed in': {
    edited: profile,
    fault: lateReply,
    nextStep: async (phone) => {
      await expect(tryAgain(phone)).toBeVisible();
      await new BackendControl(phone.page.request).endSessions();
      await phone.page.goto('/');
      await signIn(phone.page, tomas);
      await expect(phone.page.getByRole('article').first()).toBeVisible();
    },
    // His own.
    finalText: /^(?!it arrives)/,
  },
};

for (const [what, { edited, fault, nextStep, finalText }] of Object.entries(cases)) {
  test(`an edit is there in the end, and told to whom it belongs, though ${what}`, async ({
    page,
    backend,
  }) => {
    const phone = await AppDriver.signIn(page);
    await backend.injectFaults({ [edited.call]: fault });
    await phone.open(edited.form);
    const first = `${what}.`;
    await enterText(phone, edited, first);
    await nextStep?.(phone, edited);
    await expect(save(page)).toBeHidden();
    await phone.waitForIdle([]);
    await phone.open(edited.form);
    await expect(phone.top.getByLabel(edited.label)).toHaveValue(finalText ?? first);
  });
}
