/*
 * Renders a list of posts that its caller has loaded, each as a card or as the placeholder of an
 * outline. The placeholder gets only the id, because it fetches the post by itself and the list
 * then swaps it in.
 */
import type { ReactNode } from 'react';
import { FeedPostVariant } from '#/models/enumerations';
import type { PostCardCallbacks } from '#/shared/posts/cards/callbacks';
import { PostCard } from '#/shared/posts/cards/PostCard';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { PostOutlineView } from './PostOutlineView';
import { PostOutline } from './postOutline';
import type { PostList } from './usePosts';

interface PostListViewProps {
  readonly posts: PostList;
  readonly callbacks: PostCardCallbacks;
  /**
   * GroupPosts passes undefined here while the group is still loading, since the card needs its
   * details.
   */
  readonly empty: ReactNode;
}

export function PostListView({ posts, callbacks, empty }: PostListViewProps) {
  return (
    <AppPagedListView
      pagination={posts}
      rowHeight={450}
      loading={<LoadingPlaceholderList tile="avatarAndThreeBars" count={5} />}
      empty={empty}
    >
      {(post) =>
        post instanceof PostOutline ? (
          <PostOutlineView postId={post.postId} />
        ) : (
          <PostCard post={post} variant={FeedPostVariant.list} callbacks={callbacks} />
        )
      }
    </AppPagedListView>
  );
}
