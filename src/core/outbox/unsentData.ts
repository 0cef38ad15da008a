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

const storageContext = singleton(
  (): StorageContext => ({
    store: preferences().plainStore,
    // A getter, since the first call of `getTabId` creates and stores an id.
    get tab() {
      return getTabId();
    },
    owner: currentUserHash,
    signOutCount: () => signOutCount,
  }),
);
let signOutCount = 0;

/** Returns a hash that distinguishes users, so that their ids aren't stored with the data. */
function currentUserHash(): string {
  const id = preferences().get('user_id');
  return id && hashText(id).toString(36);
}

export const submissionStore = singleton(() => {
  // Delete the edits that an older version of the app stored here. Their texts still exist as
  // drafts.
  new PersistentCollection(`${UNSENT_DATA_PREFIX}edit.`, storageContext(), 0).removeAll();
  return new SubmissionStore(storageContext(), (id) => drafts().find(id) !== undefined);
});
export const outbox = singleton(() => new Outbox(submissionStore(), createTabLock(), sleep));
export const drafts = singleton(() => new Drafts(storageContext()));

/**
 * Releases all drafts and submissions when the page closes, so that the next page can restore them.
 */
export function releaseUnsentData(): void {
  for (const collection of [drafts(), submissionStore()]) collection.releaseOnClose();
}

export function deleteUnsentData(): void {
  signOutCount += 1;
  for (const collection of [drafts(), submissionStore()]) collection.removeAll();
  deleteUnusedFiles();
}

export const deleteUnusedFiles = () =>
  void draftFiles().deleteExcept((path) => drafts().keyContaining(path) !== undefined);
