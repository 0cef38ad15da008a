import { type ReactNode, useEffect, useSyncExternalStore } from 'react';
import type { PagedItems } from '#/core/paging/pagedItems';
import { useGuard } from '#/core/state/useGuard';
import { ErrorBoundary } from '#/views/frame/ErrorBoundary';
import {
  EndOfList,
  FirstPageError,
  ItemError,
  NextPageError,
  NoItemsFound,
  PageLoadingIndicator,
} from './listStates';
import type { Pagination } from './pagination';
import { VirtualRows } from './VirtualRows';

/** The next page is requested when only this many items are left below the screen. */
const PREFETCH_ITEMS = 3;

export interface AppPagedListViewProps<T> {
  readonly pagination: Pagination<T>;
  readonly children: (item: T, index: number) => ReactNode;
  /**
   * The usual height of a row in pixels. If rows are high, it avoids rendering more than fit on the
   * screen.
   */
  readonly rowHeight?: number;
  readonly separator?: ReactNode;
  /** Replaces the spinner while the first page loads. */
  readonly loading?: ReactNode;
  readonly empty?: ReactNode;
  /**
   * Whether a row contains several items. Such a list isn't marked up as a list, because screen
   * readers would count the rows.
   */
  readonly isGrid?: boolean;
}

/**
 * A virtual list that loads more pages while the user scrolls. Render it inside the scrolling
 * content of an `AppScaffold` or a sheet.
 */
export function AppPagedListView<T>(props: AppPagedListViewProps<T>) {
  const { pagination, children, separator, rowHeight, isGrid } = props;
  const { list } = pagination;
  const pagedItems = useSyncExternalStore(list.subscribe, () => list.value);
  const { items, status, failure } = pagedItems;
  const retry = () => void pagination.retry();

  if (status === 'loadingFirstPage') return props.loading ?? <PageLoadingIndicator />;
  if (status === 'firstPageError') return <FirstPageError failure={failure} onRetry={retry} />;
  if (status === 'noItemsFound') return props.empty ?? <NoItemsFound />;

  const row = (item: T, index: number) => (
    <div key={String(pagination.idOf(item))}>
      {index > 0 && separator}
      {index === 0 && pagedItems.isStartStale && <StaleStartTrigger pagination={pagination} />}
      <ErrorBoundary fallback={<ItemError />}>{children(item, index)}</ErrorBoundary>
      {index >= items.length - PREFETCH_ITEMS && (
        <LoadMoreTrigger pagination={pagination} pagedItems={pagedItems} />
      )}
    </div>
  );
  return (
    <>
      <VirtualRows
        pagination={pagination}
        pagedItems={pagedItems}
        rowHeight={rowHeight}
        isGrid={isGrid}
      >
        {row}
      </VirtualRows>
      {status === 'ongoing' && <PageLoadingIndicator />}
      {status === 'nextPageError' && <NextPageError failure={failure} onRetry={retry} />}
      {status === 'completed' && <EndOfList />}
    </>
  );
}

interface LoadMoreTriggerProps<T> {
  readonly pagination: Pagination<T>;
  readonly pagedItems: PagedItems<T>;
}

/**
 * Rendered inside the last rows. Loads the next page whenever the list changes while one of these
 * rows is mounted.
 */
function LoadMoreTrigger<T>({ pagination, pagedItems }: LoadMoreTriggerProps<T>) {
  useEffect(() => {
    if (pagedItems.status === 'ongoing') void pagination.loadMore();
  }, [pagination, pagedItems]);
  return null;
}

/**
 * Rendered inside the first row. Refetches a stale start of the list when the user scrolls back to
 * it.
 */
function StaleStartTrigger<T>({ pagination }: Pick<LoadMoreTriggerProps<T>, 'pagination'>) {
  const guard = useGuard();
  useEffect(
    () => void guard(() => pagination.refetch(), { reportError: 'never' }),
    [guard, pagination],
  );
  return null;
}
