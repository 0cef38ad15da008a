import { backgroundOutcome } from '#/core/outbox/backgroundOutcome';
import { orphanedSubmissions } from '#/core/outbox/orphanedSubmissions';
import { deleteUnusedFiles, releaseUnsentData, submissionStore } from '#/core/outbox/unsentData';
import { runGuarded } from '#/core/state/runGuarded';
import { onResume } from '#/core/state/useResume';
import { whenIdle } from '#/core/whenIdle';
import { appNavigator } from '#/navigation/appNavigator';
import { createQueue } from '#/platform/createQueue';
import type { AppStateBloc } from '../appState';

/** All kinds of submissions. The modules are loaded only if there are orphaned submissions. */
const submissionModules = import.meta.glob<Readonly<Record<string, unknown>>>(
  '/src/{features,shared}/**/submissions.ts',
);

let resume = () => {};

/** Keeps track of submissions whose page closes or reloads before their outcome is known. */
export function watchSubmissions(): void {
  addEventListener('pagehide', releaseUnsentData);
  onResume(() => resume());
  backgroundOutcome().subscribe(showBackgroundOutcome);
}

function showBackgroundOutcome(): void {
  const outcome = backgroundOutcome().value;
  if (!outcome) return;
  const { id, message } = outcome;
  // Claim the submission, so that it isn't resumed while its toast is queued.
  submissionStore().claim(id);
  appNavigator().showToast(message, {
    canWait: true,
    onVisible: () => submissionStore().markAsRead(id),
  });
}

/**
 * Shows the outcomes of submissions that were pending when the app was closed. Each time the app resumes, it
 * does the same for tabs that have been closed since.
 */
export async function resumeSubmissions(bloc: AppStateBloc): Promise<void> {
  await whenIdle();
  deleteUnusedFiles();
  // Run one at a time, so that no outcome is verified twice. Each user gets a new queue.
  const enqueue = createQueue();
  resume = () => void enqueue(() => resumeOrphaned(bloc));
  resume();
}

async function resumeOrphaned({ commonBloc }: AppStateBloc): Promise<void> {
  if (orphanedSubmissions([]).length === 0) return;
  const files = await Promise.all(Object.values(submissionModules).map((load) => load()));
  const submissions = orphanedSubmissions(files.flatMap(Object.values));
  const showOutcome = (resumeSubmission: () => Promise<void>) =>
    runGuarded({ name: 'changes', commonBloc }, resumeSubmission, { isUserWaiting: true });
  await Promise.all(submissions.map(showOutcome));
}
