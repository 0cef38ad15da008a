import {
  type ReactElement,
  type ReactNode,
  use,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useState,
  useSyncExternalStore,
} from 'react';
import { Virtualizer } from 'virtua';
import type { PagedItems } from '#/core/paging/pagedItems';
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import { useGuard } from '#/core/state/useGuard';
import { ErrorBoundary } from '#/views/frame/ErrorBoundary';
import { ScrollElement } from '#/views/frame/ScrollElement';
import {
  EndOfList,
  FirstPageError,
  ItemError,
  NextPageError,
  NoItemsFound,
  PageLoadingIndicator,
} from './listStates';
import { useKeepRowVisible } from './useKeepRowVisible';
import { useScrollOffset } from './useScrollOffset';
import { visibleRangeOf } from './visibleRangeOf';

/** The next page is asked for when so many items are left below the screen. */
const PREFETCH_ITEMS = 3;
/** Pixels above and below the screen in which rows stand ready: a slow phone is scrolled fast, too. */
const OVERSCAN_PX = 1000;
const keepFirstRow = [0];

/** What a list view needs of the list that it draws. */
export interface Pagination<T>
  extends Pick<
    PaginationHelper<T, never>,
    'idOf' | 'loadMore' | 'refetch' | 'retry' | 'trackVisibleRange'
  > {
  readonly list: Pick<PaginationHelper<T, never>['list'], 'value' | 'subscribe'>;
}

export interface AppPagedListViewProps<T> {
  readonly pagination: Pagination<T>;
  readonly children: (item: T, index: number) => ReactNode;
  /** How high most rows are, where they are high: no more are built than fit on the screen. */
  readonly rowHeight?: number;
  /** Stands between two rows. */
  readonly separator?: ReactNode;
  /** In place of the spinner, while the first page loads. */
  readonly loading?: ReactNode;
  /** Says what is missing when the list is empty. */
  readonly empty?: ReactNode;
  /** Whether a row holds several items: screen readers would count the rows of a list. */
  readonly isGrid?: boolean;
}

/**
 * A list that loads by pages while one scrolls. It lies in the scrolling body of an `AppScaffold` or
 * a sheet, among other content if need be, and keeps only those rows that are near the screen.
 */
export function AppPagedListView<T>(props: AppPagedListViewProps<T>) {
  const { pagination, children, separator, rowHeight, isGrid } = props;
  const { list } = pagination;
  const paged = useSyncExternalStore(list.subscribe, () => list.value);
  const { items, status, failure } = paged;
  const retry = () => void pagination.retry();

  if (status === 'loadingFirstPage') return props.loading ?? <PageLoadingIndicator />;
  if (status === 'firstPageError') return <FirstPageError failure={failure} onRetry={retry} />;
  if (status === 'noItemsFound') return props.empty ?? <NoItemsFound />;

  const row = (item: T, index: number) => (
    <div key={String(pagination.idOf(item))}>
      {index > 0 && separator}
      {index === 0 && paged.isStartStale && <StaleStartTrigger pagination={pagination} />}
      <ErrorBoundary fallback={<ItemError />}>{children(item, index)}</ErrorBoundary>
      {index >= items.length - PREFETCH_ITEMS && (
        <LoadMoreTrigger pagination={pagination} pagedItems={paged} />
      )}
    </div>
  );
  return (
    <>
      <VirtualRows pagination={pagination} pagedItems={paged} rowHeight={rowHeight} isGrid={isGrid}>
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
 * Stands in the last rows. While one of them is near the screen, each change of the list loads the next
 * page.
 */
function LoadMoreTrigger<T>({ pagination, pagedItems }: LoadMoreTriggerProps<T>) {
  useEffect(() => {
    if (pagedItems.status === 'ongoing') void pagination.loadMore();
  }, [pagination, pagedItems]);
  return null;
}

/** Stands in the first row, and loads the start of the list again when the user comes back to it. */
function StaleStartTrigger<T>({ pagination }: Pick<LoadMoreTriggerProps<T>, 'pagination'>) {
  const guard = useGuard();
  useEffect(
    () => void guard(() => pagination.refetch(), { reportError: 'never' }),
    [guard, pagination],
  );
  return null;
}

interface VirtualRowsProps<T> extends LoadMoreTriggerProps<T> {
  readonly rowHeight: number | undefined;
  readonly isGrid: boolean | undefined;
  readonly children: (item: T, index: number) => ReactElement;
}

function VirtualRows<T>(props: VirtualRowsProps<T>) {
  const { pagination, pagedItems, rowHeight, isGrid, children } = props;
  const scroller = use(ScrollElement);
  const [rows, startMargin] = useScrollOffset(scroller);
  const list = useKeepRowVisible(scroller, rows, {
    items: pagedItems.items,
    idOf: (item) => pagination.idOf(item),
  });
  const getVisibleRange = useEffectEvent(
    () => list.current && scroller && visibleRangeOf(list.current, scroller, startMargin),
  );
  useEffect(() => pagination.trackVisibleRange(() => getVisibleRange() ?? undefined), [pagination]);
  // What is in sight comes first.
  const ready = useDeferredValue(OVERSCAN_PX, 0);
  const [isAtStart, setAtStart] = useState(true);
  return (
    <div ref={rows}>
      {scroller && (
        <Virtualizer
          ref={list}
          as={isGrid ? 'div' : 'ul'}
          item={isGrid ? 'div' : 'li'}
          data={pagedItems.items}
          shift={pagedItems.hasChangedAbove}
          scrollRef={{ current: scroller }}
          startMargin={startMargin}
          bufferSize={ready}
          itemSize={rowHeight}
          // The first row doesn't wait for the size of the screen, but is measured with it.
          keepMounted={isAtStart ? keepFirstRow : undefined}
          onScroll={() => setAtStart(false)}
        >
          {children}
        </Virtualizer>
      )}
    </div>
  );
}
