import { use, useCallback } from 'react';
import { type GuardOptions, runGuarded } from './runGuarded';
import { CommonBlocContext } from './useOwnedBloc';

export type Guard = (task: () => unknown, options?: GuardOptions) => Promise<void>;

/** Runs work for the page around a view: with its way to tell a failure, and its loader where asked for. */
export function useGuard(): Guard {
  const commonBloc = use(CommonBlocContext);
  return useCallback(
    (task, options = {}) => runGuarded({ name: 'Page', commonBloc }, task, options),
    [commonBloc],
  );
}
