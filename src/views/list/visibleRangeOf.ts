import type { VirtualizerHandle } from 'virtua';
import type { VisibleRange } from '#/core/paging/pagedItems';

/** Milliseconds without a scroll event after which a list counts as stopped. */
const SCROLL_END_MS = 150;

export function visibleRangeOf(
  list: VirtualizerHandle,
  scroller: HTMLElement,
  startMargin: number,
  lastScrollAt: number,
): VisibleRange {
  const { scrollOffset, viewportSize } = list;
  return {
    first: list.findItemIndex(scrollOffset),
    last: list.findItemIndex(scrollOffset + viewportSize),
    isAtStart: scrollOffset <= startMargin,
    isScrolling: performance.now() - lastScrollAt < SCROLL_END_MS,
    isCovered: scroller.clientHeight === 0,
  };
}
