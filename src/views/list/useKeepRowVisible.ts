import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { VirtualizerHandle } from 'virtua';

/** After these events, the user is scrolling or pressing something else. */
const userScrollEvents = ['wheel', 'touchmove', 'pointerdown'] as const;

/**
 * Keeps the row visible that the user has pressed. It may shrink and move off the screen, for
 * example when a poll shows its result.
 */
export function useKeepRowVisible<T>(
  scroller: HTMLElement | null,
  rows: RefObject<HTMLElement | null>,
  { items, idOf }: { readonly items: readonly T[]; readonly idOf: (item: T) => unknown },
): RefObject<VirtualizerHandle | null> {
  const list = useRef<VirtualizerHandle>(null);
  const idAt = useEffectEvent((index: number) => idOf(items[index] as T));
  // New items above the row change its index.
  const indexOfId = useEffectEvent((id: unknown) => items.findIndex((item) => idOf(item) === id));
  useEffect(() => {
    const element = rows.current;
    if (!scroller || !element) return;
    const topOf = (element: Element) =>
      element.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
    let pressedId: unknown;
    const handlePress = ({ target }: MouseEvent) => {
      const index = list.current?.findItemIndex(topOf(target as Element) + scroller.scrollTop);
      pressedId = index === undefined ? undefined : idAt(index);
    };
    /** A covered page has no size. */
    const isUncovered = () => scroller.clientHeight > 0;
    const clearPressedRow = () => {
      if (isUncovered()) pressedId = undefined;
    };
    const scrollBackToRow = () => {
      if (!list.current || pressedId === undefined || !isUncovered()) return;
      const index = indexOfId(pressedId);
      if (index < 0) return;
      const end = list.current.getItemOffset(index) + list.current.getItemSize(index);
      if (topOf(element) + end <= 0) list.current.scrollToIndex(index);
    };
    const observer = new ResizeObserver(scrollBackToRow);
    observer.observe(element);
    const abortController = new AbortController();
    const { signal } = abortController;
    element.addEventListener('click', handlePress, { capture: true, signal });
    for (const eventName of userScrollEvents)
      scroller.addEventListener(eventName, clearPressedRow, { passive: true, signal });
    // Listen on the whole document: if the pressed button disappears, the list loses the focus.
    document.addEventListener('keydown', clearPressedRow, { capture: true, signal });
    return () => {
      observer.disconnect();
      abortController.abort();
    };
  }, [scroller, rows]);
  return list;
}
