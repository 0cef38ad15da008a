import { backgroundOutcome } from '#/core/outbox/backgroundOutcome';
import { finishPress } from '#/core/outbox/draft';
import { hasOrphanedPresses, orphanedPresses } from '#/core/outbox/orphanedPresses';
import { deleteUnusedFiles, releaseUnsentData, submissionStore } from '#/core/outbox/unsentData';
import { runGuarded } from '#/core/state/runGuarded';
import { onResume } from '#/core/state/useResume';
import { whenIdle } from '#/core/whenIdle';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import { createQueue } from '#/platform/createQueue';
import { getTabId } from '#/platform/tab';
import type { AppStateBloc } from '../appState';

/** All kinds of submissions. The modules are loaded only if there are orphaned submissions. */
const submissionModules = import.meta.glob<Readonly<Record<string, unknown>>>(
  '/src/{features,shared}/**/submissions.ts',
);

let resume = () => {};

/** Keeps track of submissions whose page closes or reloads before their outcome is known. */
export function watchSubmissions(): void {
  // Take the stored id of the tab now, so that a duplicate of this page gets its own.
  getTabId();
  addEventListener('pagehide', releaseUnsentData);
  onResume(() => resume());
  backgroundOutcome().subscribe(showBackgroundOutcome);
}

function showBackgroundOutcome(): void {
  const outcome = backgroundOutcome().value;
  if (!outcome) return;
  const { id, name, message = text('not_sent_yet') } = outcome;
  // Claim the submission, so that it isn't resumed while its toast is queued.
  if (id) submissionStore().claim(id);
  appNavigator().showToast(`${name}: ${message}`, {
    canWait: true,
    onVisible: () => id && submissionStore().markAsRead(id),
  });
}

/**
 * Shows the outcomes of submissions that were pending when the app was closed. Each time the app resumes, it
 * does the same for tabs that have been closed since.
 */
export async function resumeSubmissions(bloc: AppStateBloc): Promise<void> {
  await whenIdle();
  deleteUnusedFiles();
  // Run one at a time, so that no outcome is verified twice.
  const enqueue = createQueue();
  resume = () => void enqueue(() => resumeOrphaned(bloc));
  resume();
}

async function resumeOrphaned({ commonBloc }: AppStateBloc): Promise<void> {
  if (!hasOrphanedPresses()) return;
  const files = await Promise.all(Object.values(submissionModules).map((load) => load()));
  const presses = orphanedPresses(files.flatMap(Object.values));
  const reportOutcomes = presses.map((press) => {
    const isFinished = runGuarded({ name: 'changes', commonBloc }, press.run, {
      isUserWaiting: true,
    });
    return finishPress(press, isFinished, press.draft);
  });
  await Promise.all(reportOutcomes);
}
