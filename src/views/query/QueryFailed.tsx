import type { Query } from '#/core/state/useQuery';
import { NextPageError } from '#/views/list/states';

/** Stands in one line for what a page shows among other things, when that could not be loaded. */
export const QueryFailed = ({ query }: { readonly query: Query<unknown> }) => (
  <NextPageError failure={query.loadFailure} onRetry={() => void query.reload()} />
);
