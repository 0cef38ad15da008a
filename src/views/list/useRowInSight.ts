import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { VirtualizerHandle } from 'virtua';

/** What the user does next in the list may move it on purpose. */
const moves = ['wheel', 'touchmove', 'pointerdown'] as const;

/**
 * A row may become lower after a press: a poll shows its result, here or on its own page. If it would slip
 * out above the screen by that, it is brought back.
 */
export function useRowInSight<T>(
  scroller: HTMLElement | null,
  rows: RefObject<HTMLElement | null>,
  { items, idOf }: { readonly items: readonly T[]; readonly idOf: (item: T) => unknown },
): RefObject<VirtualizerHandle | null> {
  const list = useRef<VirtualizerHandle>(null);
  const idAt = useEffectEvent((place: number) => idOf(items[place] as T));
  // What is new above it has moved it on.
  const placeOf = useEffectEvent((id: unknown) => items.findIndex((item) => idOf(item) === id));
  useEffect(() => {
    const element = rows.current;
    if (!scroller || !element) return;
    const startOf = (one: Element) =>
      one.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
    let pressed: unknown;
    const press = ({ target }: MouseEvent) => {
      const place = list.current?.findItemIndex(startOf(target as Element) + scroller.scrollTop);
      pressed = place === undefined ? undefined : idAt(place);
    };
    /** A page below another one has no size. */
    const isOnTop = () => scroller.clientHeight > 0;
    const forget = () => {
      if (isOnTop()) pressed = undefined;
    };
    const bringBack = () => {
      if (!list.current || pressed === undefined || !isOnTop()) return;
      const place = placeOf(pressed);
      if (place < 0) return;
      const end = list.current.getItemOffset(place) + list.current.getItemSize(place);
      if (startOf(element) + end <= 0) list.current.scrollToIndex(place);
    };
    const observer = new ResizeObserver(bringBack);
    observer.observe(element);
    const ended = new AbortController();
    const { signal } = ended;
    element.addEventListener('click', press, { capture: true, signal });
    for (const move of moves) scroller.addEventListener(move, forget, { passive: true, signal });
    // A button that went away with the press has left the keyboard to the whole page.
    document.addEventListener('keydown', forget, { capture: true, signal });
    return () => {
      observer.disconnect();
      ended.abort();
    };
  }, [scroller, rows]);
  return list;
}
