import { useEffect } from 'react';
import { useAnnouncement } from '#/core/state/useAnnouncement';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { appNavigator } from '#/navigation/appNavigator';
import { FeedBloc } from '../feedBloc';
import { FeedGroupGiven, FeedGroupRequested, FeedPageInitiated, PostDeleted } from '../feedEvents';
import { postHandlers } from '../postHandlers';
import { listHandlers } from './listHandlers';

/**
 * The posts of a group, or without an id those of the whole company, from the moment that the page
 * opens. Where the page around them knows the group, or is about to, it says so.
 */
export function useGroupFeed(groupId: string, groupDetails?: GroupDetailsEntity): FeedBloc {
  const bloc = useOwnedBloc(() => new FeedBloc(listHandlers, postHandlers));
  useEffect(() => void bloc.add(new FeedPageInitiated({ groupId })), [bloc, groupId]);
  useEffect(() => {
    const group = groupDetails ? new FeedGroupGiven({ groupDetails }) : new FeedGroupRequested();
    void bloc.add(group);
  }, [bloc, groupDetails]);
  useAnnouncement(bloc, PostDeleted, () => appNavigator().showToast(text('post_deleted')));
  return bloc;
}
