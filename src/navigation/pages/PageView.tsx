/*
 * Draws one page of the stack inside its frame, and marks it as rendered before the browser
 * paints.
 */
import { useLayoutEffect, useState } from 'react';
import { appNavigator } from '../appNavigator';
import type { OpenPage } from '../pageStack';
import { PageFrame } from './PageFrame';
import { RouteView } from './RouteView';

export function PageView({ page }: { readonly page: OpenPage }) {
  // Stays bound to the first `page`, so another page needs its own `PageView`.
  const [close] = useState(() => (result?: unknown) => appNavigator().close(page, result));
  useLayoutEffect(() => page.isRendered.set(true), [page]);
  return (
    <PageFrame entry={page}>
      <RouteView route={page.route} close={close} />
    </PageFrame>
  );
}
