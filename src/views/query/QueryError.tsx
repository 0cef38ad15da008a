import type { Query } from '#/core/state/useQuery';
import { NextPageError } from '#/views/list/listStates';

/** Shows in one line that a smaller part of the page couldn't be loaded. */
export function QueryError({ query }: { readonly query: Query<unknown> }) {
  const { value, isLoading, loadFailure, reload } = query;
  if (value !== undefined || isLoading) return null;
  return <NextPageError failure={loadFailure} onRetry={() => void reload()} />;
}
