/*
 * Owns the bloc of the home tab and connects it to the app bar, the dashboard and the feed. On
 * mount it starts the loads, and later updates, refetches and pull-to-refresh send further events
 * to the same bloc. The balances belong to the caller, who is told through `onStale` when to renew
 * them.
 */
import { type ComponentType, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import type { Query } from '#/core/state/useQuery';
import { useRefetch } from '#/core/state/useRefetch';
import { useSubscription } from '#/core/state/useSubscription';
import { groupUpdates } from '#/models/groups/groupUpdates';
import type { AppStartUpEntity } from '#/models/home/records';
import { notificationUpdates } from '#/models/notifications/notificationUpdates';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { Dashboard } from './Dashboard';
import { FeedSheet } from './FeedSheet';
import { HomeAppBar } from './HomeAppBar';
import { type GroupFeedHandle, type GroupFeedProps, HomeFeed } from './HomeFeed';
import { HomeBloc } from './homeBloc';
import {
  GetSuperAdminDataApi,
  GroupOutdated,
  InitOrChangeGroup,
  NotificationPageInitiated,
} from './records';

export interface HomeHandle {
  /** Returns from the selected group to the company's feed. */
  leaveGroup(): void;
}

interface HomePageProps {
  readonly ref?: Ref<HomeHandle>;
  readonly balances: Query<AppStartUpEntity>;
  /** Called when the balances may be stale. */
  readonly onStale: () => void;
  readonly GroupFeed: ComponentType<GroupFeedProps>;
}

/** The home tab. The company's feed has a dashboard above it, the feed of a selected group doesn't. */
export function HomePage({ ref, GroupFeed, balances, onStale }: HomePageProps) {
  const bloc = useOwnedBloc(() => new HomeBloc());
  // Selecting this one flag keeps the page from re-rendering when only a count changes.
  const isDefaultGroup = useBloc(bloc, (state) => state.isDefaultGroup);
  const feed = useRef<GroupFeedHandle>(null);
  // An update names the group that changed, while the refetch below sends the event without an id.
  useSubscription(groupUpdates, { reload: (groupId) => bloc.add(new GroupOutdated({ groupId })) });
  useSubscription(notificationUpdates, { reload: () => bloc.add(new NotificationPageInitiated()) });
  useRefetch(() => bloc.add(new GroupOutdated()));
  useRefetch(() => bloc.add(new NotificationPageInitiated()));
  // `onStale` must be a stable function. A new one on each render would run this effect again,
  // which repeats the loads and returns the user to the company's feed.
  useEffect(() => {
    onStale();
    void bloc.add(new InitOrChangeGroup());
    void bloc.add(new NotificationPageInitiated());
    void bloc.add(new GetSuperAdminDataApi({ whichApi: 'init' }));
  }, [bloc, onStale]);

  useImperativeHandle(ref, () => ({
    leaveGroup() {
      // The state is read at the time of the call. A group that is still loading must count too,
      // or it would open after the user has left. If neither flag is set, the company's feed is
      // already there and isn't reloaded.
      const { shouldFetchGroupSpecificFeed, changeGroupLoading } = bloc.state;
      if (shouldFetchGroupSpecificFeed || changeGroupLoading)
        void bloc.add(new InitOrChangeGroup());
    },
  }));
  // The refresh ends when both the notifications and the feed are done. The feed's handle is null
  // while an error replaces the feed, and `Promise.all` accepts the resulting `undefined`. The
  // balances aren't awaited.
  const refresh = () => {
    onStale();
    return Promise.all([bloc.add(new NotificationPageInitiated()), feed.current?.refresh()]);
  };
  // The posts have a different parent in each layout, so React mounts them anew when
  // `isDefaultGroup` changes.
  const posts = <HomeFeed ref={feed} bloc={bloc} GroupFeed={GroupFeed} />;
  return (
    <AppScaffold topBar={<HomeAppBar bloc={bloc} />} background="canvas" onRefresh={refresh}>
      {isDefaultGroup ? (
        <FeedSheet background={<Dashboard bloc={bloc} balances={balances} />}>{posts}</FeedSheet>
      ) : (
        posts
      )}
    </AppScaffold>
  );
}
