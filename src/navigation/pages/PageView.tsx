import { useLayoutEffect, useState } from 'react';
import { type AskToLeave, PageContext } from '#/views/frame/PageContext';
import { appNavigator } from '../appNavigator';
import type { OpenPage } from '../pageStack';
import { PageFrame } from './PageFrame';
import { RouteView } from './RouteView';

/** The page of a route, in the frame that every page has. */
export function PageView({ page }: { readonly page: OpenPage }) {
  const [around] = useState(() => ({
    goBack: () => void appNavigator().back(),
    setTitle: (title: string) => appNavigator().setTitle(page, title),
    beforeLeaving: (ask: AskToLeave) =>
      appNavigator().beforeBack(page, async () => {
        if (await ask(true)) appNavigator().close(page);
      }),
    isOnTop: () => appNavigator().trail.at(-1) === page,
  }));
  const [close] = useState(() => (answer?: unknown) => appNavigator().close(page, answer));
  useLayoutEffect(() => page.isDrawn.set(true), [page]);
  return (
    <PageContext value={around}>
      <PageFrame place={page}>
        <RouteView route={page.route} close={close} />
      </PageFrame>
    </PageContext>
  );
}
