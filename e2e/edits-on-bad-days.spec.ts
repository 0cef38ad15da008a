/*
 * Runs one scenario over a table of troubles: save a first text while its call is disturbed, let
 * the case take its own next steps, then open the form again and compare the saved text. Each case
 * names the form, the trouble, and what should remain if that is not the first text. The troubles
 * affect one call only, so whatever is sent afterwards goes through undisturbed.
 */
import type { Page } from '@playwright/test';
import type { Trouble } from '../service/troubles';
import { button } from './frame/button';
import { CompanyControl } from './frame/company';
import { Insider } from './frame/insider';
import { expect, test, tomas } from './frame/journey';
import { openFeed, signIn } from './frame/signIn';

/** Something that people edit: where, in which field, and the call that saves it. */
interface Edited {
  /**
   * A path for open, which is used both to edit and to read the result at the end.
   */
  readonly form: string;
  readonly label: string;
  /**
   * Names the call for which the trouble is set, and under which the calls are counted.
   */
  readonly call: string;
  /** What its owner reads when the form has closed before it was saved. */
  readonly told: string;
}

const group: Edited = {
  form: ':groupId/edit',
  label: 'Group Description',
  call: 'feed.mutation.update_query_query',
  told: 'Group updated successfully',
};

const profile: Edited = {
  form: 'profile/edit',
  label: 'Bio',
  call: 'profile_mobile.Mutation.updateprofile_query_pidetails',
  told: 'Profile: Changes Saved!',
};

/**
 * Forms label this button differently. Since it belongs to the form, the tests take its
 * disappearance as the sign that the form has closed.
 */
const save = (page: Page) => button(page, /^(Save|Update)$/);

/**
 * Replaces the whole text and presses the button, but does not wait for the form to close, because
 * in some cases it stays open with an error.
 */
async function enter(phone: Insider, { label }: Edited, text: string): Promise<void> {
  await phone.top.getByLabel(label).fill(text);
  await save(phone.page).click();
}

/**
 * Needs no action by the user: the case that uses it has no next step, and the form is expected to
 * close by itself.
 */
const replyLost: Trouble = { lose: 'reply', times: 1 };
/**
 * Here the user has to press "Try Again". The second call succeeds, because the trouble happens
 * once.
 */
const requestLost: Trouble = { lose: 'request', times: 1 };
const slow: Trouble = { delay: 4000, times: 1 };
/** A gateway gives up at once, and the service goes on. */
const late: Trouble = { cutShort: true, delay: 4000, times: 1 };

/**
 * One row of the table below; its key completes the test's title and becomes the first text.
 */
interface Case {
  readonly edited: Edited;
  readonly trouble: Trouble;
  /** What the user does next; without it, the form closes by itself. */
  readonly next?: (phone: Insider, edited: Edited) => Promise<unknown>;
  /** What is there in the end, unless it is what was saved first. */
  readonly last?: string | RegExp;
}

/**
 * Returns the button without pressing it, so that a case can also just wait for it as the sign of
 * a failed save.
 */
const tryAgain = ({ page }: Insider) => button(page, 'Try Again');

