import { type Key, type ReactNode, use } from 'react';
import { Virtualizer } from 'virtua';
import { ScrollElement } from '#/views/frame/ScrollElement';
import { useScrollOffset } from './useScrollOffset';

interface VirtualListProps<T> {
  readonly items: readonly T[];
  readonly getKey: (item: T) => Key;
  /** The index of a row that always stays mounted. */
  readonly mountedIndex?: number;
  /**
   * The usual height of a row in pixels. Set it if the list must scroll to a distant row at once.
   */
  readonly rowHeight?: number;
  /**
   * Whether a row contains several items. Such a list isn't marked up as a list, because screen
   * readers would count the rows.
   */
  readonly isGrid?: boolean;
  readonly children: (item: T) => ReactNode;
}

/** A virtual list for items that the backend returns all at once, such as the team of a manager. */
export function VirtualList<T>(props: VirtualListProps<T>) {
  const { items, getKey, mountedIndex = 0, rowHeight, isGrid, children } = props;
  const scroller = use(ScrollElement);
  const [rows, startMargin] = useScrollOffset(scroller);
  return (
    <div ref={rows}>
      {scroller && (
        <Virtualizer
          as={isGrid ? 'div' : 'ul'}
          item={isGrid ? 'div' : 'li'}
          data={items}
          scrollRef={{ current: scroller }}
          startMargin={startMargin}
          bufferSize={1000}
          itemSize={rowHeight}
          // Render the first row at once. All others wait until the size of the screen is known.
          keepMounted={[...new Set([0, mountedIndex])]}
        >
          {(item) => <div key={getKey(item)}>{children(item)}</div>}
        </Virtualizer>
      )}
    </div>
  );
}
