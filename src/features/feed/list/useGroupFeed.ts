import { useEffect } from 'react';
import { useAnnouncement } from '#/core/state/useAnnouncement';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { appNavigator } from '#/navigation/appNavigator';
import { FeedBloc } from '../feedBloc';
import { FeedPageInitiated, PostDeleted } from '../feedEvents';
import { postHandlers } from '../postHandlers';
import { listHandlers } from './listHandlers';

interface GroupFeed {
  readonly groupId: string;
  /** Left out where the page doesn't know the group yet. */
  readonly groupDetails?: GroupDetailsEntity;
  /** Shows the posts of this group alone, instead of those of the whole company. */
  readonly shouldFetchGroupSpecificFeed: boolean;
}

/** A list of posts that opens with its page, and anew whenever it is to show something else. */
export function useGroupFeed(feed: GroupFeed): FeedBloc {
  const bloc = useOwnedBloc(() => new FeedBloc(listHandlers, postHandlers));
  const { groupId, groupDetails, shouldFetchGroupSpecificFeed } = feed;
  useEffect(() => {
    const event = { groupId, groupDetails, shouldFetchGroupSpecificFeed };
    void bloc.add(new FeedPageInitiated(event));
  }, [bloc, groupId, groupDetails, shouldFetchGroupSpecificFeed]);
  useAnnouncement(bloc, PostDeleted, () => appNavigator().showToast(text('post_deleted')));
  return bloc;
}
