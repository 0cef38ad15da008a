import type { ReactNode } from 'react';
import type { Query } from '#/core/state/useQuery';
import { FirstPageError, PageLoadingIndicator } from '#/views/list/listStates';

interface QueryViewProps<T> {
  readonly query: Query<T>;
  readonly children: (data: T) => ReactNode;
  /** Replaces the spinner while the query loads. */
  readonly loading?: ReactNode;
  readonly retryLabel?: 'try_again' | 'retry';
}

/** Renders the data of a query, or a spinner or error instead. */
export function QueryView<T>({ query, children, loading, retryLabel }: QueryViewProps<T>) {
  const { value, isLoading, loadFailure, reload } = query;
  if (value !== undefined) return children(value);
  if (isLoading) return loading ?? <PageLoadingIndicator />;
  return (
    <FirstPageError failure={loadFailure} retryLabel={retryLabel} onRetry={() => void reload()} />
  );
}
