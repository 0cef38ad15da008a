import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { VirtualizerHandle } from 'virtua';

/** What the user does next in the list may move it on purpose. */
const userScrollEvents = ['wheel', 'touchmove', 'pointerdown'] as const;

/**
 * A row may become lower after a press: a poll shows its result, here or on its own page. If it would slip
 * out above the screen by that, it is brought back.
 */
export function useKeepRowVisible<T>(
  scroller: HTMLElement | null,
  rows: RefObject<HTMLElement | null>,
  { items, idOf }: { readonly items: readonly T[]; readonly idOf: (item: T) => unknown },
): RefObject<VirtualizerHandle | null> {
  const list = useRef<VirtualizerHandle>(null);
  const idAt = useEffectEvent((index: number) => idOf(items[index] as T));
  // What is new above it has moved it on.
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
    /** A page below another one has no size. */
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
    // A button that went away with the press has left the keyboard to the whole page.
    document.addEventListener('keydown', forget, { capture: true, signal });
    return () => {
      observer.disconnect();
      ended.abort();
    };
  }, [scroller, rows]);
  return list;
}
