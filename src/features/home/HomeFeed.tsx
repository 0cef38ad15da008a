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
  refresh(): Promise<unknown>;
}

/**
 * The props of the feed inside the home tab. The feed scrolls with the page, which also handles
 * pull-to-refresh.
 */
export interface GroupFeedProps {
  readonly ref?: Ref<GroupFeedHandle>;
  readonly groupDetails: GroupDetailsEntity;
  /** Whether to show only the posts of this group, instead of all posts in the company. */
  readonly shouldFetchGroupSpecificFeed: boolean;
  readonly onGroupSelected: (groupId: string) => void;
}

interface HomeFeedProps {
  readonly ref: Ref<GroupFeedHandle>;
  readonly bloc: HomeBloc;
  readonly GroupFeed: ComponentType<GroupFeedProps>;
}

/**
 * The feed of the company or of the selected group. The company's feed doesn't wait for its group to load.
 */
export function HomeFeed({ ref, bloc, GroupFeed }: HomeFeedProps) {
  // Omit the counts. They change often and would re-render the feed.
  const { changeGroupLoading, loadFailure, wantedGroupId, ...group } = useBloc(
    bloc,
    ({ notificationCount, recommendationCount, isDefaultGroup, ...visibleState }) => visibleState,
  );
  const { groupId } = group.groupDetails;
  const selectedGroup = group.shouldFetchGroupSpecificFeed ? group.groupDetails : undefined;
  useEffect(() => {
    selectedHomeGroup.set(selectedGroup);
    return () => selectedHomeGroup.set(undefined);
  }, [selectedGroup]);
  const companyGroup = { groupId: usePreference('groupID'), groupName: usePreference('groupName') };
  // While a selected group is loading, it already counts as visible.
  const loadingGroup = wantedGroupId ? { groupId: wantedGroupId, groupName: '' } : companyGroup;
  const loadedGroup = selectedGroup ? { ...selectedGroup, details: selectedGroup } : companyGroup;
  useVisibleGroup(changeGroupLoading ? loadingGroup : loadedGroup);
  const scroller = use(ScrollElement);
  // When the feed of a group unmounts, scroll to the top for the next one.
  const scrollToTopOnUnmount = useCallback(() => () => scroller?.scrollTo(0, 0), [scroller]);
  // Keep the callback stable, so that the posts don't re-render with the page.
  const selectGroup = useCallback(
    (groupId: string) => void bloc.add(new InitOrChangeGroup({ groupId })),
    [bloc],
  );
  if (!changeGroupLoading && !groupId)
    return <FirstPageError failure={loadFailure} onRetry={() => selectGroup('')} />;
  const isChanging = changeGroupLoading && groupId !== '';
  return (
    <div className={styles.feed}>
      <div key={selectedGroup ? groupId : 'home'} ref={scrollToTopOnUnmount} inert={isChanging}>
        <GroupFeed ref={ref} {...group} onGroupSelected={selectGroup} />
      </div>
      {/* Keep the posts mounted, in case the other group can't be loaded. */}
      {isChanging && (
        <div className={styles.placeholder}>
          <LoadingPlaceholderList tile="avatarAndThreeBars" />
        </div>
      )}
    </div>
  );
}
