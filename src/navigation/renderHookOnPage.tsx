import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished } from 'vitest';
import { CommonBlocContext } from '#/core/state/useOwnedBloc';
import { createTestPage } from './testPage';

/**
 * For tests: what a hook gives on a page of a signed-in user, now and after all that happens later.
 * It wants a document: `// @vitest-environment happy-dom`.
 */
export async function renderHookOnPage<T>(useHook: () => T): Promise<{ readonly now: T }> {
  Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', true);
  const result = {} as { now: T };
  const keep = (current: T) => {
    result.now = current;
  };
  const view = <HookHost useHook={useHook} keep={keep} />;
  const root = createRoot(document.createElement('div'));
  onTestFinished(() => act(async () => root.unmount()));
  await act(async () =>
    root.render(<CommonBlocContext value={createTestPage()}>{view}</CommonBlocContext>),
  );
  return result;
}

function HookHost<T>({
  useHook,
  keep: onRender,
}: {
  readonly useHook: () => T;
  readonly keep: (now: T) => void;
}) {
  onRender(useHook());
  return null;
}
