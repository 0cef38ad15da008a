import type { PageRequest } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { pagedList } from '#/core/paging/pagedList';
import { PaginationHelper } from '#/core/paging/paginationHelper';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { fetchComments } from '#/models/comments/operations';
import { getFeeds, getRelevantFeeds } from '#/models/feed/operations';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { CommentEvent } from './comments/commentEvents';
import type { FeedPageDetailsInitiated } from './details/detailsEvents';
import type { FeedListEvent, PostEvent } from './feedEvents';
import { FeedState } from './feedState';
import { type ListedPost, outlineOf, PostOutline } from './postOutline';

/** Whose posts a list shows: those of one group, or of the company. */
type FeedSource = { readonly groupId: string } | { readonly isRecommended: boolean };

type FeedEvent = FeedListEvent | PostEvent | CommentEvent | FeedPageDetailsInitiated;

/** Declares what a holder does with the events of one theme. */
export type FeedHandlers = (bloc: FeedBloc) => void;

/**
 * The holder of every page that shows posts. A page takes the themes that it needs, so that nobody
 * loads the code of comments with the list:
 *
 *     const bloc = useOwnedBloc(() => new FeedBloc(listHandlers, postHandlers));
 */
export class FeedBloc extends BaseFeatureBloc<FeedState, FeedEvent> {
  readonly posts = new PaginationHelper<ListedPost, FeedSource>(loadPosts, {
    idOf: ({ postId }) => postId,
    outlineOf,
  });
  /** The comments of the open post. */
  readonly comments = pagedList(fetchComments, { idOf: ({ commentId }) => commentId });

  constructor(...themes: readonly FeedHandlers[]) {
    super(new FeedState());
    for (const declareHandlers of themes) declareHandlers(this);
  }

  /** Changes a post wherever this page shows it. */
  changePost(postId: string, change: (post: PostDetailsEntity) => PostDetailsEntity): void {
    this.posts.change(postId, (post) => (post instanceof PostOutline ? post : change(post)));
    const { postItem } = this.state;
    if (postItem.postId === postId) this.emit({ postItem: change(postItem) });
  }
}

function loadPosts({ input, ...position }: PageRequest<FeedSource>) {
  return 'groupId' in input
    ? run(getFeeds, { ...position, input: input.groupId })
    : run(getRelevantFeeds, { ...position, input });
}
