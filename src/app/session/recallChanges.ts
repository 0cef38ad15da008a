import { forgetFiles, leaveWork, sentChanges } from '#/core/changes/home';
import { lateOutcomes } from '#/core/changes/lateOutcomes';
import { leftChanges } from '#/core/changes/leftChanges';
import { idleMoment } from '#/core/idleMoment';
import { runGuarded } from '#/core/state/runGuarded';
import { onReturn } from '#/core/state/useReconnect';
import { appNavigator } from '#/navigation/appNavigator';
import { oneAtATime } from '#/platform/oneAtATime';
import type { AppHolder } from '../appState';

/** All that people can change at the backend. It is fetched here only when something was left. */
const declarations = import.meta.glob<Readonly<Record<string, unknown>>>(
  '/src/{features,shared}/**/changes.ts',
);

let recall = () => {};

/** Looks after changes whose page closes, or is loaded again, before their outcome is known. */
export function followChanges(): void {
  addEventListener('pagehide', leaveWork);
  onReturn(() => recall());
  lateOutcomes().subscribe(showLateOutcome);
}

function showLateOutcome(): void {
  const outcome = lateOutcomes().value;
  if (!outcome) return;
  const { id, message } = outcome;
  // Otherwise it would be recalled a second time while its toast is queued.
  sentChanges().hold(id);
  appNavigator().showToast(message, { canWait: true, onVisible: () => sentChanges().tell(id) });
}

/**
 * Tells the user what has become of changes whose outcome they had not learnt when they left the app, and
 * each time they come back of those from tabs that were closed meanwhile.
 */
export async function recallChanges(bloc: AppHolder): Promise<void> {
  await idleMoment();
  forgetFiles();
  // Nothing is asked twice, and the next user waits for no answer of this one.
  const inTurn = oneAtATime();
  recall = () => void inTurn(() => recallLeft(bloc));
  recall();
}

async function recallLeft({ commonBloc }: AppHolder): Promise<void> {
  if (leftChanges([]).length === 0) return;
  const files = await Promise.all(Object.values(declarations).map((load) => load()));
  const left = leftChanges(files.flatMap(Object.values));
  const tell = (findOut: () => Promise<void>) =>
    runGuarded({ name: 'changes', commonBloc }, findOut, { isAwaited: true });
  await Promise.all(left.map(tell));
}
