/*
 * Offers the user's joined groups as targets for forwarding a post and hands the chosen one to the
 * composer. The paged query supplies the rows, and a press on a row runs `forwardTo`, which packs
 * the original post into plain data, opens the composer for that group and waits for its result.
 * That result then closes this page.
 */
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { text } from '#/messages/text';
import { withAppDirection } from '#/messages/withAppDirection';
import type { PostDetailsEntity } from '#/models/feed/records';
import { canPostIn } from '#/models/groups/groupMembership';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { searchGroups } from '#/models/groups/operations';
import type { GroupListEntity } from '#/models/groups/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { GroupRow } from './GroupRow';

/**
 * Lets the user select the group to which a post is forwarded, and opens the composer. The result is that
 * of the composer.
 */
export function ForwardGroupPage({ item, groupItem, close }: PageProps<'forwardGroupScreen'>) {
  // `||` rather than `??`, so that an empty id in `groupItem` also falls back to the group of the
  // post.
  const fromGroupId = groupItem?.groupId || item.groupId;
  const joinedGroupsFilter = { joined: true, searchTerm: '' };
  const groups = usePagedQuery(searchGroups, joinedGroupsFilter, {
    updatedBy: groupUpdates,
    // The post can't go back to the group it comes from, and groups in which the user may not post
    // are left out as well.
    isIncluded: (group) => group.groupId !== fromGroupId && canPostIn(group),
  });

  const forwardTo = async ({ groupId, groupName }: GroupListEntity) => {
    const forwardedPost = toForwardedPost(item, fromGroupId);
    const fromScreen = 'from_forward_group';
    const composer = AppRouteInfo.createPost({
      groupId,
      groupName,
      fromScreen,
      extra: forwardedPost,
    });
    // The page closes after the composer has returned, since its own caller waits for that result.
    close(await appNavigator().push(composer));
  };
  return (
    <AppScaffold title={text('select_group').trim()}>
      <AppPagedListView
        pagination={groups}
        loading={<LoadingPlaceholderList tile="avatarAndTwoThinBars" count={5} />}
      >
        {(group) => <GroupRow group={group} onPress={() => forwardTo(group)} />}
      </AppPagedListView>
    </AppScaffold>
  );
}

/** Returns the data of the original post that the composer shows. */
function toForwardedPost(
  { postId, creator, groupDetails }: PostDetailsEntity,
  fromGroupId: string,
) {
  // The group's name and id here belong to the original post, while those of the target travel
  // beside `extra` in the route.
  return {
    keyFromGroupId: fromGroupId,
    keyPostId: postId,
    keyGroupName: withAppDirection(
      `${creator.name} ${text('posted_in')} ${groupDetails.groupName}`,
    ),
    keyGroupIcon: groupDetails.groupIcon,
    keyGroupDescription: groupDetails.description,
  };
}
