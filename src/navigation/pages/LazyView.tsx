import { type FunctionComponent, useEffect, useState } from 'react';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { connectivityChecker } from '#/core/network/connectivityChecker';
import { useTimeout } from '#/core/state/useTimeout';
import { ErrorBoundary } from '#/views/frame/ErrorBoundary';
import { PageLoader } from '#/views/loading/PageLoader';
import { PageLoadError } from './PageLoadError';
import { type LazyModule, loadView } from './pageTable';

/**
 * How long to wait for the code before the page says that it has failed, in milliseconds: a connection that
 * hangs never reports an error.
 */
const LOAD_TIMEOUT_MS = 20_000;

const offlineError = () => new RemoteException(RemoteExceptionKind.noInternet);

interface LazyViewProps<P> {
  readonly view: LazyModule<FunctionComponent<P>>;
  readonly props: P;
}

/**
 * Fetches the code of a view when it is first shown. React's own `lazy` would hold every such page
 * back for up to 300 ms, and would take the whole app down with a file that doesn't arrive.
 */
export function LazyView<P extends object>({ view, props }: LazyViewProps<P>) {
  const [View, setView] = useState(() => view.value);
  useEffect(() => {
    const show = (loaded: FunctionComponent<P>) => setView(() => loaded);
    loadView(view).then(show, async () => {
      const failure = (await connectivityChecker().isConnected()) ? undefined : offlineError();
      show(() => <PageLoadError failure={failure} />);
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
