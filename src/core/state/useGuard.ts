import { use, useCallback } from 'react';
import { type GuardOptions, runGuarded } from './runGuarded';
import { CommonBlocContext } from './useOwnedBloc';

export type Guard = (task: () => unknown, options?: GuardOptions) => Promise<void>;

/** Returns `runGuarded` for the current page, which shows the errors and the loading indicator. */
export function useGuard(): Guard {
  const commonBloc = use(CommonBlocContext);
  return useCallback(
    (task, options = {}) => runGuarded({ name: 'Page', commonBloc }, task, options),
    [commonBloc],
  );
}
