import { useEffect } from 'react';
import { useAnnouncement } from '#/core/state/useAnnouncement';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { appNavigator } from '#/navigation/appNavigator';
import { showRefusal } from '#/navigation/failureDisplay';
import { useAnswer } from '#/navigation/useAnswer';
import { useClosePage } from '#/navigation/useClosePage';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { FirstPageError } from '#/views/list/states';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { CommentBox } from '../comments/CommentBox';
import { CommentList } from '../comments/CommentList';
import { commentHandlers } from '../comments/commentHandlers';
import { FeedBloc } from '../feedBloc';
import { PostDeleted } from '../feedEvents';
import type { PostPageResult } from '../pageResult';
import { postHandlers } from '../postHandlers';
import { FeedPageDetailsInitiated, PostNotFound } from './detailsEvents';
import { detailsHandlers } from './detailsHandlers';
import { OpenPost } from './OpenPost';
import { useMayComment } from './useMayComment';

interface FeedDetailsPageProps {
  /** Absent where only the ids are known, as in a link. */
  readonly item?: PostDetailsEntity;
  readonly postId: string;
  readonly groupId: string;
}

/** A post with its comments, and the place to write one. */
export function FeedDetailsPage({ item: postItem, postId, groupId }: FeedDetailsPageProps) {
  const bloc = useOwnedBloc(() => new FeedBloc(detailsHandlers, commentHandlers, postHandlers));
  const isThere = useBloc(bloc, (state) => state.postItem.postId !== '');
  const isLoading = useBloc(bloc, (state) => state.isGroupLoading);
  const mayComment = useMayComment(bloc);
  const open = () => bloc.add(new FeedPageDetailsInitiated({ postItem, postId, groupId }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: opens anew for what the event says
  useEffect(() => void open(), [bloc, postItem, postId, groupId]);

  useAnswer((): PostPageResult | undefined =>
    isThere ? { postAction: 'postActionUpdate', data: bloc.state.postItem } : undefined,
  );
  const close = useClosePage();
  const leaveDeleted = () => close({ postAction: 'postActionDelete' } satisfies PostPageResult);
  useAnnouncement(bloc, PostDeleted, ({ message }) => {
    leaveDeleted();
    appNavigator().showToast(message);
  });
  useAnnouncement(bloc, PostNotFound, ({ message }) => {
    leaveDeleted();
    showRefusal(message);
  });

  return (
    <AppScaffold
      topBar={<CommonAppBar title={text('view_comments')} onBack={() => appNavigator().pop()} />}
      bottomBar={mayComment && <CommentBox bloc={bloc} />}
    >
      {isThere && <OpenPost bloc={bloc} />}
      {isThere && <CommentList bloc={bloc} />}
      {!isThere && isLoading && <LoadingPlaceholderList tile="avatarAndThreeBars" />}
      {!isThere && !isLoading && <FirstPageError onRetry={open} />}
    </AppScaffold>
  );
}
