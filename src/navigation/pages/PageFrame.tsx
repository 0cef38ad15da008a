import { type ReactNode, use, useEffect, useState } from 'react';
import { CommonBloc } from '#/core/state/commonBloc';
import type { Freshness } from '#/core/state/freshness';
import { useBloc } from '#/core/state/useBloc';
import { CommonBlocContext, useOwnedBloc } from '#/core/state/useOwnedBloc';
import { moveClock } from '#/views/format/clock';
import { PageContext } from '#/views/frame/PageContext';
import { PageLoader } from '#/views/loading/PageLoader';
import { appNavigator } from '../appNavigator';
import { failureQueue } from '../failureDisplay';
import type { OpenPage } from '../pageStack';
import { OpenPopup } from '../popups';

interface PageFrameProps {
  /** What has opened for it. The frame of the app itself is always there. */
  readonly place?: OpenPage | OpenPopup;
  readonly children: ReactNode;
}

/**
 * What every page and sheet stands in: the holders made inside show their loader and their failures here,
 * and nowhere else. It also tells them when the user has come back.
 */
export function PageFrame({ place, children }: PageFrameProps) {
  const commonBloc = useOwnedBloc(() => new CommonBloc());
  useEffect(() => failureQueue().watch(commonBloc, !place), [commonBloc, place]);
  useEffect(moveClock, []);
  useEffect(() => place && keepFresh(commonBloc.freshness, place), [commonBloc, place]);
  const outside = use(PageContext);
  const [around] = useState(() => (place ? aroundOf(place, commonBloc) : outside));
  return (
    <PageContext value={around}>
      <CommonBlocContext value={commonBloc}>
        {children}
        <BusyPageLoader commonBloc={commonBloc} />
      </CommonBlocContext>
    </PageContext>
  );
}

/** What the bars and forms in a page or a sheet can do with it. */
const aroundOf = (place: OpenPage | OpenPopup, commonBloc: CommonBloc) => ({
  goBack: () => void appNavigator().back(),
  setTitle(title: string) {
    commonBloc.title = title;
    // Only popups that show a page have a title in the browser's history, not questions and menus.
    if (place.route) appNavigator().setTitle(place, title);
  },
  beforeLeaving: place.beforeLeaving.bind(place),
  isOnTop: () => appNavigator().top === place,
  isSheet: place instanceof OpenPopup,
});

function keepFresh(freshness: Freshness, place: OpenPage | OpenPopup): () => void {
  const navigator = appNavigator();
  freshness.settled = () => navigator.settled();
  const follow = () => freshness.coverWith(navigator.coverOf(place));
  const stops = [freshness.open(), navigator.onChange(follow)];
  return () => {
    for (const stop of stops) stop();
  };
}

function BusyPageLoader({ commonBloc }: { readonly commonBloc: CommonBloc }) {
  return useBloc(commonBloc, (state) => state.isLoading) && <PageLoader />;
}
