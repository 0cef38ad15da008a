import { useMemo } from 'react';
import type { PagedItems } from '#/core/paging/pagedItems';
import { AppPagedListView, type AppPagedListViewProps } from './AppPagedListView';
import { GRID_GAP, GridRow } from './GridRow';
import type { Pagination } from './pagination';
import { useColumns } from './useColumns';

type RowItems<T> = readonly [T, ...T[]];

interface AppPagedGridViewProps<T> extends AppPagedListViewProps<T> {
  /** The minimum width of a card in rem. */
  readonly cardWidth: number;
}

export function AppPagedGridView<T>(props: AppPagedGridViewProps<T>) {
  const { pagination, cardWidth, children, ...listProps } = props;
  const [grid, columns] = useColumns(cardWidth, GRID_GAP);
  const rows = useMemo(() => paginateRows(pagination, columns), [pagination, columns]);
  return (
    <div ref={grid}>
      <AppPagedListView {...listProps} pagination={rows} isGrid>
        {(row, rowIndex) => (
          <GridRow columns={columns}>
            {row.map((item, index) => (
              <div key={String(pagination.idOf(item))}>
                {children(item, rowIndex * columns + index)}
              </div>
            ))}
          </GridRow>
        )}
      </AppPagedListView>
    </div>
  );
}

/** Converts a list of items into a list of rows. */
function paginateRows<T>(pagination: Pagination<T>, columns: number): Pagination<RowItems<T>> {
  const { list } = pagination;
  let cachedRows:
    | { readonly source: PagedItems<T>; readonly rows: PagedItems<RowItems<T>> }
    | undefined;
  return {
    list: {
      subscribe: list.subscribe,
      get value() {
        if (cachedRows?.source !== list.value) {
          const { items, ...state } = list.value;
          cachedRows = {
            source: list.value,
            rows: { ...state, items: splitIntoRows(items, columns) },
          };
        }
        return cachedRows.rows;
      },
    },
    idOf: ([first]) => pagination.idOf(first),
    loadMore: () => pagination.loadMore(),
    refetch: () => pagination.refetch(),
    retry: () => pagination.retry(),
    trackVisibleRange: (getVisibleRange) =>
      pagination.trackVisibleRange(() => {
        const visibleRows = getVisibleRange();
        if (!visibleRows) return undefined;
        const { first, last, ...rest } = visibleRows;
        return { ...rest, first: first * columns, last: (last + 1) * columns - 1 };
      }),
  };
}

function splitIntoRows<T>(items: readonly T[], columns: number): readonly RowItems<T>[] {
  const count = Math.ceil(items.length / columns);
  const getRow = (_: unknown, index: number) => items.slice(index * columns, (index + 1) * columns);
  return Array.from({ length: count }, getRow) as unknown as readonly RowItems<T>[];
}
