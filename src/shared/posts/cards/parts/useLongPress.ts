import { type MouseEvent, type PointerEvent, useEffect, useRef } from 'react';

const HOLD_MILLISECONDS = 500;
/** A finger never keeps quite still. */
const TOLERANCE = 10;

interface Press {
  readonly x: number;
  readonly y: number;
  readonly timer: ReturnType<typeof setTimeout>;
  hasActed: boolean;
}

/** The handlers of a view that does something else when it is held. The innermost such view acts. */
export function useLongPress(act: () => void) {
  const press = useRef<Press>(undefined);
  const release = () => clearTimeout(press.current?.timer);
  // The view may go while a finger is on it.
  useEffect(() => () => clearTimeout(press.current?.timer), []);
  return {
    onPointerDown(event: PointerEvent) {
      event.stopPropagation();
      release();
      press.current = undefined;
      if (event.button !== 0) return;
      const timer = setTimeout(() => {
        if (press.current) press.current.hasActed = true;
        act();
      }, HOLD_MILLISECONDS);
      press.current = { x: event.clientX, y: event.clientY, timer, hasActed: false };
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      const { x = clientX, y = clientY } = press.current ?? {};
      if (Math.hypot(clientX - x, clientY - y) > TOLERANCE) release();
    },
    onPointerUp: release,
    onPointerCancel: release,
    /** Phones would show a menu of their own. */
    onContextMenu(event: MouseEvent) {
      if (press.current) event.preventDefault();
    },
    /** Letting go after a long press is no tap. */
    onClickCapture(event: MouseEvent) {
      if (!press.current?.hasActed) return;
      press.current = undefined;
      event.preventDefault();
      event.stopPropagation();
    },
  };
}
