import { draftFiles } from '#/core/device';
import { singleton } from '#/core/locator/services';
import { UNSENT_DATA_PREFIX } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { hashText } from '#/core/records/equality';
import { sleep } from '#/core/sleep';
import { createTabLock } from '#/platform/lock';
import { getTabId } from '#/platform/tab';
import { Drafts } from './drafts';
import { Outbox } from './outbox';
import { PersistentCollection, type StorageContext } from './persistentCollection';
import { SubmissionStore } from './submissionStore';

/** What people write and send has its home on this device, beside the settings. */
const storageContext = singleton(
  (): StorageContext => ({
    store: preferences().plain,
    // Only named once there is something to keep.
    get tab() {
      return getTabId();
    },
    owner: currentUserHash,
    signOutCount: () => signOutCount,
  }),
);
let signOutCount = 0;

/** Tells users apart without naming them: what is stored is no place for their ids. */
function currentUserHash(): string {
  const id = preferences().get('user_id');
  return id && hashText(id).toString(36);
}

export const submissionStore = singleton(() => {
  // An older version kept edits here. What was typed is still there, as a draft.
  new PersistentCollection(`${UNSENT_DATA_PREFIX}edit.`, storageContext(), 0).removeAll();
  return new SubmissionStore(storageContext(), (id) => drafts().find(id) !== undefined);
});
export const outbox = singleton(() => new Outbox(submissionStore(), createTabLock(), sleep));
export const drafts = singleton(() => new Drafts(storageContext()));

/** The page closes or is loaded again. What is open there waits for whoever comes next. */
export function releaseUnsentData(): void {
  for (const collection of [drafts(), submissionStore()]) collection.releaseAll();
}

/** The user signs out: nothing of what they have written or sent stays. */
export function deleteUnsentData(): void {
  signOutCount += 1;
  for (const collection of [drafts(), submissionStore()]) collection.removeAll();
  deleteUnusedFiles();
}

/** Of the files that were chosen for something, those stay whose draft does. */
export const deleteUnusedFiles = () =>
  void draftFiles().deleteExcept((path) => drafts().keyContaining(path) !== undefined);
