/** Pixels that a mouse may move during a click. */
const MAX_CLICK_MOVEMENT_PX = 4;

/**
 * Lets users select text with the mouse on cards that open when clicked. The click that ends a
 * selection is ignored.
 */
export function allowTextSelection(): void {
  let start = { x: 0, y: 0 };
  const handlePress = ({ clientX: x, clientY: y }: PointerEvent) => {
    start = { x, y };
  };
  const handleClick = (event: MouseEvent) => {
    const { clientX, clientY, detail, target } = event;
    const hasMoved = Math.hypot(clientX - start.x, clientY - start.y) > MAX_CLICK_MOVEMENT_PX;
    // `detail` counts the clicks. A double click selects a word. It is 0 for keyboard clicks, which
    // have no position.
    if (detail > 1 || (detail === 1 && hasMoved)) {
      const selection = getSelection();
      const isWithin = selection?.type === 'Range' && selection.containsNode(target as Node, true);
      if (isWithin) event.stopPropagation();
    }
  };
  document.addEventListener('pointerdown', handlePress, { capture: true, passive: true });
  document.addEventListener('click', handleClick, { capture: true });
}
