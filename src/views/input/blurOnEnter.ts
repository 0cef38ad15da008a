import type { KeyboardEvent } from 'react';
import { isComposing } from './isComposing';

/**
 * For fields whose list follows what is typed: the search key of a phone has nothing left to do but to
 * put away the keyboard, which covers half of what was found.
 */
export function blurOnEnter(event: KeyboardEvent<HTMLElement>): void {
  if (event.key !== 'Enter' || isComposing(event)) return;
  if (!window.matchMedia('(pointer: coarse)').matches) return;
  // A form around the field is sent by the same press, but not once the field is left.
  const { currentTarget } = event;
  setTimeout(() => currentTarget.blur());
}
