import {
  createContext,
  type ReactElement,
  use,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { type CustomItemComponentProps, Virtualizer } from 'virtua';
import type { PagedItems } from '#/core/paging/pagedItems';
import { ScrollElement } from '#/views/frame/ScrollElement';
import type { Pagination } from './pagination';
import { useKeepRowVisible } from './useKeepRowVisible';
import { useRemovalDelay } from './useRemovalDelay';
import { useScrollOffset } from './useScrollOffset';
import { useSteadyRows } from './useSteadyRows';
import styles from './VirtualRows.module.css';
import { visibleRangeOf } from './visibleRangeOf';

/**
 * Pixels above and below the screen in which rows are already rendered, for fast scrolling on slow
 * phones.
 */
const OVERSCAN_PX = 1000;
const keepFirstRow = [0];
/** Milliseconds without a scroll event after which a list counts as stopped. */
const SCROLL_END_MS = 150;

interface VirtualRowsProps<T> {
  readonly pagination: Pagination<T>;
  readonly pagedItems: PagedItems<T>;
  readonly rowHeight: number | undefined;
  readonly isGrid: boolean | undefined;
  readonly isRemoved: ((item: T) => boolean) | undefined;
  readonly children: (item: T, index: number) => ReactElement;
}

/** The rows of `AppPagedListView`. */
export function VirtualRows<T>(props: VirtualRowsProps<T>) {
  const { pagination, pagedItems, rowHeight, isGrid, isRemoved, children } = props;
  const { items, hasChangedAbove } = pagedItems;
  const idOf = (item: T) => pagination.idOf(item);
  const scroller = use(ScrollElement);
  const [element, startMargin] = useScrollOffset(scroller);
  const { rows, areTapped, handleTap } = useSteadyRows(items, idOf);
  useRemovalDelay(element, rows, idOf);
  const list = useKeepRowVisible(scroller, element, { items: rows, idOf });
  const lastScrollAt = useRef(Number.NEGATIVE_INFINITY);
  const isInUse = () => areTapped() || performance.now() - lastScrollAt.current < SCROLL_END_MS;
  const getVisibleRange = useEffectEvent(
    () =>
      list.current &&
      scroller && { ...visibleRangeOf(list.current, scroller, startMargin), isInUse: isInUse() },
  );
  useEffect(() => pagination.trackVisibleRange(() => getVisibleRange() ?? undefined), [pagination]);
  // Render the visible rows first, and those around them afterwards.
  const overscan = useDeferredValue(OVERSCAN_PX, 0);
  const [isAtStart, setAtStart] = useState(true);
  const isRemovedAt = (index: number) => {
    const item = rows[index] as T;
    return !items.includes(item) || isRemoved?.(item) === true;
  };
  return (
    // The Enter key and screen readers may only trigger a click.
    <div ref={element} onPointerDownCapture={handleTap} onClickCapture={handleTap}>
      {scroller && (
        <RemovedRows value={isRemovedAt}>
          <Virtualizer
            ref={list}
            as={isGrid ? 'div' : 'ul'}
            item={isGrid ? 'div' : ListRow}
            data={rows}
            shift={hasChangedAbove}
            scrollRef={{ current: scroller }}
            startMargin={startMargin}
            bufferSize={overscan}
            itemSize={rowHeight}
            // Render the first row at once. All others wait until the size of the screen is known.
            keepMounted={isAtStart ? keepFirstRow : undefined}
            onScroll={() => {
              lastScrollAt.current = performance.now();
              setAtStart(false);
            }}
          >
            {children}
          </Virtualizer>
        </RemovedRows>
      )}
    </div>
  );
}

/** Returns whether the item at this index was removed, while its row is still shown. */
const RemovedRows = createContext<(index: number) => boolean>(() => false);

function ListRow({ index, ...props }: CustomItemComponentProps) {
  const isRemoved = use(RemovedRows)(index);
  return (
    <li {...props} className={styles.row} inert={isRemoved} data-removed={isRemoved || undefined} />
  );
}
