import { useMemo } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { FeedPostVariant } from '#/models/enumerations';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { PostCard } from '../cards/PostCard';
import type { FeedBloc } from '../feedBloc';
import { type ListedPost, PostOutline } from '../postOutline';
import { EmptyGroupCard } from './EmptyGroupCard';
import { PostOutlineView } from './PostOutlineView';
import { postCallbacks } from './postCallbacks';

interface PostListProps {
  readonly bloc: FeedBloc;
  readonly onGroupSelected?: (groupId: string) => void;
}

const keyOf = ({ postId }: ListedPost) => postId;

export function PostList({ bloc, onGroupSelected }: PostListProps) {
  const canInteract = useBloc(
    bloc,
    ({ groupDetails: { isMember, isAdmin } }) => isMember || isAdmin,
  );
  const callbacks = useMemo(
    () => postCallbacks(bloc, { canInteract, onGroupSelected }),
    [bloc, canInteract, onGroupSelected],
  );
  return (
    <AppPagedListView
      pagination={bloc.posts}
      keyOf={keyOf}
      loading={<LoadingPlaceholderList tile="avatarAndThreeBars" />}
      empty={<EmptyGroupCard bloc={bloc} />}
    >
      {(post) =>
        post instanceof PostOutline ? (
          <PostOutlineView postId={post.postId} bloc={bloc} />
        ) : (
          <PostCard post={post} variant={FeedPostVariant.list} callbacks={callbacks} />
        )
      }
    </AppPagedListView>
  );
}
