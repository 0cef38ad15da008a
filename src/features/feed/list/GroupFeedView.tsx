import { type Ref, useImperativeHandle } from 'react';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { FeedPageRefresh } from '../feedEvents';
import { GroupPosts } from './GroupPosts';
import { useGroupFeed } from './useGroupFeed';

interface GroupFeedViewProps {
  readonly ref?: Ref<{ refresh(): Promise<unknown> }>;
  readonly groupDetails: GroupDetailsEntity;
  /** Shows the posts of this group alone, instead of those of the whole company. */
  readonly shouldFetchGroupSpecificFeed: boolean;
  readonly onGroupSelected: (groupId: string) => void;
}

/** The posts of a group within another page. */
export function GroupFeedView(props: GroupFeedViewProps) {
  const { groupDetails, shouldFetchGroupSpecificFeed, onGroupSelected } = props;
  const groupId = shouldFetchGroupSpecificFeed ? groupDetails.groupId : '';
  const bloc = useGroupFeed(groupId, groupDetails);
  useImperativeHandle(props.ref, () => ({ refresh: () => bloc.add(new FeedPageRefresh()) }));
  return <GroupPosts bloc={bloc} onGroupSelected={onGroupSelected} />;
}
