import { type KeyboardEvent, useRef } from 'react';

/** The handlers with which a held space bar does on a button what a held finger does. */
export function useLongSpacePress(action: () => void) {
  const isHeld = useRef(false);
  return {
    onKeyDown({ key, repeat }: KeyboardEvent) {
      if (key !== ' ') return;
      if (repeat && !isHeld.current) action();
      isHeld.current = repeat;
    },
    /** Letting go after that is no press. */
    onKeyUp(event: KeyboardEvent) {
      if (isHeld.current) event.preventDefault();
    },
  };
}
