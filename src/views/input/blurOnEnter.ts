import type { KeyboardEvent } from 'react';
import { isComposing } from './isComposing';

/**
 * Closes the keyboard of a phone when the user presses Enter in a search field. The results are
 * already there, and the keyboard covers half of them.
 */
export function blurOnEnter(event: KeyboardEvent<HTMLElement>): void {
  if (event.key !== 'Enter' || isComposing(event)) return;
  if (!window.matchMedia('(pointer: coarse)').matches) return;
  // Wait until the key press has submitted the surrounding form. That fails after a blur.
  const { currentTarget } = event;
  setTimeout(() => currentTarget.blur());
}
