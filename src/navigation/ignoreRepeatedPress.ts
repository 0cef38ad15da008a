import { blockTapsAt } from './blockDoubleTap';
import { isFocusable } from './focusable';

const CONTROL_SELECTOR =
  'button, a, label, summary, ion-button, ion-item-option, [role="button"], [data-pressable]';

/** Milliseconds between the presses of a slow double tap. */
const SLOWEST_DOUBLE_TAP = 800;

/**
 * Ignores the second tap of a double tap if the first one has removed the control. It would hit what is in that
 * place now, such as the next photo after "Delete". Also ignores a second press of the Enter key, since the
 * focus moves on by itself.
 */
export function ignoreRepeatedPress(): void {
  let latestKeyPress: { readonly control: Element; readonly time: number } | undefined;
  const clearKeyPress = () => {
    latestKeyPress = undefined;
  };

  const onClick = (event: MouseEvent) => {
    const control = event.target instanceof Element ? event.target.closest(CONTROL_SELECTOR) : null;
    if (!event.isTrusted || !control) return;
    const isByKey = event.detail === 0;
    if (!isByKey) {
      clearKeyPress();
      blockTapsAfterRemoval(control, event);
      return;
    }
    const now = performance.now();
    if (
      latestKeyPress &&
      latestKeyPress.control !== control &&
      now < latestKeyPress.time + SLOWEST_DOUBLE_TAP &&
      !isFocusable(latestKeyPress.control)
    ) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else latestKeyPress = { control, time: now };
  };

  const onKeyDown = ({ key }: KeyboardEvent) => {
    // With any other key, the user has moved on to another control.
    if (key !== 'Enter' && key !== ' ') clearKeyPress();
  };

  window.addEventListener('click', onClick, true);
  window.addEventListener('keydown', onKeyDown, true);
  // Phone keyboards may send no key presses.
  window.addEventListener('input', clearKeyPress, true);
}

function blockTapsAfterRemoval(control: Element, tap: MouseEvent): void {
  const page = control.closest('.ion-page');
  if (!page) return;
  const observer = new MutationObserver(() => {
    if (control.isConnected) return;
    observer.disconnect();
    blockTapsAt(tap);
  });
  observer.observe(page, { childList: true, subtree: true });
  setTimeout(() => observer.disconnect(), SLOWEST_DOUBLE_TAP);
}
