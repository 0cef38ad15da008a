/*
 * Checks that saved forms neither lose nor bring back changes, when two devices edit at once and
 * when one device saves twice in quick succession. Both tests are driven by tables that map the
 * address of a form to its changes, and run one step per form. A change knows how to enter itself
 * and how to check that it is there, so the same pair serves before and after saving. The steps of
 * a test share their pages, so each ends by leaving the form.
 */
import type { Locator } from '@playwright/test';
import { Insider } from './frame/insider';
import { expect, test } from './frame/journey';

/**
 * One edit of an open form. `make` only fills in the form, and the test presses the save button
 * itself. `isThere` waits until the form shows the edit, and fails if it does not in time.
 */
interface Change {
  readonly make: (form: Locator) => Promise<unknown>;
  readonly isThere: (form: Locator) => Promise<unknown>;
}

const entered = (label: string, text: string): Change => ({
  make: (form) => form.getByLabel(label).fill(text),
  isThere: (form) => expect(form.getByLabel(label)).toHaveValue(text),
});

/**
 * The change is a click, so the control has to be on beforehand. `place` counts from zero among
 * the controls with the same name: 1 takes the second one.
 */
const switchedOff = (role: 'switch' | 'checkbox', name: string, place = 0): Change => ({
  make: (form) => form.getByRole(role, { name }).nth(place).click(),
  isThere: (form) => expect(form.getByRole(role, { name }).nth(place)).not.toBeChecked(),
});

/**
 * An added skill is recognized by its delete button, not by the text in the input.
 */
const added = (skill: string): Change => ({
  make: (form) => form.getByRole('combobox').fill(skill),
  isThere: (form) => expect(form.getByRole('button', { name: `Delete ${skill}` })).toBeVisible(),
});

/** What each device changes, by the address of the form. */
const changes: Readonly<Record<string, readonly [Change, Change]>> = {
  'profile/edit': [switchedOff('switch', 'Date of Joining'), entered('Bio', 'I collect kites.')],
  'profile/skills': [added('Chess'), added('Kayaking')],
  ':groupId/restrictions': [
    switchedOff('checkbox', 'Comment on a discussion thread', 1),
    switchedOff('checkbox', 'Start a discussion thread', 1),
  ],
  'budget/:budgetId/edit': [
    entered('Budget Name*', 'Bright ideas'),
    entered('Budget Description*', 'For all who had one'),
  ],
};

test('changes made on two devices at once are all there in the end', async ({
  page,
  browser,
  address,
}) => {
  const phone = await Insider.enter(page);
  const laptop = await Insider.enter(await browser.newPage({ baseURL: address }));
  for (const [form, [first, second]] of Object.entries(changes)) {
    await test.step(form, async () => {
      // Both devices open the form before either of them saves. The laptop thus saves from a form
      // that was loaded without the phone's change, which is what could undo that change.
      await Promise.all([phone, laptop].map((each) => each.open(form)));
      // The saves follow one another, first the phone and then the laptop, so the order of the two
      // changes is certain.
      for (const [one, change] of [
        [phone, first],
        [laptop, second],
      ] as const) {
        await change.make(one.top);
        const save = one.page.getByRole('button', { name: /^(Save|Update)$/ });
        await save.click();
        // The button disappears with the form, so the next device does not begin before this save
        // has closed it.
        await expect(save).toBeHidden();
      }
      // The phone opens the form anew, because the form it had before could not show what the
      // laptop saved.
      await phone.open(form);
      await first.isThere(phone.top);
      await second.isThere(phone.top);
      await phone.goBack();
    });
  }
});

/** One change after the other of the same thing, and the call that saves it. */
const edits: Readonly<Record<string, readonly [call: string, Change, Change]>> = {
  'profile/edit': [
    'profile_mobile.Mutation.updateprofile_query_pidetails',
    entered('Bio', 'First text'),
    entered('Bio', 'Second text'),
  ],
  'profile/skills': [
    'profile_mobile.Mutation.updateprofile_query_pidetails',
    added('Kites'),
    added('Juggling'),
  ],
  'profile/social': [
    'profile_mobile.Mutation.updateprofile_query_pidetails',
    entered('www.twitter.com', 'www.twitter.com/first'),
    entered('www.twitter.com', 'www.twitter.com/second'),
  ],
  ':groupId/edit': [
    'feed.mutation.update_query_query',
    entered('Group Description', 'First text'),
    entered('Group Description', 'Second text'),
  ],
  ':groupId/restrictions': [
    'feed.mutation.updateMemberSettings',
    switchedOff('checkbox', 'Comment on a discussion thread', 1),
    switchedOff('checkbox', 'Start a discussion thread', 1),
  ],
};

// For each form, the first save is held back while the form is closed, opened again and saved a
// second time. The second value has to survive the late end of the first call.
test('what is saved last stays, though an earlier change is still on its way', async ({
  page,
  company,
}) => {
  const phone = await Insider.enter(page);
  const save = page.getByRole('button', { name: /^(Save|Update)$/ });
  for (const [form, [call, first, second]] of Object.entries(edits)) {
    await test.step(form, async () => {
      // The delay applies to a single call, so it holds back the first save and not the second.
      await company.trouble({ [call]: { delay: 60_000, times: 1 } });
      await phone.open(form);
      await first.make(phone.top);
      await save.click();
      // The form is left while its save is still pending.
      await page.goBack();
      await expect(save).toBeHidden();
      await phone.open(form);
      // The reopened form has to show the first change already, although its call is still
      // delayed.
      await first.isThere(phone.top);
      await second.make(phone.top);
      await save.click();
      await company.rest();
      await expect(save).toBeHidden();
      await phone.rest([]);
      // Opening the form once more checks what was kept, not what was left in the inputs.
      await phone.open(form);
      await second.isThere(phone.top);
      await phone.goBack();
    });
  }
});
