import { useMemo } from 'react';
import type { PagedItems } from '#/core/paging/pagedItems';
import { AppPagedListView, type AppPagedListViewProps, type Pagination } from './AppPagedListView';
import { GRID_GAP, GridRow } from './GridRow';
import { useColumns } from './useColumns';

type Line<T> = readonly [T, ...T[]];

interface AppPagedGridViewProps<T> extends AppPagedListViewProps<T> {
  /** In rem. As many cards stand side by side as fit. */
  readonly cardWidth: number;
}

/** An `AppPagedListView` of cards that are narrower than the page. */
export function AppPagedGridView<T>(props: AppPagedGridViewProps<T>) {
  const { pagination, cardWidth, children, ...look } = props;
  const [grid, columns] = useColumns(cardWidth, GRID_GAP);
  const lines = useMemo(() => inLines(pagination, columns), [pagination, columns]);
  return (
    <div ref={grid}>
      <AppPagedListView {...look} pagination={lines} areLines>
        {(line, row) => (
          <GridRow columns={columns}>
            {line.map((item, place) => (
              <div key={String(pagination.idOf(item))}>{children(item, row * columns + place)}</div>
            ))}
          </GridRow>
        )}
      </AppPagedListView>
    </div>
  );
}

/** The same list, several items at a time. */
function inLines<T>(pagination: Pagination<T>, columns: number): Pagination<Line<T>> {
  const { list } = pagination;
  let drawn: { readonly from: PagedItems<T>; readonly lines: PagedItems<Line<T>> } | undefined;
  return {
    list: {
      subscribe: list.subscribe,
      get value() {
        if (drawn?.from !== list.value) {
          const { items, ...state } = list.value;
          drawn = { from: list.value, lines: { ...state, items: linesOf(items, columns) } };
        }
        return drawn.lines;
      },
    },
    idOf: ([first]) => pagination.idOf(first),
    loadMore: () => pagination.loadMore(),
    refetch: () => pagination.refetch(),
    retry: () => pagination.retry(),
    followReader: (sight) =>
      pagination.followReader(() => {
        const lines = sight();
        if (!lines) return undefined;
        const { first, last, ...place } = lines;
        return { ...place, first: first * columns, last: (last + 1) * columns - 1 };
      }),
  };
}

function linesOf<T>(items: readonly T[], columns: number): readonly Line<T>[] {
  const count = Math.ceil(items.length / columns);
  const line = (_: unknown, row: number) => items.slice(row * columns, (row + 1) * columns);
  return Array.from({ length: count }, line) as unknown as readonly Line<T>[];
}
