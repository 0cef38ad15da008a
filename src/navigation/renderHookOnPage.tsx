import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished } from 'vitest';
import { CommonBlocContext } from '#/core/state/useOwnedBloc';
import { createTestPage } from './testPage';

/**
 * Renders a hook on the page of a signed-in user, for tests. `now` is its latest return value. The test file
 * must begin with `// @vitest-environment happy-dom`.
 */
export async function renderHookOnPage<T>(useHook: () => T): Promise<{ readonly now: T }> {
  Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', true);
  const result = {} as { now: T };
  const onRender = (current: T) => {
    result.now = current;
  };
  const view = <HookHost useHook={useHook} onRender={onRender} />;
  const root = createRoot(document.createElement('div'));
  onTestFinished(() => act(async () => root.unmount()));
  await act(async () =>
    root.render(<CommonBlocContext value={createTestPage()}>{view}</CommonBlocContext>),
  );
  return result;
}

function HookHost<T>({
  useHook,
  onRender,
}: {
  readonly useHook: () => T;
  readonly onRender: (now: T) => void;
}) {
  onRender(useHook());
  return null;
}
