import { run } from '#/core/operations/run';
import { may } from '#/models/access/may';
import { fetchFeedPost } from '#/models/feed/operations';
import { fetchGroupDetails, joinGroup } from '#/models/groups/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { FeedBloc } from '../feedBloc';
import {
  FeedGroupGiven,
  FeedGroupJoinEvent,
  FeedGroupRequested,
  FeedPageInitiated,
  FeedPageRefresh,
  FeedPostRemoveItem,
  FeedPostUpdateItem,
  InvitedMembers,
  PostOutlineSeen,
  SetRecommended,
} from '../feedEvents';

/** What a list of posts does: whose posts it shows, and how it follows what happens elsewhere. */
export function listHandlers(bloc: FeedBloc): void {
  bloc.on(FeedPageInitiated, (event) => open(bloc, event));
  bloc.on(FeedGroupRequested, () => loadGroup(bloc));
  bloc.on(FeedGroupGiven, ({ groupDetails }) => {
    const { groupId } = groupDetails;
    bloc.emit({
      groupDetails,
      isGroupLoading: groupId === '',
      ...(groupId && { groupID: groupId }),
    });
  });
  bloc.on(FeedPageRefresh, () => refresh(bloc));
  bloc.on(SetRecommended, ({ isRecommended }) => {
    bloc.emit({ isRecommended });
    return loadPosts(bloc);
  });

  bloc.on(FeedPostUpdateItem, ({ post }) => bloc.changePost(post.postId, () => post));
  bloc.on(FeedPostRemoveItem, ({ postId }) => bloc.posts.remove(postId));
  // What doesn't come is asked for again the next time that somebody looks.
  bloc.on(PostOutlineSeen, (event) =>
    bloc.runGuarded(() => fill(bloc, event), { showLoading: false, reportError: 'never' }),
  );

  bloc.on(InvitedMembers, () => bloc.emit({ memberInvited: true }));
  bloc.on(FeedGroupJoinEvent, () => bloc.runGuarded(() => join(bloc)));
}

function open(bloc: FeedBloc, { groupId }: FeedPageInitiated): Promise<void> {
  const isGroup = groupId !== '';
  bloc.emit({
    groupID: groupId,
    shouldFetchGroupSpecificFeed: isGroup,
    isRecommended: !isGroup && may('recommendedPosts'),
  });
  return loadPosts(bloc);
}

/** The posts, and the group where it could not be loaded with them. */
function refresh(bloc: FeedBloc): Promise<unknown> {
  const { isGroupLoading, groupDetails } = bloc.state;
  const isMissing = !isGroupLoading && !groupDetails.groupId;
  return Promise.all([loadPosts(bloc), isMissing && loadGroup(bloc)]);
}

function loadPosts(bloc: FeedBloc): Promise<void> {
  const { groupID: groupId, shouldFetchGroupSpecificFeed, isRecommended } = bloc.state;
  return bloc.posts.refresh(shouldFetchGroupSpecificFeed ? { groupId } : { isRecommended });
}

function loadGroup(bloc: FeedBloc): Promise<void> {
  const fetch = async () => ({ groupDetails: await run(fetchGroupDetails, bloc.state.groupID) });
  return bloc.load(fetch, { busy: 'isGroupLoading', newest: 'group', reportError: false });
}

/** Brings a post back whole, or drops it where it has been deleted since. */
async function fill(bloc: FeedBloc, { postId }: PostOutlineSeen): Promise<void> {
  const [post] = (await run(fetchFeedPost, postId)).postDetailsList;
  if (post) bloc.posts.change(postId, () => post);
  else bloc.posts.remove(postId);
}

/** Whoever joins may see and do more at once; a closed group lets them in later. */
async function join(bloc: FeedBloc): Promise<void> {
  const { message } = await run(joinGroup, bloc.state.groupID);
  appNavigator().showToast(message);
  bloc.emit({ groupDetails: await run(fetchGroupDetails, bloc.state.groupID) });
  await loadPosts(bloc);
}
