/** Fewer lines are inserted by the browser itself, which can undo that. */
const MANY_LINES = 100;

/**
 * Inserts a long text that a phone's keyboard offers from its clipboard. Chromium would lay out the whole field
 * again for each of its lines, which takes minutes for thousands of them.
 */
export function insertLinesAtOnce(event: InputEvent): void {
  const { target, data, inputType } = event;
  if (!(target instanceof HTMLTextAreaElement) || inputType !== 'insertText' || !data) return;
  if (data.split('\n', MANY_LINES).length < MANY_LINES) return;
  event.preventDefault();
  const { selectionStart, selectionEnd, value, maxLength } = target;
  const room = maxLength - value.length + selectionEnd - selectionStart;
  target.setRangeText(data.slice(0, Math.max(0, room)), selectionStart, selectionEnd, 'end');
  target.dispatchEvent(new InputEvent('input', { bubbles: true, inputType, data }));
}
