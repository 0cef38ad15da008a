/*
 * Checks in a browser that later edits build on earlier ones when saving or refetching is slow.
 * The first test runs once for a post and once for a comment, taking the way to publish and the
 * save operation from a table. The second makes a group private, public and private again, with
 * the middle save held back. Both use the backend fixture to delay operations by 60 seconds and
 * then end the delays themselves, so the order of the steps decides what is still in flight.
 */
import type { Locator, Page } from '@playwright/test';
import { AppDriver } from './support/appDriver';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { publishPost } from './support/newPost';
import { openFirstPost } from './support/postPage';
import { openFeed } from './support/signIn';
import { expect, test } from './support/test';

interface TextItem {
  /**
   * Expects the feed to be open already, and leaves the page where the new text can be edited.
   */
  readonly publish: (page: Page, text: string) => Promise<unknown>;
  readonly label: string;
  /**
   * The button that saves the correction, which for a comment differs from the "Send" that
   * published it.
   */
  readonly saveButton: string;
  readonly saveOperation: string;
}

const items: Readonly<Record<string, TextItem>> = {
  post: {
    publish: publishPost,
    label: 'Start a new conversation.',
    saveButton: 'Send',
    saveOperation: 'feed.mutation.feed_edit_query',
  },
  comment: {
    // The comment goes under the first post of the feed, and the page stays on that post for the
    // corrections that follow.
    async publish(page, text) {
      await openFirstPost(page);
      await page.getByLabel('Add your comment').fill(text);
      await getButton(page, 'Send').click();
    },
    label: 'Write a comment',
    saveButton: 'Update',
    saveOperation: 'feed.mutation.feed_comment_edit_query',
  },
};

for (const [name, item] of Object.entries(items)) {
  test(`the second correction of a ${name} starts from the first, even on a slow network`, async ({
    page,
    backend,
  }) => {
    const { publish, label, saveButton, saveOperation } = item;
    const field = page.getByLabel(label);
    const openEditor = async (text: string) => {
      // Of several articles with the text, the last in document order wins. An article nested in
      // another one comes after it, so the inner one is chosen.
      const article = page.getByRole('article').filter({ hasText: text }).last();
      await article.getByRole('button', { name: 'More Options' }).click();
      await getButton(page, 'Edit').click();
    };
    await openFeed(page);
    await publish(page, 'On Tuseday at ten oclock');
    await openEditor('On Tuseday');
    await field.fill('On Tuesday at ten oclock');
    await backend.injectFaults({ [saveOperation]: { delay: 60_000, times: 1 } });
    await getButton(page, saveButton).click();
    // The save must have reached the backend before the faults are replaced, or finishDelays could
    // run before there is a delay to end.
    await expect.poll(() => backend.countCalls(saveOperation)).toBe(1);
    // The backend saves the correction, but the app can't refetch it yet.
    await backend.injectFaults({ '*': { delay: 60_000 } });
    await backend.finishDelays();
    await expect(field).toBeHidden();
    // Both versions contain "at ten oclock", so this finds the article whether it shows the old or
    // the new text. The value of the field then tells which one the editor started from.
    await openEditor('at ten oclock');
    await expect(field).toHaveValue('On Tuesday at ten oclock');
  });
}

/** Selects the privacy of a group. Can hide the posts of a private one, which others can read at first. */
async function setPrivacy(form: Locator, name: string, hidesPosts = false): Promise<void> {
  const page = form.page();
  // Locators are looked up on use, so the sheet can be named before the click that opens it.
  const sheet = getOpenView(page, 'Privacy Settings');
  const checkbox = sheet.getByRole('checkbox');
  await getButton(form, /Privacy Settings/).click();
  await sheet.getByRole('radio', { name }).click();
  // A click toggles the checkbox, so this works only if it was checked when the sheet opened.
  if (hidesPosts) {
    await checkbox.click();
    await expect(checkbox).not.toBeChecked();
  }
  // This closes the sheet only. The caller still has to press "Update" on the form itself.
  await getButton(sheet, 'Update').click();
  await expect(sheet).toBeHidden();
}

test('a group that becomes private again while it is being saved stays hidden from others', async ({
  page,
  backend,
}) => {
  const phone = await AppDriver.signIn(page);
  const updateButton = getButton(page, 'Update');
  await phone.open(':groupId/edit');
  await setPrivacy(phone.top, 'Private Group', true);
  await updateButton.click();
  await expect(updateButton).toBeHidden();
  // The first change has to be complete, so that the next part starts from a private group with
  // hidden posts.
  await phone.waitForIdle([]);

  const operation = 'feed.mutation.update_query_query';
  await backend.injectFaults({ [operation]: { delay: 60_000, times: 1 } });
  await phone.open(':groupId/edit');
  await setPrivacy(phone.top, 'Public Group');
  await updateButton.click();
  // Leaves the form while the change to "Public Group" is still held back.
  await page.goBack();
  await expect(updateButton).toBeHidden();
  await phone.open(':groupId/edit');
  // The checkbox is left alone this time, so the last expectation shows that the earlier choice
  // outlived both later saves.
  await setPrivacy(phone.top, 'Private Group');
  await updateButton.click();
  await backend.finishDelays();
  await expect(updateButton).toBeHidden();
  await phone.waitForIdle([]);

  await phone.open(':groupId/edit');
  await getButton(page, /Privacy Settings/).click();
  await expect(page.getByRole('radio', { name: 'Private Group' })).toBeChecked();
  await expect(page.getByRole('checkbox')).not.toBeChecked();
});
