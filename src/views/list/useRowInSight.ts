import { type RefObject, useEffect, useRef } from 'react';
import type { VirtualizerHandle } from 'virtua';

/**
 * What one has pressed may become lower: a poll shows its result, here or on the page of its own that
 * was opened. A row that would slip out above the screen by that is brought back, unless one has
 * scrolled on.
 */
export function useRowInSight(
  scroller: HTMLElement | null,
  rows: RefObject<HTMLElement | null>,
): RefObject<VirtualizerHandle | null> {
  const list = useRef<VirtualizerHandle>(null);
  useEffect(() => {
    const element = rows.current;
    if (!scroller || !element) return;
    let pressed: number | undefined;
    const press = ({ clientY }: MouseEvent) => {
      const place = clientY - scroller.getBoundingClientRect().top + scroller.scrollTop;
      pressed = list.current?.findItemIndex(place);
    };
    const scrollOn = () => {
      pressed = undefined;
    };
    const bringBack = () => {
      // A page below another one has no size.
      if (!list.current || pressed === undefined || scroller.clientHeight === 0) return;
      const start = element.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
      const end = list.current.getItemOffset(pressed) + list.current.getItemSize(pressed);
      if (start + end <= 0) list.current.scrollToIndex(pressed);
    };
    const observer = new ResizeObserver(bringBack);
    observer.observe(element);
    const ended = new AbortController();
    const { signal } = ended;
    element.addEventListener('click', press, { capture: true, signal });
    scroller.addEventListener('wheel', scrollOn, { passive: true, signal });
    scroller.addEventListener('touchmove', scrollOn, { passive: true, signal });
    return () => {
      observer.disconnect();
      ended.abort();
    };
  }, [scroller, rows]);
  return list;
}
