import type { Query } from '#/core/state/useQuery';
import { NextPageError } from '#/views/list/listStates';

/** Stands in one line for what a page shows among other things, when that could not be loaded. */
export function QueryError({ query }: { readonly query: Query<unknown> }) {
  const { value, isLoading, loadFailure, reload } = query;
  if (value !== undefined || isLoading) return null;
  return <NextPageError failure={loadFailure} onRetry={() => void reload()} />;
}
