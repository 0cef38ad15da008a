import type { VirtualizerHandle } from 'virtua';
import type { VisibleRange } from '#/core/paging/pagedItems';

export function visibleRangeOf(
  list: VirtualizerHandle,
  scroller: HTMLElement,
  startMargin: number,
): VisibleRange {
  const { scrollOffset, viewportSize } = list;
  return {
    first: list.findItemIndex(scrollOffset),
    last: list.findItemIndex(scrollOffset + viewportSize),
    isAtStart: scrollOffset <= startMargin,
    isCovered: scroller.clientHeight === 0,
  };
}
