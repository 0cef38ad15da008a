import { type ComponentType, type FunctionComponent, useEffect, useState } from 'react';
import { PageLoader } from '#/views/loading/PageLoader';
import { PageFailed } from './failures/PageFailed';
import { WithoutFailure } from './failures/WithoutFailure';

interface Code<P> {
  readonly load: () => Promise<ComponentType<P>>;
  /** What was loaded before. */
  View?: ComponentType<P>;
}

/**
 * A page whose code is fetched when it is first opened. React's own `lazy` would hold every such page
 * back for up to 300 ms, and would take the whole app down with a file that doesn't arrive.
 */
export function lazily<P extends object>(load: Code<P>['load']): FunctionComponent<P> {
  const code: Code<P> = { load };
  return (props) => <LazyPage code={code} props={props} />;
}

function LazyPage<P extends object>({
  code,
  props,
}: {
  readonly code: Code<P>;
  readonly props: P;
}) {
  const [View, setView] = useState(() => code.View);
  useEffect(() => {
    const show = (view: ComponentType<P>) => setView(() => view);
    // Another view of the page may have loaded it since this one was drawn.
    if (code.View) return show(code.View);
    code.load().then(
      (view) => {
        code.View = view;
        show(view);
      },
      () => show(PageFailed),
    );
  }, [code]);

  if (!View) return <PageLoader />;
  return (
    <WithoutFailure instead={<PageFailed />}>
      <View {...props} />
    </WithoutFailure>
  );
}
