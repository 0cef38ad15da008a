/** Leaves room for the line around the focused element. In pixels. */
const MARGIN = 4;

/**
 * Shows all of an element that stands in a row which moves sideways. Browsers scroll there by themselves,
 * but are content with an edge of what has just got the focus.
 */
export function showInRow(element: Element | null): void {
  const row = element && rowAround(element);
  if (!row) return;
  const inner = element.getBoundingClientRect();
  const outer = row.getBoundingClientRect();
  const before = Math.min(0, inner.left - MARGIN - outer.left);
  const behind = Math.max(0, inner.right + MARGIN - outer.right);
  row.scrollBy({ left: before || behind });
}

function rowAround(element: Element): Element | undefined {
  for (let box = element.parentElement; box; box = box.parentElement) {
    const isWider = box.scrollWidth > box.clientWidth;
    if (isWider && /auto|scroll/.test(getComputedStyle(box).overflowX)) return box;
  }
  return undefined;
}
