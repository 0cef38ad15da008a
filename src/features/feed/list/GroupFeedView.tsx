import { type Ref, useImperativeHandle } from 'react';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { FeedPageRefresh } from '../feedEvents';
import { GroupPosts } from './GroupPosts';
import { useGroupFeed } from './useGroupFeed';

interface GroupFeedViewProps {
  readonly ref?: Ref<{ refresh(): Promise<unknown> }>;
  readonly groupDetails: GroupDetailsEntity;
  readonly shouldFetchGroupSpecificFeed: boolean;
  readonly onGroupSelected: (groupId: string) => void;
}

/** The posts of a group within another page. */
export function GroupFeedView({ ref, onGroupSelected, ...feed }: GroupFeedViewProps) {
  const { groupId } = feed.groupDetails;
  const bloc = useGroupFeed({ ...feed, groupId });
  useImperativeHandle(ref, () => ({ refresh: () => bloc.add(new FeedPageRefresh()) }));
  return <GroupPosts bloc={bloc} onGroupSelected={onGroupSelected} />;
}
