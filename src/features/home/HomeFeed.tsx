import { type ComponentType, type Ref, use, useCallback, useEffect } from 'react';
import { usePreference } from '#/core/preferences/usePreference';
import { useBloc } from '#/core/state/useBloc';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { selectedHomeGroup } from '#/models/groups/selectedHomeGroup';
import { useVisibleGroup } from '#/models/groups/visibleGroup';
import { ScrollElement } from '#/views/frame/ScrollElement';
import { FirstPageError } from '#/views/list/listStates';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import styles from './HomeFeed.module.css';
import type { HomeBloc } from './homeBloc';
import { InitOrChangeGroup } from './records';

export interface GroupFeedHandle {
  /** Loads the posts anew; ends when they are there. */
  refresh(): Promise<unknown>;
}

/**
 * What the home tab hands to the feed that stands in it. The feed lies in the scrolling body of the
 * page, as lists do, and the page pulls it to refresh.
 */
export interface GroupFeedProps {
  readonly ref?: Ref<GroupFeedHandle>;
  readonly groupDetails: GroupDetailsEntity;
  /** The user has picked the group: all its posts count, not only those that matter to them. */
  readonly shouldFetchGroupSpecificFeed: boolean;
  readonly onGroupSelected: (groupId: string) => void;
}

interface HomeFeedProps {
  readonly ref: Ref<GroupFeedHandle>;
  readonly bloc: HomeBloc;
  readonly GroupFeed: ComponentType<GroupFeedProps>;
}

/** The posts that "Home" or the picked group has. Those of "Home" don't wait for their group. */
export function HomeFeed({ ref, bloc, GroupFeed }: HomeFeedProps) {
  // Without the counts above the feed, which change often and don't concern it.
  const { changeGroupLoading, loadFailure, wantedGroupId, ...group } = useBloc(
    bloc,
    ({ notificationCount, recommendationCount, isDefaultGroup, ...shown }) => shown,
  );
  const { groupId } = group.groupDetails;
  const picked = group.shouldFetchGroupSpecificFeed ? group.groupDetails : undefined;
  useEffect(() => {
    selectedHomeGroup.set(picked);
    return () => selectedHomeGroup.set(undefined);
  }, [picked]);
  const companyGroup = { groupId: usePreference('groupID'), groupName: usePreference('groupName') };
  // What the user has picked counts from that moment on.
  const next = wantedGroupId ? { groupId: wantedGroupId, groupName: '' } : companyGroup;
  const there = picked ? { ...picked, details: picked } : companyGroup;
  useVisibleGroup(changeGroupLoading ? next : there);
  const scroller = use(ScrollElement);
  // Another group's posts are read from the first on.
  const leaveAtTop = useCallback(() => () => scroller?.scrollTo(0, 0), [scroller]);
  // The same for as long as the holder is, so that the cards don't render again with the page.
  const showGroup = useCallback(
    (groupId: string) => void bloc.add(new InitOrChangeGroup({ groupId })),
    [bloc],
  );
  if (!changeGroupLoading && !groupId)
    return <FirstPageError failure={loadFailure} onRetry={() => showGroup('')} />;
  const isChanging = changeGroupLoading && groupId !== '';
  return (
    <div className={styles.feed}>
      <div key={picked ? groupId : 'home'} ref={leaveAtTop} inert={isChanging}>
        <GroupFeed ref={ref} {...group} onGroupSelected={showGroup} />
      </div>
      {/* The posts stay below: without a network, the other group doesn't come. */}
      {isChanging && (
        <div className={styles.loading}>
          <LoadingPlaceholderList tile="avatarAndThreeBars" />
        </div>
      )}
    </div>
  );
}
