import { type ComponentType, useEffect, useRef } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useFollow } from '#/core/state/useFollow';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { Dashboard, type DashboardFigures } from './Dashboard';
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

interface HomePageProps extends DashboardFigures {
  /** The user may have given or spent points. */
  readonly onOutdated: () => void;
  readonly GroupFeed: ComponentType<GroupFeedProps>;
}

/** The home tab: the feed of a group. With the company's own group it lies above the dashboard. */
export function HomePage({ GroupFeed, onOutdated, ...figures }: HomePageProps) {
  const bloc = useOwnedBloc(() => new HomeBloc());
  const isDefaultGroup = useBloc(bloc, (state) => state.isDefaultGroup);
  const feed = useRef<GroupFeedHandle>(null);
  useFollow(groupUpdates, { reload: (groupId) => bloc.add(new GroupOutdated({ groupId })) });
  useEffect(() => {
    onOutdated();
    void bloc.add(new InitOrChangeGroup());
    void bloc.add(new NotificationPageInitiated());
    void bloc.add(new GetSuperAdminDataApi({ whichApi: 'init' }));
  }, [bloc, onOutdated]);

  const refresh = () => {
    onOutdated();
    return Promise.all([bloc.add(new NotificationPageInitiated()), feed.current?.refresh()]);
  };
  const posts = <HomeFeed ref={feed} bloc={bloc} GroupFeed={GroupFeed} />;
  return (
    <AppScaffold topBar={<HomeAppBar bloc={bloc} />} background="canvas" onRefresh={refresh}>
      {isDefaultGroup ? (
        <FeedSheet behind={<Dashboard bloc={bloc} {...figures} />}>{posts}</FeedSheet>
      ) : (
        posts
      )}
    </AppScaffold>
  );
}
