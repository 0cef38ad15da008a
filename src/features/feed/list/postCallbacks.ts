/*
 * Turns what the user does on a post card into events for the bloc or into navigation. Most
 * callbacks don't wait for an outcome. Opening a post does: its page hands back what happened
 * there, and the list is adjusted to match.
 */
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { PostCardCallbacks } from '#/shared/posts/cards/callbacks';
import type { FeedBloc } from '../feedBloc';
import {
  FeedFetchSignedUrlEvent,
  FeedPageRefresh,
  FeedPostClap,
  FeedPostRemoveItem,
  FeedPostUpdateItem,
} from '../feedEvents';
import { openPostOptions } from '../options/openPostOptions';
import type { PostPageResult } from '../pageResult';

interface Options {
  /** Whoever is only looking in can't clap. */
  readonly canInteract: boolean;
  readonly onGroupSelected?: (groupId: string) => void;
}

/** What the cards of a list ask for. */
export function postCallbacks(bloc: FeedBloc, options: Options): PostCardCallbacks {
  // Editing and forwarding refetch the list instead of changing a single post.
  const refresh = () => void bloc.add(new FeedPageRefresh());
  const page = { bloc, onEdited: refresh, onForwarded: refresh };
  return {
    onClapToggle: options.canInteract
      ? (post) => void bloc.add(new FeedPostClap({ post, value: !post.isClapped }))
      : undefined,
    onOpenDetails: (post) => void openDetails(bloc, post),
    onOpenOptions: (post, sheet) => void openPostOptions(post, sheet, page),
    onOpenGroup: options.onGroupSelected,
    onPlayVideo: (url) => void bloc.add(new FeedFetchSignedUrlEvent({ url })),
  };
}

async function openDetails(bloc: FeedBloc, item: PostDetailsEntity): Promise<void> {
  const { postId } = item;
  // A group id that is empty or only spaces falls back to the group of this feed, which may be
  // empty too.
  const groupId = item.groupId.trim() || bloc.state.groupID;
  const page = AppRouteInfo.feedDetail({ item, postId, groupId, fromScreen: 'from_feed' });
  const result = await appNavigator().push<PostPageResult>(page);
  // Leaving the page without a result skips both branches. After a deletion or an update only this
  // one post changes, without a refetch.
  if (result?.postAction === 'postActionDelete') await bloc.add(new FeedPostRemoveItem({ postId }));
  if (result?.postAction === 'postActionUpdate') {
    await bloc.add(new FeedPostUpdateItem({ post: result.data }));
  }
}
