import type { Observable } from '#/core/observable';
import type { PagedItems } from '#/core/paging/pagedItems';
import { useObservable } from '#/core/state/useObservable';
import type { Query } from '#/core/state/useQuery';
import { useSharedRetry } from '#/core/state/useSharedRetry';
import { QueryError } from './QueryError';

interface PartialQueryErrorProps {
  readonly query: Query<unknown>;
  /** The page's list: should it have failed as well, it says so for both. */
  readonly list: Observable<PagedItems<unknown>>;
}

/** In place of what has not loaded beside a list. */
export function PartialQueryError({ query, list }: PartialQueryErrorProps) {
  const isSaid = useObservable(list, ({ status }) => status === 'firstPageError');
  return isSaid ? <RetryWithList query={query} /> : <QueryError query={query} />;
}

function RetryWithList({ query }: Pick<PartialQueryErrorProps, 'query'>) {
  useSharedRetry(query.reload);
  return null;
}
