import { informationCircleOutline } from 'ionicons/icons';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroupRights } from '#/models/groups/operations';
import { useVisibleGroup } from '#/models/groups/visibleGroup';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { chooseOption } from '#/navigation/chooseOption';
import type { PageProps } from '#/navigation/pages/pageTable';
import { Signpost } from '#/views/art/Signpost';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { GroupPicture } from '#/views/media/GroupPicture';
import { QueryView } from '#/views/query/QueryView';
import { GroupPosts } from './list/GroupPosts';
import { useFeed } from './list/useFeed';

export function GroupFeedPage({ groupId, listed, close }: PageProps<'groupFeedScreen'>) {
  const group = useQuery(fetchGroupRights, groupId, { updatedBy: groupUpdates });
  const { posts, refresh } = useFeed(groupId);

  const { groupName = '', groupIcon = '' } = group.value ?? listed ?? {};
  useVisibleGroup({ groupId, groupName, details: group.value });
  const openMenu = async () => {
    const info = { label: 'group_info', icon: informationCircleOutline } as const;
    if (!(await chooseOption([info]))) return;
    const hasChanged = await appNavigator().push(AppRouteInfo.groupInformationScreen({ groupId }));
    if (hasChanged) close();
  };
  return (
    <AppScaffold
      topBar={
        <CommonAppBar
          title={groupName}
          avatar={<GroupPicture groupIcon={groupIcon} size={32} />}
          onSearch={() => appNavigator().push(AppRouteInfo.searchScreen({ groupId }))}
          onMore={openMenu}
        />
      }
      background="canvas"
      onRefresh={() => Promise.all([group.reload(), refresh()])}
    >
      <QueryView query={group} loading={<LoadingPlaceholderList tile="avatarAndThreeBars" />}>
        {(group) =>
          group.groupId ? (
            <GroupPosts group={group} posts={posts} />
          ) : (
            <EmptyState picture={<Signpost />} message={text('group_details_not_found')} />
          )
        }
      </QueryView>
    </AppScaffold>
  );
}
