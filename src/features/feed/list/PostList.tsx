/*
 * Renders the paged posts of a bloc, each as a card or, where only an outline is left, as a
 * placeholder. The callbacks of the cards go back to the same bloc, whose list then changes what
 * is shown here.
 */
import { useMemo } from 'react';
import { FeedPostVariant } from '#/models/enumerations';
import { PostCard } from '#/shared/posts/cards/PostCard';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import type { FeedBloc } from '../feedBloc';
import { type ListedPost, PostOutline } from '../postOutline';
import { EmptyGroupCard } from './EmptyGroupCard';
import { PostOutlineView } from './PostOutlineView';
import { postCallbacks } from './postCallbacks';

interface PostListProps {
  readonly bloc: FeedBloc;
  readonly canInteract: boolean;
  readonly onGroupSelected?: (groupId: string) => void;
}

/**
 * An outline and its full post share the id, so a row keeps its key when one replaces the other.
 */
const keyOf = ({ postId }: ListedPost) => postId;

export function PostList({ bloc, canInteract, onGroupSelected }: PostListProps) {
  // Keeps the same callbacks between renders. A caller that passes a new onGroupSelected function
  // each time defeats this.
  const callbacks = useMemo(
    () => postCallbacks(bloc, { canInteract, onGroupSelected }),
    [bloc, canInteract, onGroupSelected],
  );
  return (
    <AppPagedListView
      pagination={bloc.posts}
      keyOf={keyOf}
      rowHeight={450}
      loading={<LoadingPlaceholderList tile="avatarAndThreeBars" count={5} />}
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
