import { useMemo } from 'react';
import type { PagedItems } from '#/core/paging/pagedItems';
import { AppPagedListView, type AppPagedListViewProps, type Pagination } from './AppPagedListView';
import { GRID_GAP, GridRow } from './GridRow';
import { useColumns } from './useColumns';

type RowItems<T> = readonly [T, ...T[]];

interface AppPagedGridViewProps<T> extends AppPagedListViewProps<T> {
  /** The minimum width of a card in rem. */
  readonly cardWidth: number;
}

/** An `AppPagedListView` with several cards in each row. */
export function AppPagedGridView<T>(props: AppPagedGridViewProps<T>) {
  const { pagination, cardWidth, children, ...look } = props;
  const [grid, columns] = useColumns(cardWidth, GRID_GAP);
  const lines = useMemo(() => paginateRows(pagination, columns), [pagination, columns]);
  return (
    <div ref={grid}>
      <AppPagedListView {...look} pagination={lines} isGrid>
        {(line, row) => (
          <GridRow columns={columns}>
            {line.map((item, index) => (
              <div key={String(pagination.idOf(item))}>{children(item, row * columns + index)}</div>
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
  let drawn:
    | { readonly source: PagedItems<T>; readonly lines: PagedItems<RowItems<T>> }
    | undefined;
  return {
    list: {
      subscribe: list.subscribe,
      get value() {
        if (drawn?.source !== list.value) {
          const { items, ...state } = list.value;
          drawn = { source: list.value, lines: { ...state, items: splitIntoRows(items, columns) } };
        }
        return drawn.lines;
      },
    },
    idOf: ([first]) => pagination.idOf(first),
    loadMore: () => pagination.loadMore(),
    refetch: () => pagination.refetch(),
    retry: () => pagination.retry(),
    trackVisibleRange: (getVisibleRange) =>
      pagination.trackVisibleRange(() => {
        const lines = getVisibleRange();
        if (!lines) return undefined;
        const { first, last, ...place } = lines;
        return { ...place, first: first * columns, last: (last + 1) * columns - 1 };
      }),
  };
}

function splitIntoRows<T>(items: readonly T[], columns: number): readonly RowItems<T>[] {
  const count = Math.ceil(items.length / columns);
  const line = (_: unknown, row: number) => items.slice(row * columns, (row + 1) * columns);
  return Array.from({ length: count }, line) as unknown as readonly RowItems<T>[];
}
