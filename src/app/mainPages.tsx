import { useEffect, useRef } from 'react';
import { askAhead } from '#/core/operations/askAhead';
import { Updates } from '#/core/state/updates';
import { useBloc } from '#/core/state/useBloc';
import { useDelayed } from '#/core/state/useDelayed';
import { useFollow } from '#/core/state/useFollow';
import { useRefetch } from '#/core/state/useRefetch';
import { GroupFeedView } from '#/features/feed/list/GroupFeedView';
import { feedPages } from '#/features/feed/routes';
import { type HomeHandle, HomePage } from '#/features/home/HomePage';
import { MainPage } from '#/features/main/MainPage';
import { SideMenuPage } from '#/features/main/SideMenuPage';
import { may } from '#/models/access/may';
import type { BottomTab } from '#/models/enumerations';
import { getRelevantFeeds } from '#/models/feed/operations';
import { fetchAppStartUpData, fetchMobileAclAccess } from '#/models/home/operations';
import { pointUpdates } from '#/models/points/pointUpdates';
import { fetchView } from '#/navigation/pages/pageTable';
import { appBloc } from './appBloc';
import { FeedPageAppStartUpEvent, ForceLogoutButtonPressed } from './appState';
import { useHomeShortcuts } from './home/homeShortcuts';
import { registerDevice } from './push/registerDevice';

/** What the main page asks first, asked while the app still finds out who its user is. */
export function askForMainPage(): void {
  const input = { isRecommended: may('recommendedPosts') };
  askAhead(getRelevantFeeds, { page: 0, offset: 0, input });
  askAhead(fetchMobileAclAccess, undefined);
  askAhead(fetchAppStartUpData, undefined);
}

/** The home tab was pressed while it showed. */
const homePresses = new Updates();

const loadFigures = () => appBloc().add(new FeedPageAppStartUpEvent());
const refetchFigures = () => appBloc().add(new FeedPageAppStartUpEvent({ isQuiet: true }));

export function Main({ initialBottomTab }: { readonly initialBottomTab?: BottomTab }) {
  // The code of a post's page has come with this one, but a busy phone is slow to hand it out.
  useEffect(() => void fetchView(feedPages.feedDetail.page), []);
  // The posts have the first moments.
  useDelayed(() => void registerDevice(appBloc()), 1000);
  return (
    <MainPage initialBottomTab={initialBottomTab} onHomePressed={() => homePresses.reload()} />
  );
}

export function Home() {
  useFollow(pointUpdates, { reload: refetchFigures });
  useRefetch(refetchFigures);
  const home = useRef<HomeHandle>(null);
  useFollow(homePresses, { reload: () => home.current?.leaveGroup() });
  const figures = useBloc(appBloc(), (state) => state);
  const { appStartUpEntity: known, areFiguresLoading: isLoading, loadFailure } = figures;
  const value = known.availableBalance === '' ? undefined : known;
  return (
    <HomePage
      ref={home}
      balances={{ value, isLoading, loadFailure, reload: loadFigures }}
      shortcuts={useHomeShortcuts()}
      onOutdated={loadFigures}
      GroupFeed={GroupFeedView}
    />
  );
}

export function SideMenu({ close }: { readonly close: () => void }) {
  const signOut = () => void appBloc().add(new ForceLogoutButtonPressed());
  return <SideMenuPage signOut={signOut} close={close} />;
}
