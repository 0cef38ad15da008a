import { backgroundOutcome } from '#/core/outbox/backgroundOutcome';
import { orphanedSubmissions } from '#/core/outbox/orphanedSubmissions';
import { deleteUnusedFiles, releaseUnsentData, submissionStore } from '#/core/outbox/unsentData';
import { runGuarded } from '#/core/state/runGuarded';
import { onResume } from '#/core/state/useResume';
import { whenIdle } from '#/core/whenIdle';
import { appNavigator } from '#/navigation/appNavigator';
import { createQueue } from '#/platform/createQueue';
import type { AppHolder } from '../appState';

/** All that people can change at the backend. It is fetched here only when something was left. */
const submissionModules = import.meta.glob<Readonly<Record<string, unknown>>>(
  '/src/{features,shared}/**/submissions.ts',
);

let resume = () => {};

/** Looks after changes whose page closes, or is loaded again, before their outcome is known. */
export function watchSubmissions(): void {
  addEventListener('pagehide', releaseUnsentData);
  onResume(() => resume());
  backgroundOutcome().subscribe(showLateOutcome);
}

function showLateOutcome(): void {
  const outcome = backgroundOutcome().value;
  if (!outcome) return;
  const { id, message } = outcome;
  // Otherwise it would be recalled a second time while its toast is queued.
  submissionStore().claim(id);
  appNavigator().showToast(message, {
    canWait: true,
    onVisible: () => submissionStore().markAsRead(id),
  });
}

/**
 * Tells the user what has become of changes whose outcome they had not learnt when they left the app, and
 * each time they come back of those from tabs that were closed meanwhile.
 */
export async function resumeSubmissions(bloc: AppHolder): Promise<void> {
  await whenIdle();
  deleteUnusedFiles();
  // Nothing is asked twice, and the next user waits for no answer of this one.
  const inTurn = createQueue();
  resume = () => void inTurn(() => resumeOrphaned(bloc));
  resume();
}

async function resumeOrphaned({ commonBloc }: AppHolder): Promise<void> {
  if (orphanedSubmissions([]).length === 0) return;
  const files = await Promise.all(Object.values(submissionModules).map((load) => load()));
  const orphaned = orphanedSubmissions(files.flatMap(Object.values));
  const showOutcome = (findOut: () => Promise<void>) =>
    runGuarded({ name: 'changes', commonBloc }, findOut, { isUserWaiting: true });
  await Promise.all(orphaned.map(showOutcome));
}
