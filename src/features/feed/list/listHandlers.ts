import { run } from '#/core/operations/run';
import { fetchGroupDetails, joinGroup } from '#/models/groups/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { FeedBloc } from '../feedBloc';
import {
  FeedGroupJoinEvent,
  FeedPageInitiated,
  FeedPageRefresh,
  FeedPostRemoveItem,
  FeedPostUpdateItem,
  InvitedMembers,
  SetRecommended,
} from '../feedEvents';

/** What a list of posts does: whose posts it shows, and how it follows what happens elsewhere. */
export function listHandlers(bloc: FeedBloc): void {
  bloc.on(FeedPageInitiated, ({ groupId, groupDetails, shouldFetchGroupSpecificFeed }) => {
    const isKnown = groupDetails.groupId !== '';
    bloc.emit({ groupID: groupId, groupDetails, shouldFetchGroupSpecificFeed });
    if (isKnown) bloc.emit({ isGroupLoading: false });
    return Promise.all([loadPosts(bloc), isKnown || loadGroup(bloc)]);
  });
  bloc.on(FeedPageRefresh, () => loadPosts(bloc));
  bloc.on(SetRecommended, ({ isRecommended }) => {
    bloc.emit({ isRecommended });
    return loadPosts(bloc);
  });

  bloc.on(FeedPostUpdateItem, ({ post }) => bloc.changePost(post.postId, () => post));
  bloc.on(FeedPostRemoveItem, ({ postId }) => bloc.posts.remove(postId));

  bloc.on(InvitedMembers, () => bloc.emit({ memberInvited: true }));
  bloc.on(FeedGroupJoinEvent, ({ groupId }) => bloc.runGuarded(() => join(bloc, groupId)));
}

function loadPosts(bloc: FeedBloc): Promise<void> {
  const { groupID: groupId, shouldFetchGroupSpecificFeed, isRecommended } = bloc.state;
  return bloc.posts.refresh(shouldFetchGroupSpecificFeed ? { groupId } : { isRecommended });
}

function loadGroup(bloc: FeedBloc): Promise<void> {
  const fetch = async () => ({ groupDetails: await run(fetchGroupDetails, bloc.state.groupID) });
  return bloc.load(fetch, { busy: 'isGroupLoading', newest: 'group' });
}

/** Who joins may see more, and do more, at once; a closed group lets them in later. */
async function join(bloc: FeedBloc, groupId: string): Promise<void> {
  const { message } = await run(joinGroup, groupId);
  appNavigator().showToast(message);
  await loadGroup(bloc);
  await loadPosts(bloc);
}
