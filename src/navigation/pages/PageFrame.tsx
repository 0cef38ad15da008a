import { type ReactNode, use, useEffect, useState } from 'react';
import { CommonBloc } from '#/core/state/commonBloc';
import type { PageRefetcher } from '#/core/state/pageRefetcher';
import { useBloc } from '#/core/state/useBloc';
import { CommonBlocContext, useOwnedBloc } from '#/core/state/useOwnedBloc';
import { updateClock } from '#/views/format/clock';
import { PageContext } from '#/views/frame/PageContext';
import { PageLoader } from '#/views/loading/PageLoader';
import { appNavigator } from '../appNavigator';
import { failureQueue } from '../failureDisplay';
import type { OpenPage } from '../pageStack';
import { PopupEntry } from '../popups';

interface PageFrameProps {
  /** The page or popup inside the frame. `undefined` for the frame around the whole app. */
  readonly entry?: OpenPage | PopupEntry;
  readonly children: ReactNode;
}

/**
 * Wraps every page and sheet. It shows the loaders and errors of the blocs inside, and refetches their data
 * when the user returns.
 */
export function PageFrame({ entry, children }: PageFrameProps) {
  const commonBloc = useOwnedBloc(() => new CommonBloc());
  useEffect(() => failureQueue().watch(commonBloc, !entry), [commonBloc, entry]);
  useEffect(updateClock, []);
  useEffect(() => entry && trackPageCover(commonBloc.refetcher, entry), [commonBloc, entry]);
  // Report failures during the closing transition like those of a closed page.
  useEffect(() => void entry?.closed.then(() => commonBloc.close()), [commonBloc, entry]);
  const parentContext = use(PageContext);
  const [pageContext] = useState(() =>
    entry ? createPageContext(entry, commonBloc) : parentContext,
  );
  return (
    <PageContext value={pageContext}>
      <CommonBlocContext value={commonBloc}>
        {children}
        <BlocPageLoader commonBloc={commonBloc} />
      </CommonBlocContext>
    </PageContext>
  );
}

/** Returns the functions that headers and forms need from their page or sheet. */
const createPageContext = (entry: OpenPage | PopupEntry, commonBloc: CommonBloc) => ({
  goBack: () => void appNavigator().back(),
  setTitle(title: string) {
    commonBloc.title = title;
    // Only popups that show a page change the title of the browser tab. Confirmations and menus don't.
    if (entry.route) appNavigator().setTitle(entry, title);
  },
  setLeaveGuard: entry.setLeaveGuard.bind(entry),
  isTopEntry: () => appNavigator().topEntry === entry,
  isSheet: entry instanceof PopupEntry,
});

function trackPageCover(refetcher: PageRefetcher, entry: OpenPage | PopupEntry): () => void {
  const navigator = appNavigator();
  refetcher.waitForTransitions = () => navigator.waitForTransitions();
  const update = () => refetcher.setCover(navigator.coverKind(entry));
  const cleanups = [refetcher.open(), navigator.onChange(update)];
  return () => {
    for (const stop of cleanups) stop();
  };
}

function BlocPageLoader({ commonBloc }: { readonly commonBloc: CommonBloc }) {
  return useBloc(commonBloc, (state) => state.isLoading) && <PageLoader />;
}
