import type { PaginationHelper } from '#/core/paging/paginationHelper';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { ProfileUserEntity } from '#/models/profile/records';
import { openPost } from '#/shared/posts/actions/openPost';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { ProfilePostCard } from './ProfilePostCard';

interface PostsTabProps {
  readonly posts: PaginationHelper<PostDetailsEntity, string>;
  readonly author: ProfileUserEntity;
  readonly closeAndRun: (action: () => unknown) => void;
}

export function PostsTab({ posts, author, closeAndRun }: PostsTabProps) {
  return (
    <AppPagedListView
      pagination={posts}
      loading={<LoadingPlaceholderList tile="avatarAndThreeBars" count={5} />}
      empty={<NoResultView list="posts" />}
    >
      {(post) => (
        <ProfilePostCard
          post={post}
          author={author}
          onOpen={() => closeAndRun(() => openPost(post))}
        />
      )}
    </AppPagedListView>
  );
}
