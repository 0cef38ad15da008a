import { type ReactNode, useEffect } from 'react';
import { CommonBloc } from '#/core/state/commonBloc';
import type { Freshness } from '#/core/state/freshness';
import { useBloc } from '#/core/state/useBloc';
import { CommonBlocContext, useOwnedBloc } from '#/core/state/useOwnedBloc';
import { moveClock } from '#/views/format/clock';
import { PageLoader } from '#/views/loading/PageLoader';
import { appNavigator } from '../appNavigator';
import { failureQueue } from '../failureDisplay';
import type { OpenPage } from '../pageStack';
import type { OpenPopup } from '../popups';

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
  useEffect(() => failureQueue().watch(commonBloc), [commonBloc]);
  useEffect(moveClock, []);
  useEffect(() => place && keepFresh(commonBloc.freshness, place), [commonBloc, place]);
  return (
    <CommonBlocContext value={commonBloc}>
      {children}
      <BusyPageLoader commonBloc={commonBloc} />
    </CommonBlocContext>
  );
}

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
