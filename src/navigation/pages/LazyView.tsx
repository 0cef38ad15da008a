import { type FunctionComponent, useEffect, useState } from 'react';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { connectivityChecker } from '#/core/network/connectivityChecker';
import { useTimeout } from '#/core/state/useTimeout';
import { ErrorBoundary } from '#/views/frame/ErrorBoundary';
import { PageLoader } from '#/views/loading/PageLoader';
import { PageLoadError } from './PageLoadError';
import { type LazyModule, loadView } from './pageTable';

/** Milliseconds until the page shows an error. A stalled connection never reports one. */
const LOAD_TIMEOUT_MS = 20_000;

const offlineError = () => new RemoteException(RemoteExceptionKind.noInternet);

interface LazyViewProps<P> {
  readonly view: LazyModule<FunctionComponent<P>>;
  readonly props: P;
}

/**
 * Loads the code of a view when it is first rendered. `React.lazy` would delay the page by up to 300 ms, and
 * a missing file would crash the whole app.
 */
export function LazyView<P extends object>({ view, props }: LazyViewProps<P>) {
  const [View, setView] = useState(() => view.value);
  useEffect(() => {
    const showView = (component: FunctionComponent<P>) => setView(() => component);
    loadView(view).then(showView, async () => {
      const failure = (await connectivityChecker().isConnected()) ? undefined : offlineError();
      showView(() => <PageLoadError failure={failure} />);
    });
  }, [view]);

  const [isLate, setLate] = useState(false);
  useTimeout(() => setLate(true), LOAD_TIMEOUT_MS, !View);

  if (!View) return isLate ? <PageLoadError failure={offlineError()} /> : <PageLoader />;
  return (
    <ErrorBoundary fallback={<PageLoadError />}>
      <View {...props} />
    </ErrorBoundary>
  );
}
