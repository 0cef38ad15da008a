import { run } from '#/core/operations/run';
import { text } from '#/messages/text';
import { deletePost } from '#/models/feed/operations';
import { appNavigator } from '#/navigation/appNavigator';
import { clapHandler } from './clapHandler';
import type { FeedBloc } from './feedBloc';
import { FeedGetDeletePost, PostDeleted } from './feedEvents';

/** What can be done with a post wherever it shows. */
export function postHandlers(bloc: FeedBloc): void {
  clapHandler(bloc);
  bloc.on(FeedGetDeletePost, ({ postId }) =>
    bloc.runGuarded(async () => {
      const { success, message } = await run(deletePost, postId);
      if (success !== 1) {
        return appNavigator().showErrorSnackBar(message || text('something_went_wrong'));
      }
      bloc.posts.remove(postId);
      bloc.announce(new PostDeleted({ postId, message }));
    }),
  );
}
