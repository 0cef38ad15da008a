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
  const placeOf = useEffectEvent((id: unknown) => items.findIndex((item) => idOf(item) === id));
  useEffect(() => {
    const element = rows.current;
    if (!scroller || !element) return;
    const startOf = (element: Element) =>
      element.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
    let pressed: unknown;
    const handlePress = ({ target }: MouseEvent) => {
      const index = list.current?.findItemIndex(startOf(target as Element) + scroller.scrollTop);
      pressed = index === undefined ? undefined : idAt(index);
    };
    /** A covered page has no size. */
    const isOnTop = () => scroller.clientHeight > 0;
    const forget = () => {
      if (isOnTop()) pressed = undefined;
    };
    const bringBack = () => {
      if (!list.current || pressed === undefined || !isOnTop()) return;
      const index = placeOf(pressed);
      if (index < 0) return;
      const end = list.current.getItemOffset(index) + list.current.getItemSize(index);
      if (startOf(element) + end <= 0) list.current.scrollToIndex(index);
    };
    const observer = new ResizeObserver(bringBack);
    observer.observe(element);
    const ended = new AbortController();
    const { signal } = ended;
    element.addEventListener('click', handlePress, { capture: true, signal });
    for (const move of userScrollEvents)
      scroller.addEventListener(move, forget, { passive: true, signal });
    // Listen on the whole document: if the pressed button disappears, the list loses the focus.
    document.addEventListener('keydown', forget, { capture: true, signal });
    return () => {
      observer.disconnect();
      ended.abort();
    };
  }, [scroller, rows]);
  return list;
}
