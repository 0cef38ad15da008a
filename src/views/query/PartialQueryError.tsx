import type { Observable } from '#/core/observable';
import type { PagedItems } from '#/core/paging/pagedItems';
import { useObservable } from '#/core/state/useObservable';
import type { Query } from '#/core/state/useQuery';
import { useSharedRetry } from '#/core/state/useSharedRetry';
import { QueryError } from './QueryError';

interface PartialQueryErrorProps {
  readonly query: Query<unknown>;
  /**
   * The list beside which the data would appear. If both have failed, only the list shows an error.
   */
  readonly list: Observable<PagedItems<unknown>>;
}

/** Shows the error of a query whose data belongs beside a list. */
export function PartialQueryError({ query, list }: PartialQueryErrorProps) {
  const hasListError = useObservable(list, ({ status }) => status === 'firstPageError');
  return hasListError ? <RetryWithList query={query} /> : <QueryError query={query} />;
}

function RetryWithList({ query }: Pick<PartialQueryErrorProps, 'query'>) {
  useSharedRetry(query.reload);
  return null;
}
