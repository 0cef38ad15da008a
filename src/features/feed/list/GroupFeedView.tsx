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

/** The feed of the company or of a group, for use inside other pages. */
export function GroupFeedView(props: GroupFeedViewProps) {
  const { groupDetails, shouldFetchGroupSpecificFeed: isOneGroup, onGroupSelected } = props;
  const { groupId, isMember } = groupDetails;
  const hasRecommended = useHasPermission('recommendedPosts');
  const hasAll = useHasPermission('allPosts');
  const feed = useFeed(isOneGroup ? groupId : undefined);

  const refresh = () => {
    // An admin may have accepted the user's request to join.
    if (isOneGroup && !isMember) groupUpdates.reload(groupId);
    return feed.refresh();
  };
  useImperativeHandle(props.ref, () => ({ refresh }));
  return (
    <>
      {!isOneGroup && hasRecommended && hasAll && (
        <Tabs
          labels={{ recommended: text('recommended'), all_updates: text('all_updates') }}
          selected={feed.tab}
          onSelect={feed.choose}
        />
      )}
      <GroupPosts
        key={feed.tab}
        group={groupId ? groupDetails : undefined}
        posts={feed.posts}
        hasSeveralGroups={!isOneGroup}
        onGroupSelected={onGroupSelected}
      />
    </>
  );
}
