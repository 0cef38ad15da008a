/*
 * Connects the four comment events to the work they start. Creating and editing are handed on;
 * deleting and clapping are done here, and change the bloc's list after the request, so that an
 * error thrown by it leaves the list as it was.
 */
import { run } from '#/core/operations/run';
import { clapOnComment, deleteComment } from '#/models/comments/operations';
import { appNavigator } from '#/navigation/appNavigator';
import { clapped } from '../clapHandler';
import type { FeedBloc } from '../feedBloc';
import {
  FeedCreateComment,
  FeedGetDeletePostComment,
  FeedPostCommentClap,
  FeedPostEditComment,
} from './commentEvents';
import { create, edit } from './storeComment';

/** What can be done with the comments below the open post. */
export function commentHandlers(bloc: FeedBloc): void {
  bloc.on(FeedCreateComment, (event) => bloc.runGuarded(() => create(bloc, event)));
  bloc.on(FeedPostEditComment, (event) => bloc.runGuarded(() => edit(bloc, event)));
  bloc.on(FeedGetDeletePostComment, (event) => bloc.runGuarded(() => remove(bloc, event)));
  bloc.on(FeedPostCommentClap, (event) =>
    bloc.runGuarded(() => clap(bloc, event), { showLoading: false, reportError: false }),
  );
}

async function remove(bloc: FeedBloc, { commentId }: FeedGetDeletePostComment): Promise<void> {
  // Read before the request, so that the count is changed on the post that was open at the start,
  // even if the state has moved on.
  const { postId } = bloc.state.postItem;
  const { message } = await run(deleteComment, { postId, commentId });
  bloc.comments.remove(commentId);
  bloc.changePost(postId, (post) =>
    post.copyWith({
      commentCount: Math.max(0, post.commentCount - 1),
      commentsCount: Math.max(0, post.commentsCount - 1),
    }),
  );
  appNavigator().showToast(message);
}

async function clap(bloc: FeedBloc, { commentId, value }: FeedPostCommentClap): Promise<void> {
  await run(clapOnComment, { commentId, clap: value });
  // Compares the wish with the comment as the list has it now. A clap on one already clapped adds
  // 1 - 1 = 0, so a repeated event isn't counted twice.
  bloc.comments.change(commentId, (comment) => comment.copyWith(clapped(comment, value)));
}
