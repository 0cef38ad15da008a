/*
 * Renders core value posts in a `CardList`, with one `CoreValueCard` for each post. It loads
 * nothing itself, because the caller passes in the pagination.
 */
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import type { CoreValueDomain } from '#/models/awards/records';
import { openPostById } from '#/shared/posts/actions/openPost';
import { NoResultView } from '#/views/loading/NoResultView';
import { CardList } from './CardList';
import { CoreValueCard } from './CoreValueCard';

interface CoreValueListProps {
  /**
   * The `void` parameter means that the query takes no filter, as in `useCoreValues`.
   */
  readonly posts: PaginationHelper<CoreValueDomain, void>;
}

/** The thank-you posts that name one of the company's values. */
export const CoreValueList = ({ posts }: CoreValueListProps) => (
  <CardList pagination={posts} empty={<NoResultView list="coreValues" />}>
    {(post) => (
      <CoreValueCard post={post} onPress={() => openPostById(post.feedId, post.groupId)} />
    )}
  </CardList>
);
