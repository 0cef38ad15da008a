import {
  type ReactElement,
  use,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Virtualizer } from 'virtua';
import type { PagedItems } from '#/core/paging/pagedItems';
import { ScrollElement } from '#/views/frame/ScrollElement';
import type { Pagination } from './pagination';
import { useKeepRowVisible } from './useKeepRowVisible';
import { useScrollOffset } from './useScrollOffset';
import { visibleRangeOf } from './visibleRangeOf';

/**
 * Pixels above and below the screen in which rows are already rendered, for fast scrolling on slow
 * phones.
 */
const OVERSCAN_PX = 1000;
const keepFirstRow = [0];

interface VirtualRowsProps<T> {
  readonly pagination: Pagination<T>;
  readonly pagedItems: PagedItems<T>;
  readonly rowHeight: number | undefined;
  readonly isGrid: boolean | undefined;
  readonly children: (item: T, index: number) => ReactElement;
}

/** The rows of `AppPagedListView`. */
export function VirtualRows<T>(props: VirtualRowsProps<T>) {
  const { pagination, pagedItems, rowHeight, isGrid, children } = props;
  const { items, hasChangedAbove } = pagedItems;
  const scroller = use(ScrollElement);
  const [element, startMargin] = useScrollOffset(scroller);
  const list = useKeepRowVisible(scroller, element, {
    items,
    idOf: (item) => pagination.idOf(item),
  });
  const getVisibleRange = useEffectEvent(
    () => list.current && scroller && visibleRangeOf(list.current, scroller, startMargin),
  );
  useEffect(() => pagination.trackVisibleRange(() => getVisibleRange() ?? undefined), [pagination]);
  const scrollTop = useRef<number>(undefined);
  // When the focused row moves, React focuses it again, which scrolls to it. React can't undo that, because the
  // scroller is in the shadow root of `ion-content`.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only other items move the rows
  useLayoutEffect(() => {
    if (!scroller) return;
    const { current = scroller.scrollTop } = scrollTop;
    // Setting the same value would stop a running animation.
    if (!hasChangedAbove && scroller.scrollTop !== current) scroller.scrollTop = current;
    // React cleans up after it has moved the rows, and before it sets the focus.
    return () => {
      scrollTop.current = scroller.scrollTop;
    };
  }, [scroller, items]);
  // Render the visible rows first, and those around them afterwards.
  const overscan = useDeferredValue(OVERSCAN_PX, 0);
  const [isAtStart, setAtStart] = useState(true);
  return (
    <div ref={element}>
      {scroller && (
        <Virtualizer
          ref={list}
          as={isGrid ? 'div' : 'ul'}
          item={isGrid ? 'div' : 'li'}
          data={items}
          shift={hasChangedAbove}
          scrollRef={{ current: scroller }}
          startMargin={startMargin}
          bufferSize={overscan}
          itemSize={rowHeight}
          // Render the first row at once. All others wait until the size of the screen is known.
          keepMounted={isAtStart ? keepFirstRow : undefined}
          onScroll={() => setAtStart(false)}
        >
          {children}
        </Virtualizer>
      )}
    </div>
  );
}
