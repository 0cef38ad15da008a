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
import { ScrollElement } from '#/views/frame/ScrollElement';
import { WithoutFailure } from '#/views/frame/WithoutFailure';
import { sightOf } from './sightOf';
import {
  EndOfList,
  FirstPageError,
  ItemFailed,
  NextPageError,
  NoItemsFound,
  PageLoadingIndicator,
} from './states';
import { useRowInSight } from './useRowInSight';
import { useStartMargin } from './useStartMargin';

/** The next page is asked for when so many items are left below the screen. */
const ITEMS_LEFT = 3;
/** Pixels above and below the screen in which rows stand ready: a slow phone is scrolled fast, too. */
const READY = 1000;
const firstRow = [0];

/** What a list view needs of the list that it draws. */
export interface Pagination<T>
  extends Pick<
    PaginationHelper<T, never>,
    'idOf' | 'loadMore' | 'refetch' | 'retry' | 'followReader'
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
  readonly areLines?: boolean;
}

/**
 * A list that loads by pages while one scrolls. It lies in the scrolling body of an `AppScaffold` or
 * a sheet, among other content if need be, and keeps only those rows that are near the screen.
 */
export function AppPagedListView<T>(props: AppPagedListViewProps<T>) {
  const { pagination, children, separator, rowHeight, areLines } = props;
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
      {index === 0 && paged.isStartOld && <OldStart pagination={pagination} />}
      <WithoutFailure instead={<ItemFailed />}>{children(item, index)}</WithoutFailure>
      {index >= items.length - ITEMS_LEFT && <NearEnd pagination={pagination} paged={paged} />}
    </div>
  );
  return (
    <>
      <VirtualRows pagination={pagination} paged={paged} rowHeight={rowHeight} areLines={areLines}>
        {row}
      </VirtualRows>
      {status === 'ongoing' && <PageLoadingIndicator />}
      {status === 'nextPageError' && <NextPageError failure={failure} onRetry={retry} />}
      {status === 'completed' && <EndOfList />}
    </>
  );
}

interface NearEndProps<T> {
  readonly pagination: Pagination<T>;
  readonly paged: PagedItems<T>;
}

/**
 * Stands in the last rows. While one of them is near the screen, each change of the list loads the next
 * page.
 */
function NearEnd<T>({ pagination, paged }: NearEndProps<T>) {
  useEffect(() => {
    if (paged.status === 'ongoing') void pagination.loadMore();
  }, [pagination, paged]);
  return null;
}

/** Stands in the first row, and loads the start of the list again when the user comes back to it. */
function OldStart<T>({ pagination }: Pick<NearEndProps<T>, 'pagination'>) {
  const guard = useGuard();
  useEffect(
    () => void guard(() => pagination.refetch(), { reportError: 'never' }),
    [guard, pagination],
  );
  return null;
}

interface VirtualRowsProps<T> extends NearEndProps<T> {
  readonly rowHeight: number | undefined;
  readonly areLines: boolean | undefined;
  readonly children: (item: T, index: number) => ReactElement;
}

function VirtualRows<T>(props: VirtualRowsProps<T>) {
  const { pagination, paged, rowHeight, areLines, children } = props;
  const scroller = use(ScrollElement);
  const [rows, startMargin] = useStartMargin(scroller);
  const list = useRowInSight(scroller, rows, {
    items: paged.items,
    idOf: (item) => pagination.idOf(item),
  });
  const sight = useEffectEvent(
    () => list.current && scroller && sightOf(list.current, scroller, startMargin),
  );
  useEffect(() => pagination.followReader(() => sight() ?? undefined), [pagination]);
  // What is in sight comes first.
  const ready = useDeferredValue(READY, 0);
  const [isAtStart, setAtStart] = useState(true);
  return (
    <div ref={rows}>
      {scroller && (
        <Virtualizer
          ref={list}
          as={areLines ? 'div' : 'ul'}
          item={areLines ? 'div' : 'li'}
          data={paged.items}
          shift={paged.isFromAbove}
          scrollRef={{ current: scroller }}
          startMargin={startMargin}
          bufferSize={ready}
          itemSize={rowHeight}
          // The first row doesn't wait for the size of the screen, but is measured with it.
          keepMounted={isAtStart ? firstRow : undefined}
          onScroll={() => setAtStart(false)}
        >
          {children}
        </Virtualizer>
      )}
    </div>
  );
}
