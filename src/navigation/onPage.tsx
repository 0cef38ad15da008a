import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished } from 'vitest';
import { CommonBlocContext } from '#/core/state/useOwnedBloc';
import { memoryPage } from './memoryPage';

/**
 * For tests: what a hook gives on a page of a signed-in user, now and after all that happens later.
 * It wants a document: `// @vitest-environment happy-dom`.
 */
export async function onPage<T>(useIt: () => T): Promise<{ readonly now: T }> {
  Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', true);
  const shown = {} as { now: T };
  const keep = (now: T) => {
    shown.now = now;
  };
  const view = <Drawn useIt={useIt} keep={keep} />;
  const root = createRoot(document.createElement('div'));
  onTestFinished(() => act(async () => root.unmount()));
  await act(async () =>
    root.render(<CommonBlocContext value={memoryPage()}>{view}</CommonBlocContext>),
  );
  return shown;
}

function Drawn<T>({ useIt, keep }: { readonly useIt: () => T; readonly keep: (now: T) => void }) {
  keep(useIt());
  return null;
}
