import { type Key, type ReactElement, use } from 'react';
import { Virtualizer } from 'virtua';
import { ScrollElement } from '#/views/frame/ScrollElement';
import { useStartMargin } from './useStartMargin';

interface LongListProps<T> {
  readonly items: readonly T[];
  readonly keyOf: (item: T) => Key;
  readonly children: (item: T) => ReactElement;
}

const firstRow = [0];

/**
 * A list that the backend sends as a whole and that has no end of its own, such as the people of a manager:
 * a few or some hundred. Only the rows near the screen are built.
 */
export function LongList<T>({ items, keyOf, children }: LongListProps<T>) {
  const scroller = use(ScrollElement);
  const [rows, startMargin] = useStartMargin(scroller);
  return (
    <div ref={rows}>
      {scroller && (
        <Virtualizer
          as="ul"
          item="li"
          data={items}
          scrollRef={{ current: scroller }}
          startMargin={startMargin}
          bufferSize={1000}
          keepMounted={firstRow}
        >
          {(item) => <div key={keyOf(item)}>{children(item)}</div>}
        </Virtualizer>
      )}
    </div>
  );
}
