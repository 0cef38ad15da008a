/*
 * Shows the feed of one group or of the whole company, the latter with tabs where the user may see
 * both kinds of posts. The lists and the chosen tab live in useFeed, and the visible list goes on
 * to GroupPosts. A parent refetches through the ref.
 */
import { type Ref, useImperativeHandle } from 'react';
import { text } from '#/messages/text';
import { useHasPermission } from '#/models/access/permissions';
import { groupUpdates } from '#/models/groups/groupUpdates';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { Tabs } from '#/views/small/Tabs';
import { GroupPosts } from './GroupPosts';
import { useFeed } from './useFeed';

interface GroupFeedViewProps {
  readonly ref?: Ref<{ refresh(): Promise<unknown> }>;
  readonly groupDetails: GroupDetailsEntity;
  /** Whether to show only the posts of this group, instead of all posts in the company. */
  readonly shouldFetchGroupSpecificFeed: boolean;
  readonly onGroupSelected: (groupId: string) => void;
}

export function GroupFeedView(props: GroupFeedViewProps) {
  const { groupDetails, shouldFetchGroupSpecificFeed: isSingleGroup, onGroupSelected } = props;
  const { groupId, isMember } = groupDetails;
  const hasRecommended = useHasPermission('recommendedPosts');
  // With only one of the two permissions there are no tabs, and the feed stays on the one that
  // useFeed chose at the start.
  const hasAll = useHasPermission('allPosts');
  const feed = useFeed(isSingleGroup ? groupId : undefined);

  const refresh = () => {
    // Refetch the group, because an admin may have accepted the user's request to join.
    if (isSingleGroup && !isMember) groupUpdates.reload(groupId);
    // The reload of the group isn't awaited, so the promise covers only the posts.
    return feed.refresh();
  };
  // Without a dependency list the handle is renewed after each render, so the parent's call uses
  // the current tab and membership.
  useImperativeHandle(props.ref, () => ({ refresh }));
  return (
    <>
      {!isSingleGroup && hasRecommended && hasAll && (
        <Tabs
          labels={{ recommended: text('recommended'), all_updates: text('all_updates') }}
          selected={feed.tab}
          onSelect={feed.selectTab}
        />
      )}
      <GroupPosts
        key={feed.tab}
        group={groupId ? groupDetails : undefined}
        posts={feed.posts}
        hasSeveralGroups={!isSingleGroup}
        onGroupSelected={onGroupSelected}
      />
    </>
  );
}
