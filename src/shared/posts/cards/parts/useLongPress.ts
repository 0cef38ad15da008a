import { type MouseEvent, type PointerEvent, useEffect, useRef } from 'react';

const LONG_PRESS_MS = 500;
/** The distance that a finger may move during a long press. */
const MAX_MOVEMENT_PX = 10;

interface Press {
  readonly x: number;
  readonly y: number;
  readonly timer: ReturnType<typeof setTimeout>;
  hasTriggered: boolean;
}

/** Returns event handlers that detect a long press. Of nested elements, only the innermost one reacts. */
export function useLongPress(action: () => void) {
  const press = useRef<Press>(undefined);
  const cancelTimer = () => clearTimeout(press.current?.timer);
  // The component may unmount during a press.
  useEffect(() => () => clearTimeout(press.current?.timer), []);
  return {
    onPointerDown(event: PointerEvent) {
      event.stopPropagation();
      cancelTimer();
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
      if (Math.hypot(clientX - x, clientY - y) > MAX_MOVEMENT_PX) cancelTimer();
    },
    onPointerUp: cancelTimer,
    // The post may move away from the mouse when the list changes.
    onPointerLeave: cancelTimer,
    onPointerCancel: cancelTimer,
    /** Prevents the context menu of mobile browsers. */
    onContextMenu(event: MouseEvent) {
      if (press.current) event.preventDefault();
    },
    /** Ignores the click at the end of a long press. */
    onClickCapture(event: MouseEvent) {
      if (!press.current?.hasTriggered) return;
      press.current = undefined;
      event.preventDefault();
      event.stopPropagation();
    },
  };
}
