import { use, useCallback } from 'react';
import { type GuardOptions, runGuarded } from './runGuarded';
import { CommonBlocContext } from './useOwnedBloc';

/** Runs work for the page around a view: with its loader, and its way to tell a failure. */
export function useGuard(): (work: () => unknown, options?: GuardOptions) => Promise<void> {
  const commonBloc = use(CommonBlocContext);
  return useCallback(
    (work, options = {}) => runGuarded({ name: 'Page', commonBloc }, work, options),
    [commonBloc],
  );
}
