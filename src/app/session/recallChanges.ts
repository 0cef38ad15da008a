import { forgetFiles, leaveWork } from '#/core/changes/home';
import { lateOutcomes } from '#/core/changes/lateOutcomes';
import { leftChanges } from '#/core/changes/leftChanges';
import { idleMoment } from '#/core/idleMoment';
import { runGuarded } from '#/core/state/runGuarded';
import { appNavigator } from '#/navigation/appNavigator';
import type { AppHolder } from '../appState';

/** All that people can change at the backend. It is fetched here only when something was left. */
const declarations = import.meta.glob<Readonly<Record<string, unknown>>>(
  '/src/{features,shared}/**/changes.ts',
);

/** Looks after changes whose page closes, or is loaded again, before their outcome is known. */
export function followChanges(): void {
  addEventListener('pagehide', leaveWork);
  lateOutcomes().listen((outcome) => {
    if ('message' in outcome) appNavigator().showToast(String(outcome.message));
  });
}

/** Tells the user what has become of changes whose outcome they had not learnt when they left the app. */
export async function recallChanges({ commonBloc }: AppHolder): Promise<void> {
  await idleMoment();
  forgetFiles();
  if (leftChanges([]).length === 0) return;
  const files = await Promise.all(Object.values(declarations).map((load) => load()));
  for (const findOut of leftChanges(files.flatMap(Object.values))) {
    void runGuarded({ name: 'changes', commonBloc }, findOut, { isAwaited: true });
  }
}
