import type { ReactNode } from 'react';
import { GRID_GAP, GridRow } from './GridRow';
import { useColumns } from './useColumns';
import styles from './VirtualGrid.module.css';
import { VirtualList } from './VirtualList';

interface VirtualGridProps<T> {
  readonly items: readonly T[];
  /** The minimum width of a card in rem. */
  readonly cardWidth: number;
  readonly children: (item: T) => ReactNode;
}

/** A `VirtualList` with several cards in each row. Screen readers count the cards, not the rows. */
export function VirtualGrid<T>({ items, cardWidth, children }: VirtualGridProps<T>) {
  const [grid, columns] = useColumns(cardWidth, GRID_GAP);
  const rowCount = Math.ceil(items.length / columns);
  const rowStarts = Array.from({ length: rowCount }, (_, row) => row * columns);
  return (
    // biome-ignore lint/a11y/useSemanticElements: a `ul` can't contain rows that contain the items
    <div ref={grid} role="list">
      <VirtualList items={rowStarts} getKey={(start) => start} isGrid>
        {(start) => (
          <GridRow columns={columns}>
            {items.slice(start, start + columns).map((item, column) => (
              // biome-ignore lint/a11y/useSemanticElements: an `li` needs a `ul` as its parent
              <div
                // biome-ignore lint/suspicious/noArrayIndexKey: the items are never reordered
                key={column}
                role="listitem"
                aria-posinset={start + column + 1}
                aria-setsize={items.length}
                className={styles.cell}
              >
                {children(item)}
              </div>
            ))}
          </GridRow>
        )}
      </VirtualList>
    </div>
  );
}
