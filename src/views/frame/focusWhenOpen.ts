/**
 * Puts the cursor into a field that has just opened. The toolkit draws the bar around it a moment later, or
 * much later, where the page's code is still on its way. Returns a function that stops the waiting.
 */
export function focusWhenOpen(field: HTMLElement | null): (() => void) | undefined {
  if (!field) return;
  const drawn = new ResizeObserver(() => {
    field.focus({ preventScroll: true });
    if (field === document.activeElement) drawn.disconnect();
  });
  drawn.observe(field);
  return () => drawn.disconnect();
}
