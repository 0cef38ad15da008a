/** By so many pixels a hand moves while it clicks. */
const MAX_CLICK_MOVEMENT_PX = 4;

/**
 * Words can be selected with the mouse wherever they stand, also on a card that opens when it is clicked:
 * letting go of the button at their end is no click then.
 */
export function allowTextSelection(): void {
  let start = { x: 0, y: 0 };
  const handlePress = ({ clientX: x, clientY: y }: PointerEvent) => {
    start = { x, y };
  };
  const click = (event: MouseEvent) => {
    const { clientX, clientY, detail, target } = event;
    const hasMoved = Math.hypot(clientX - start.x, clientY - start.y) > MAX_CLICK_MOVEMENT_PX;
    // The second click of two selects a word. One that a key has made has no place, and no number.
    if (detail > 1 || (detail === 1 && hasMoved)) {
      const selection = getSelection();
      const isWithin = selection?.type === 'Range' && selection.containsNode(target as Node, true);
      if (isWithin) event.stopPropagation();
    }
  };
  document.addEventListener('pointerdown', handlePress, { capture: true, passive: true });
  document.addEventListener('click', click, { capture: true });
}
