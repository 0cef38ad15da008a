import type { KeyboardEvent } from 'react';

/**
 * For fields whose list follows what is typed: the search key of a phone has nothing left to do but to
 * put away the keyboard, which covers half of what was found.
 */
export function leaveOnEnter({
  key,
  nativeEvent,
  currentTarget,
}: KeyboardEvent<HTMLElement>): void {
  // That key also ends the choice of a Japanese or Chinese word.
  if (key !== 'Enter' || nativeEvent.isComposing) return;
  if (!window.matchMedia('(pointer: coarse)').matches) return;
  // A form around the field is sent by the same press, but not once the field is left.
  setTimeout(() => currentTarget.blur());
}
