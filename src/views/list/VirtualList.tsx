import { type Key, type ReactNode, use } from 'react';
import { Virtualizer } from 'virtua';
import { ScrollElement } from '#/views/frame/ScrollElement';
import { useScrollOffset } from './useScrollOffset';

interface VirtualListProps<T> {
  readonly items: readonly T[];
  readonly getKey: (item: T) => Key;
  /** The place of a row that is there wherever one has scrolled to. */
  readonly mountedIndex?: number;
  /** How high most rows are, where one far down is shown at once. */
  readonly rowHeight?: number;
  /** Whether a row holds several items: screen readers would count the rows of a list. */
  readonly areLines?: boolean;
  readonly children: (item: T) => ReactNode;
}

/**
 * A list that the backend sends as a whole and that has no end of its own, such as the people of a manager:
 * a few or some hundred. Only the rows near the screen are built.
 */
export function VirtualList<T>(props: VirtualListProps<T>) {
  const { items, getKey, mountedIndex = 0, rowHeight, areLines, children } = props;
  const scroller = use(ScrollElement);
  const [rows, startMargin] = useScrollOffset(scroller);
  return (
    <div ref={rows}>
      {scroller && (
        <Virtualizer
          as={areLines ? 'div' : 'ul'}
          item={areLines ? 'div' : 'li'}
          data={items}
          scrollRef={{ current: scroller }}
          startMargin={startMargin}
          bufferSize={1000}
          itemSize={rowHeight}
          // The first row doesn't wait for the size of the screen, but is measured with it.
          keepMounted={[...new Set([0, mountedIndex])]}
        >
          {(item) => <div key={getKey(item)}>{children(item)}</div>}
        </Virtualizer>
      )}
    </div>
  );
}
