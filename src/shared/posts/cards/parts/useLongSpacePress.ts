import { type KeyboardEvent, useRef } from 'react';

/** Returns event handlers that detect a held space bar, which replaces a long press for keyboard users. */
export function useLongSpacePress(action: () => void) {
  const isHeld = useRef(false);
  return {
    onKeyDown({ key, repeat }: KeyboardEvent) {
      if (key !== ' ') return;
      if (repeat && !isHeld.current) action();
      isHeld.current = repeat;
    },
    /** Prevents the click that releasing the space bar would trigger. */
    onKeyUp(event: KeyboardEvent) {
      if (isHeld.current) event.preventDefault();
    },
  };
}
