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
  /** What has opened for it. The frame of the app itself is always there. */
  readonly entry?: OpenPage | PopupEntry;
  readonly children: ReactNode;
}

/**
 * What every page and sheet stands in: the holders made inside show their loader and their failures here,
 * and nowhere else. It also tells them when the user has come back.
 */
export function PageFrame({ entry, children }: PageFrameProps) {
  const commonBloc = useOwnedBloc(() => new CommonBloc());
  useEffect(() => failureQueue().watch(commonBloc, !entry), [commonBloc, entry]);
  useEffect(updateClock, []);
  useEffect(() => entry && trackPageCover(commonBloc.refetcher, entry), [commonBloc, entry]);
  const outside = use(PageContext);
  const [around] = useState(() => (entry ? createPageContext(entry, commonBloc) : outside));
  return (
    <PageContext value={around}>
      <CommonBlocContext value={commonBloc}>
        {children}
        <BlocPageLoader commonBloc={commonBloc} />
      </CommonBlocContext>
    </PageContext>
  );
}

/** What the bars and forms in a page or a sheet can do with it. */
const createPageContext = (entry: OpenPage | PopupEntry, commonBloc: CommonBloc) => ({
  goBack: () => void appNavigator().back(),
  setTitle(title: string) {
    commonBloc.title = title;
    // Only popups that show a page have a title in the browser's history, not questions and menus.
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
