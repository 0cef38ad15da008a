import { type FunctionComponent, useEffect, useState } from 'react';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { connectivityChecker } from '#/core/network/connectivityChecker';
import { useDelayed } from '#/core/state/useDelayed';
import { WithoutFailure } from '#/views/frame/WithoutFailure';
import { PageLoader } from '#/views/loading/PageLoader';
import { PageFailed } from './PageFailed';
import { fetchView, type Lazy } from './pageTable';

/**
 * How long to wait for the code before the page says that it has failed, in milliseconds: a connection that
 * hangs never reports an error.
 */
const PATIENCE = 20_000;

const offline = () => new RemoteException(RemoteExceptionKind.noInternet);

interface LazyViewProps<P> {
  readonly view: Lazy<FunctionComponent<P>>;
  readonly props: P;
}

/**
 * Fetches the code of a view when it is first shown. React's own `lazy` would hold every such page
 * back for up to 300 ms, and would take the whole app down with a file that doesn't arrive.
 */
export function LazyView<P extends object>({ view, props }: LazyViewProps<P>) {
  const [View, setView] = useState(() => view.loaded);
  useEffect(() => {
    const show = (loaded: FunctionComponent<P>) => setView(() => loaded);
    fetchView(view).then(show, async () => {
      const failure = (await connectivityChecker().isConnected()) ? undefined : offline();
      show(() => <PageFailed failure={failure} />);
    });
  }, [view]);

  const [isLate, setLate] = useState(false);
  useDelayed(() => setLate(true), PATIENCE, !View);

  if (!View) return isLate ? <PageFailed failure={offline()} /> : <PageLoader />;
  return (
    <WithoutFailure instead={<PageFailed />}>
      <View {...props} />
    </WithoutFailure>
  );
}
