import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished } from 'vitest';
import { CommonBlocContext } from '#/core/state/useOwnedBloc';
import { createTestPage } from './testPage';

/**
 * Renders a hook on the page of a signed-in user, for tests. `current` is its latest return value. The test file
 * must begin with `// @vitest-environment happy-dom`.
 */
export async function renderHookOnPage<T>(useHook: () => T): Promise<{ readonly current: T }> {
  Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', true);
  const result = {} as { current: T };
  const onRender = (value: T) => {
    result.current = value;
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
  readonly onRender: (value: T) => void;
}) {
  onRender(useHook());
  return null;
}
