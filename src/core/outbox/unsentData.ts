import { draftFiles } from '#/core/device';
import { singleton } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';
import { hashText } from '#/core/records/equality';
import { sleep } from '#/core/sleep';
import { createTabLock } from '#/platform/lock';
import { getTabId } from '#/platform/tab';
import { Drafts } from './drafts';
import type { StorageContext } from './persistentCollection';
import type { Outbox } from './press';
import { SubmissionStore } from './submissionStore';

const storageContext = singleton(
  (): StorageContext => ({
    store: preferences().plainStore,
    tab: getTabId(),
    owner: currentUserHash,
  }),
);

/** Returns a hash that distinguishes users, so that their ids aren't stored with the data. */
function currentUserHash(): string {
  const id = preferences().get('user_id');
  return id && hashText(id).toString(36);
}

export const drafts = singleton(() => new Drafts(storageContext()));
export const submissionStore = singleton(() => new SubmissionStore(storageContext(), drafts()));
export const outbox = singleton((): Outbox => {
  const runExclusive = createTabLock();
  return {
    store: submissionStore(),
    sleep,
    runExclusive: (key, step) => track(runExclusive(key, step)),
  };
});

const runningSteps = new Set<Promise<unknown>>();

function track<T>(step: Promise<T>): Promise<T> {
  runningSteps.add(step);
  const stop = () => runningSteps.delete(step);
  step.then(stop, stop);
  return step;
}

/** Resolves when no submission is in flight. */
export async function whenSubmissionsSettled(): Promise<void> {
  while (runningSteps.size > 0) await Promise.allSettled(runningSteps);
}

/**
 * Releases all drafts and submissions when the page closes, so that the next page can restore them.
 */
export function releaseUnsentData(): void {
  for (const collection of [drafts(), submissionStore()]) collection.releaseOnClose();
}

export function deleteUnsentData(): void {
  for (const collection of [drafts(), submissionStore()]) collection.removeAll();
  deleteUnusedFiles();
}

/** Deletes what another user has left after an expired session. */
export function deleteOtherUsersData(): void {
  for (const collection of [drafts(), submissionStore()])
    collection.removeAll((entry) => !collection.isOwn(entry));
}

export const deleteUnusedFiles = () =>
  void draftFiles().deleteExcept((path) => drafts().keyContaining(path) !== undefined);
