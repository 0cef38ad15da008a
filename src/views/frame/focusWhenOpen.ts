/**
 * Focuses a field that has just opened. Ionic renders the surrounding bar later, so this function
 * waits until the field accepts the focus. Returns a function that cancels the wait.
 */
export function focusWhenOpen(field: HTMLElement | null): (() => void) | undefined {
  if (!field) return;
  const observer = new ResizeObserver(() => {
    field.focus({ preventScroll: true });
    if (field === document.activeElement) observer.disconnect();
  });
  observer.observe(field);
  return () => observer.disconnect();
}
