import type { Observable } from '#/core/observable';
import type { PagedItems } from '#/core/paging/pagedItems';
import { useRetryTogether } from '#/core/state/retryTogether';
import { useObservable } from '#/core/state/useObservable';
import type { Query } from '#/core/state/useQuery';
import { QueryFailed } from './QueryFailed';

interface PartMissingProps {
  readonly query: Query<unknown>;
  /** The page's list: should it have failed as well, it says so for both. */
  readonly list: Observable<PagedItems<unknown>>;
}

/** In place of what has not loaded beside a list. */
export function PartMissing({ query, list }: PartMissingProps) {
  const isSaid = useObservable(list, ({ status }) => status === 'firstPageError');
  return isSaid ? <TriedWithTheList query={query} /> : <QueryFailed query={query} />;
}

function TriedWithTheList({ query }: Pick<PartMissingProps, 'query'>) {
  useRetryTogether(query.reload);
  return null;
}
