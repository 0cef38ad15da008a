/** Space for the outline of the focused element, in pixels. */
const FOCUS_RING_MARGIN = 4;

/**
 * Shows the whole element if it is in a row that scrolls horizontally. Browsers scroll to the focused element by
 * themselves, but may show only an edge of it. WebKit does so in the next frame, unless another scroll has
 * started before.
 */
export function scrollIntoRow(element: Element | null): void {
  const row = element && findScrollingRow(element);
  if (row) requestAnimationFrame(() => showWhole(element, row));
}

function showWhole(element: Element, row: Element): void {
  const elementBox = element.getBoundingClientRect();
  const rowBox = row.getBoundingClientRect();
  const hiddenAtStart = Math.min(0, elementBox.left - FOCUS_RING_MARGIN - rowBox.left);
  const hiddenAtEnd = Math.max(0, elementBox.right + FOCUS_RING_MARGIN - rowBox.right);
  const scrollOffset = hiddenAtStart || hiddenAtEnd;
  if (scrollOffset !== 0) row.scrollBy({ left: scrollOffset });
}

function findScrollingRow(element: Element): Element | undefined {
  for (let box = element.parentElement; box; box = box.parentElement) {
    const isWider = box.scrollWidth > box.clientWidth;
    if (isWider && /auto|scroll/.test(getComputedStyle(box).overflowX)) return box;
  }
  return undefined;
}
