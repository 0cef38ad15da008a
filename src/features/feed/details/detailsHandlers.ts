import { run } from '#/core/operations/run';
import { fetchGroupDetails } from '#/models/groups/operations';
import { GroupDetailsEntity } from '#/models/groups/records';
import type { FeedBloc } from '../feedBloc';
import { FeedPageRefresh } from '../feedEvents';
import { FeedPageDetailsInitiated } from './detailsEvents';
import { loadPost } from './loadPost';

/** Brings a post, the rules of its group and its comments onto the post's own page. */
export function detailsHandlers(bloc: FeedBloc): void {
  bloc.on(FeedPageDetailsInitiated, (event) =>
    Promise.all([
      bloc.load(() => open(bloc, event), { busy: 'isGroupLoading' }),
      bloc.comments.refresh(event.postId),
    ]),
  );
  bloc.on(FeedPageRefresh, () => {
    const { postId } = bloc.state.postItem;
    return Promise.all([loadPost(bloc, postId), bloc.comments.refresh(postId)]);
  });
}

async function open(bloc: FeedBloc, { postId, groupId, postItem }: FeedPageDetailsInitiated) {
  const post = postItem ?? (await loadPost(bloc, postId));
  if (!post) return {};
  // The addresses of posts name the company's main group, whichever the post belongs to.
  const groupID = post.groupId.trim() || groupId;
  bloc.emit({
    postItem: post,
    groupID,
    shouldFetchGroupSpecificFeed: true,
    // What the post says about its group will do until the group's own details are there.
    groupDetails: new GroupDetailsEntity({ ...post.groupDetails, groupId: groupID }),
  });
  return { groupDetails: await run(fetchGroupDetails, groupID) };
}
