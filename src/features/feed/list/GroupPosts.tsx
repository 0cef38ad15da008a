import { useBloc } from '#/core/state/useBloc';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { WithinGroup } from '#/shared/posts/cards/withinGroup';
import { FirstPageError } from '#/views/list/states';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import type { FeedBloc } from '../feedBloc';
import { FeedGroupJoinEvent, FeedPageRefresh } from '../feedEvents';
import { ClosedGroupView } from './ClosedGroupView';
import { FeedTabs } from './FeedTabs';
import { JoinButton } from './JoinButton';
import { PostList } from './PostList';

interface GroupPostsProps {
  readonly bloc: FeedBloc;
  /** Somebody wants to see the group that a post comes from. */
  readonly onGroupSelected?: (groupId: string) => void;
}

/** The posts of a group, and what is said instead to those who may not read them. */
export function GroupPosts({ bloc, onGroupSelected }: GroupPostsProps) {
  const { isGroupLoading, groupDetails, shouldFetchGroupSpecificFeed } = useBloc(
    bloc,
    (state) => state,
  );
  // The posts of the whole company are everybody's: they don't wait for the group.
  const isMember = groupDetails.isMember || (isGroupLoading && !shouldFetchGroupSpecificFeed);
  if (isGroupLoading && !isMember) return <LoadingPlaceholderList tile="avatarAndThreeBars" />;
  if (!isGroupLoading && !groupDetails.groupId) {
    return <FirstPageError onRetry={() => bloc.add(new FeedPageRefresh())} />;
  }
  const join = () => void bloc.add(new FeedGroupJoinEvent());
  if (isHidden(groupDetails)) return <ClosedGroupView onJoin={join} />;
  return (
    <>
      {isMember && <FeedTabs bloc={bloc} />}
      <WithinGroup value={shouldFetchGroupSpecificFeed}>
        <PostList
          bloc={bloc}
          canInteract={isMember || groupDetails.isAdmin}
          onGroupSelected={onGroupSelected}
        />
      </WithinGroup>
      {!isMember && <JoinButton onPress={join} />}
    </>
  );
}

const isHidden = ({ feedVisible, isMember, groupType }: GroupDetailsEntity) =>
  feedVisible === 0 && !isMember && groupType === 'closed';
