import { useBloc } from '#/core/state/useBloc';
import type { GroupDetailsEntity } from '#/models/groups/records';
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
  const { isGroupLoading, groupDetails: group } = useBloc(bloc, (state) => state);
  if (isGroupLoading) return <LoadingPlaceholderList tile="avatarAndThreeBars" />;
  if (!group.groupId) return <FirstPageError onRetry={() => bloc.add(new FeedPageRefresh())} />;

  const join = () => void bloc.add(new FeedGroupJoinEvent());
  if (isHidden(group)) return <ClosedGroupView onJoin={join} />;
  return (
    <>
      {group.isMember && <FeedTabs bloc={bloc} />}
      <PostList bloc={bloc} onGroupSelected={onGroupSelected} />
      {!group.isMember && <JoinButton onPress={join} />}
    </>
  );
}

const isHidden = ({ feedVisible, isMember, groupType }: GroupDetailsEntity) =>
  feedVisible === 0 && !isMember && groupType === 'closed';
