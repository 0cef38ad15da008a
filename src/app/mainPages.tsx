/*
 * Connects the main page, the home tab and the side menu to the app's bloc and to the updates that
 * concern them. `Home` reads the balances from the bloc's state and passes them down, while
 * reloads travel back as events. `prefetchMainPage` asks for the same page's data early, before
 * any of these components is drawn.
 */
import { useEffect, useRef } from 'react';
import { prefetch } from '#/core/operations/prefetch';
import { useBloc } from '#/core/state/useBloc';
import { useRefetch } from '#/core/state/useRefetch';
import { useSubscription } from '#/core/state/useSubscription';
import { useTimeout } from '#/core/state/useTimeout';
import { UpdateChannel } from '#/core/updates/updateChannel';
import { GroupFeedView } from '#/features/feed/list/GroupFeedView';
import { feedPages } from '#/features/feed/routes';
import { type HomeHandle, HomePage } from '#/features/home/HomePage';
import { MainPage } from '#/features/main/MainPage';
import { SideMenuPage } from '#/features/main/SideMenuPage';
import { hasPermission } from '#/models/access/permissions';
import type { BottomTab } from '#/models/enumerations';
import { getRelevantFeeds } from '#/models/feed/operations';
import { fetchAppStartUpData, fetchMobileAclAccess } from '#/models/home/operations';
import { pointUpdates } from '#/models/points/pointUpdates';
import { loadView } from '#/navigation/pages/pageTable';
import { appBloc } from './appBloc';
import { FeedPageAppStartUpEvent, ForceLogoutButtonPressed } from './appState';
import { registerDevice } from './push/registerDevice';

/** Prefetches the queries of the main page while start-up is still loading the user. */
export function prefetchMainPage(): void {
  // The permission is read at the time of the call, from what is known while the user is still
  // loading.
  const input = { isRecommended: hasPermission('recommendedPosts') };
  prefetch(getRelevantFeeds, { page: 0, offset: 0, input });
  prefetch(fetchMobileAclAccess, undefined);
  prefetch(fetchAppStartUpData, undefined);
}

/** Published when the user presses the home tab while it is active. */
const homeTabUpdates = new UpdateChannel();

const loadBalances = () => appBloc().add(new FeedPageAppStartUpEvent());
/**
 * Keeps the current balances on the screen while the new ones load, unlike `loadBalances`.
 */
const refetchBalances = () => appBloc().add(new FeedPageAppStartUpEvent({ isQuiet: true }));

export function Main({ initialBottomTab }: { readonly initialBottomTab?: BottomTab }) {
  // Prepare the page for a single post. Its code is already downloaded, but slow to import on a busy phone.
  useEffect(() => void loadView(feedPages.feedDetail.page), []);
  // Register for push notifications later, so that the posts load first.
  useTimeout(() => void registerDevice(appBloc()), 1000);
  return (
    <MainPage initialBottomTab={initialBottomTab} onHomePressed={() => homeTabUpdates.reload()} />
  );
}

/**
 * Balances are refetched quietly when points change, but with `loadBalances` when the page itself
 * asks for them.
 */
export function Home() {
  useSubscription(pointUpdates, { reload: refetchBalances });
  useRefetch(refetchBalances);
  const home = useRef<HomeHandle>(null);
  // A press on the tab does nothing while the home page isn't mounted, since the ref is then null.
  useSubscription(homeTabUpdates, { reload: () => home.current?.leaveGroup() });
  const appState = useBloc(appBloc(), (state) => state);
  const { appStartUpEntity: balances, areFiguresLoading: isLoading, loadFailure } = appState;
  // The state holds an entity even before the first load, so a blank balance is passed on as no
  // value. A balance of `0` still counts as one.
  const value = balances.availableBalance === '' ? undefined : balances;
  return (
    <HomePage
      ref={home}
      balances={{ value, isLoading, loadFailure, reload: loadBalances }}
      onStale={loadBalances}
      GroupFeed={GroupFeedView}
    />
  );
}

export function SideMenu({ close }: { readonly close: () => void }) {
  // Sent without `mustLeave`, so the sign-out isn't forced if the backend fails.
  const signOut = () => void appBloc().add(new ForceLogoutButtonPressed());
  return <SideMenuPage signOut={signOut} close={close} />;
}
