import type { ReactNode } from 'react';
import { GRID_GAP, GridRow } from './GridRow';
import { useColumns } from './useColumns';
import styles from './VirtualGrid.module.css';
import { VirtualList } from './VirtualList';

interface VirtualGridProps<T> {
  readonly items: readonly T[];
  /** In rem. As many cards stand side by side as fit. */
  readonly cardWidth: number;
  readonly children: (item: T) => ReactNode;
}

/** A `VirtualList` of cards that are narrower than the page. Screen readers count the cards, not the rows. */
export function VirtualGrid<T>({ items, cardWidth, children }: VirtualGridProps<T>) {
  const [grid, columns] = useColumns(cardWidth, GRID_GAP);
  const rowCount = Math.ceil(items.length / columns);
  const rowStarts = Array.from({ length: rowCount }, (_, row) => row * columns);
  return (
    // biome-ignore lint/a11y/useSemanticElements: between a ul and its items there may be no rows
    <div ref={grid} role="list">
      <VirtualList items={rowStarts} getKey={(start) => start} areLines>
        {(start) => (
          <GridRow columns={columns}>
            {items.slice(start, start + columns).map((item, column) => (
              // biome-ignore lint/a11y/useSemanticElements: as above
              <div
                // biome-ignore lint/suspicious/noArrayIndexKey: the items never change their places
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
