/*
 * Checks that edits of the same form don't overwrite each other. In the first test two devices
 * have the form open at once and change different parts of it; in the second, one device edits
 * again while its earlier save is held back. Both go through a table of forms and use pairs of
 * functions, one that makes a change and one that later expects it in a freshly opened form.
 */
import type { Locator } from '@playwright/test';
import { AppDriver } from './support/appDriver';
import { expect, test } from './support/test';

/**
 * Both functions get the current form as an argument, so the same change can be made on one device
 * and checked on another.
 */
interface FormChange {
  readonly apply: (form: Locator) => Promise<unknown>;
  readonly expectApplied: (form: Locator) => Promise<unknown>;
}

/**
 * Replaces the whole text, so of two such changes to one field only the later can remain.
 */
const enterText = (label: string, text: string): FormChange => ({
  apply: (form) => form.getByLabel(label).fill(text),
  expectApplied: (form) => expect(form.getByLabel(label)).toHaveValue(text),
});

/**
 * Clicking toggles, so the setting must be on beforehand. The index counts from 0 among controls
 * with the same name: 1 takes the second "Comment on a discussion thread".
 */
const switchOff = (role: 'switch' | 'checkbox', name: string, index = 0): FormChange => ({
  apply: (form) => form.getByRole(role, { name }).nth(index).click(),
  expectApplied: (form) => expect(form.getByRole(role, { name }).nth(index)).not.toBeChecked(),
});

/**
 * Only fills the field, without confirming the entry, so saving has to turn the text into a skill.
 * The "Delete" button is the sign that it did.
 */
const addSkill = (skill: string): FormChange => ({
  apply: (form) => form.getByRole('combobox').fill(skill),
  expectApplied: (form) =>
    expect(form.getByRole('button', { name: `Delete ${skill}` })).toBeVisible(),
});

/** The changes that each device makes, by the path of the form. */
const changes: Readonly<Record<string, readonly [FormChange, FormChange]>> = {
  'profile/edit': [switchOff('switch', 'Date of Joining'), enterText('Bio', 'I collect kites.')],
  'profile/skills': [addSkill('Chess'), addSkill('Kayaking')],
  ':groupId/restrictions': [
    switchOff('checkbox', 'Comment on a discussion thread', 1),
    switchOff('checkbox', 'Start a discussion thread', 1),
  ],
  'budget/:budgetId/edit': [
    enterText('Budget Name*', 'Bright ideas'),
    enterText('Budget Description*', 'For all who had one'),
  ],
};

test('changes of the same form on two devices are both saved', async ({
  page,
  browser,
  backendUrl,
}) => {
  const phone = await AppDriver.signIn(page);
  // A page made by the browser gets a context of its own, so the laptop shares no storage or
  // session with the phone.
  const laptop = await AppDriver.signIn(await browser.newPage({ baseURL: backendUrl }));
  for (const [form, [first, second]] of Object.entries(changes)) {
    await test.step(form, async () => {
      // Both forms are open before either is saved. The laptop's form thus still has the values
      // from before the phone's change, which it must not write back.
      await Promise.all([phone, laptop].map((device) => device.open(form)));
      // The devices save one after the other, and each form has to close before the next save
      // begins.
      for (const [device, change] of [
        [phone, first],
        [laptop, second],
      ] as const) {
        await change.apply(device.top);
        const saveButton = device.page.getByRole('button', { name: /^(Save|Update)$/ });
        await saveButton.click();
        await expect(saveButton).toBeHidden();
      }
      await phone.open(form);
      await first.expectApplied(phone.top);
      await second.expectApplied(phone.top);
      await phone.goBack();
    });
  }
});

/** Two edits of the same form, and the operation that saves them. */
const edits: Readonly<Record<string, readonly [operation: string, FormChange, FormChange]>> = {
  'profile/edit': [
    'profile_mobile.Mutation.updateprofile_query_pidetails',
    enterText('Bio', 'First text'),
    enterText('Bio', 'Second text'),
  ],
  'profile/skills': [
    'profile_mobile.Mutation.updateprofile_query_pidetails',
    addSkill('Kites'),
    addSkill('Juggling'),
  ],
  'profile/social': [
    'profile_mobile.Mutation.updateprofile_query_pidetails',
    enterText('www.twitter.com', 'www.twitter.com/first'),
    enterText('www.twitter.com', 'www.twitter.com/second'),
  ],
  ':groupId/edit': [
    'feed.mutation.update_query_query',
    enterText('Group Description', 'First text'),
    enterText('Group Description', 'Second text'),
  ],
  ':groupId/restrictions': [
    'feed.mutation.updateMemberSettings',
    switchOff('checkbox', 'Comment on a discussion thread', 1),
    switchOff('checkbox', 'Start a discussion thread', 1),
  ],
};

test('the last edit is kept, even if an earlier one is still in flight', async ({
  page,
  backend,
}) => {
  const phone = await AppDriver.signIn(page);
  const saveButton = page.getByRole('button', { name: /^(Save|Update)$/ });
  for (const [form, [operation, first, second]] of Object.entries(edits)) {
    await test.step(form, async () => {
      // Holds back the first save only; the second one is not delayed by this fault.
      await backend.injectFaults({ [operation]: { delay: 60_000, times: 1 } });
      await phone.open(form);
      await first.apply(phone.top);
      await saveButton.click();
      // Leaves the form with the first save unanswered, as a user would who does not wait.
      await page.goBack();
      await expect(saveButton).toBeHidden();
      await phone.open(form);
      // The reopened form has to show the first change already, although its save is still held
      // back. Otherwise the second edit would start from old values.
      await first.expectApplied(phone.top);
      await second.apply(phone.top);
      await saveButton.click();
      // The first save may finish only after the second was requested. Released sooner, the two
      // would not overlap.
      await backend.finishDelays();
      await expect(saveButton).toBeHidden();
      await phone.waitForIdle([]);
      await phone.open(form);
      // For the bio, "Second text" must be there and not "First text", whichever save the backend
      // completed first.
      await second.expectApplied(phone.top);
      await phone.goBack();
    });
  }
});
