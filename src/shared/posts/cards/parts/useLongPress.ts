import { type MouseEvent, type PointerEvent, useEffect, useRef } from 'react';

const LONG_PRESS_MS = 500;
/** A finger never keeps quite still. */
const MAX_MOVEMENT_PX = 10;

interface Press {
  readonly x: number;
  readonly y: number;
  readonly timer: ReturnType<typeof setTimeout>;
  hasTriggered: boolean;
}

/** The handlers of a view that does something else when it is held. The innermost such view acts. */
export function useLongPress(action: () => void) {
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
        if (press.current) press.current.hasTriggered = true;
        action();
      }, LONG_PRESS_MS);
      press.current = { x: event.clientX, y: event.clientY, timer, hasTriggered: false };
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      const { x = clientX, y = clientY } = press.current ?? {};
      if (Math.hypot(clientX - x, clientY - y) > MAX_MOVEMENT_PX) release();
    },
    onPointerUp: release,
    onPointerCancel: release,
    /** Phones would show a menu of their own. */
    onContextMenu(event: MouseEvent) {
      if (press.current) event.preventDefault();
    },
    /** Letting go after a long press is no tap. */
    onClickCapture(event: MouseEvent) {
      if (!press.current?.hasTriggered) return;
      press.current = undefined;
      event.preventDefault();
      event.stopPropagation();
    },
  };
}