const cases: Readonly<Record<string, Case>> = {
  'its answer is lost': { edited: profile, trouble: replyLost },
  'it arrives late, and another one follows': {
    edited: profile,
    trouble: late,
    // Going back leaves the form open here, so the second text is entered without opening it
    // again.
    next: async (phone, edited) => {
      await expect(tryAgain(phone)).toBeVisible();
      await phone.page.goBack();
      await enter(phone, edited, 'What follows');
    },
    last: 'What follows',
  },
  'it arrives late, and another one follows from a second tab': {
    edited: group,
    trouble: late,
    // The second tab saves its text while the first still shows the error. Trying again in the
    // first tab must then not overwrite the newer text.
    next: async (phone, edited) => {
      await expect(tryAgain(phone)).toBeVisible();
      const tab = await Insider.enter(await phone.page.context().newPage());
      await tab.open(edited.form);
      await enter(tab, edited, 'From a second tab');
      await expect(save(tab.page)).toBeHidden();
      await tab.page.close();
      await tryAgain(phone).click();
    },
    last: 'From a second tab',
  },
  'the app is opened anew meanwhile': {
    edited: group,
    trouble: slow,
    // The steps get only the phone, so they make their own control from the page's request
    // context.
    next: async (phone, { call, told }) => {
      const company = new CompanyControl(phone.page.request);
      // The edit has to be on its way before the app is opened anew, otherwise nothing would be
      // left to report afterwards.
      await expect.poll(() => company.countOf(call)).toBe(1);
      await openFeed(phone.page);
      await expect(phone.page.getByText(told)).toBeVisible();
    },
  },
  'its request is lost': {
    edited: group,
    trouble: requestLost,
    next: (phone) => tryAgain(phone).click(),
  },
  'its request is lost, and another one follows at once': {
    edited: profile,
    trouble: requestLost,
    next: async (phone, edited) => {
      await tryAgain(phone).click();
      // The form must have closed after the retry, or open could meet the old one.
      await expect(save(phone.page)).toBeHidden();
      await phone.open(edited.form);
      await enter(phone, edited, 'What follows');
    },
    last: 'What follows',
  },
  'it arrives after the next one': {
    edited: profile,
    trouble: { cutShort: true, delay: 60_000, times: 1 },
    next: async (phone, edited) => {
      const { page } = phone;
      const company = new CompanyControl(page.request);
      await expect(tryAgain(phone)).toBeVisible();
      // The fake clock has to be in place before the next edit, because fastForward affects only
      // timers that were set after its installation.
      await page.clock.install();
      await page.goBack();
      await enter(phone, edited, 'What follows');
      await expect(save(page)).toBeHidden();
      await company.rest();
      // Moves the page's clock 71 seconds on, which is past the 60 second delay of the first edit.
      // Only timers in the page jump; the service has its own time.
      await page.clock.fastForward(71_000);
      // The first, the next, and the one that restores it.
      await expect.poll(() => company.countOf(edited.call)).toBe(3);
    },
    last: 'What follows',
  },
  'it is slow, and the app is opened anew while another one waits': {
    edited: group,
    trouble: slow,
    // The first edit is still slow when the second is entered, and the app is opened anew with
    // both unfinished. The second must survive that and be saved last.
    next: async (phone, edited) => {
      await phone.page.goBack();
      await phone.open(edited.form);
      await enter(phone, edited, 'What waits');
      await openFeed(phone.page);
      await expect(phone.page.getByText(edited.told)).toBeVisible();
    },
    last: 'What waits',
  },
  'it arrives late, and somebody else has signed in': {
    edited: profile,
    trouble: late,
    next: async (phone) => {
      await expect(tryAgain(phone)).toBeVisible();
      // Ending the sessions makes the app ask for a sign-in, so that another user can take over
      // the same browser.
      await new CompanyControl(phone.page.request).endSessions();
      await phone.page.goto('/');
      await signIn(phone.page, tomas);
      await expect(phone.page.getByRole('article').first()).toBeVisible();
    },
    // His own.
    last: /^(?!it arrives)/,
  },
};

for (const [what, { edited, trouble, next, last }] of Object.entries(cases)) {
  test(`an edit is there in the end, and told to whom it belongs, though ${what}`, async ({
    page,
    company,
  }) => {
    const phone = await Insider.enter(page);
    // Set before the form opens, so that the very first save meets the trouble.
    await company.trouble({ [edited.call]: trouble });
    await phone.open(edited.form);
    // Gives each case a first text of its own, such as "its answer is lost."
    const first = `${what}.`;
    await enter(phone, edited, first);
    await next?.(phone, edited);
    await expect(save(page)).toBeHidden();
    await phone.rest([]);
    await phone.open(edited.form);
    // Without a value for last, the first text must remain. The pattern of the last case rejects a
    // text that starts with "it arrives", as the first one does there, and accepts whatever bio
    // the other user has.
    await expect(phone.top.getByLabel(edited.label)).toHaveValue(last ?? first);
  });
}
