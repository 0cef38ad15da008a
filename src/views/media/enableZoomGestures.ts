/*
 * Turns pointer events on a frame into a transform of the picture inside it. Every move updates
 * the shared zoom and shows it at once, without `limitZoom`. Only when the last finger lifts is
 * the picture animated back within the limits, either toggled by a double tap or carried on at its
 * last speed. The returned function removes the listeners but leaves the transform as it stands.
 */
import { initialZoom, limitZoom, moveBy, type Point, toggleZoom, type Zoom, zoomAt } from './zoom';

/** Milliseconds for which a picture would keep its speed after a flick. */
const MOMENTUM_MS = 100;

/**
 * Lets users zoom and move a picture with their fingers. Until they zoom in, browsers handle
 * horizontal swipes, which scroll to the next picture.
 */
export function enableZoomGestures(frame: HTMLElement, picture: HTMLElement): () => void {
  const fingers = new Map<number, Point>();
  const isDoubleTap = doubleTaps();
  let zoom: Zoom = initialZoom;
  let speed: Point = { x: 0, y: 0 };
  let movedAt = 0;

  // At scale 1 the browser keeps horizontal panning for itself; above that, 'none' leaves all
  // movements to the handlers here.
  function show(newZoom: Zoom, milliseconds = 0): void {
    zoom = newZoom;
    picture.style.transition = `transform ${milliseconds}ms ease-out`;
    picture.style.transform = `translate(${zoom.x}px, ${zoom.y}px) scale(${zoom.scale})`;
    frame.style.touchAction = zoom.scale > 1 ? 'none' : 'pan-x';
  }

  function showWithinLimits(newZoom: Zoom, milliseconds: number): void {
    show(
      limitZoom(newZoom, { width: frame.clientWidth, height: frame.clientHeight }),
      milliseconds,
    );
  }

  // Measures from the middle of the frame: in one of 400 by 800 at the window's corner, (300, 400)
  // becomes (100, 0).
  function fromCenter({ x, y }: Point): Point {
    const { left, top, width, height } = frame.getBoundingClientRect();
    return { x: x - left - width / 2, y: y - top - height / 2 };
  }

  function onPointerDown(event: PointerEvent): void {
    fingers.set(event.pointerId, pointOf(event));
    speed = { x: 0, y: 0 };
    // A captured pointer still reports here after it leaves the frame. A single finger at scale 1
    // isn't captured, as it may be a swipe for the browser.
    if (zoom.scale > 1 || fingers.size > 1) frame.setPointerCapture(event.pointerId);
  }

  function onPointerMove(event: PointerEvent): void {
    const previousPosition = fingers.get(event.pointerId);
    if (!previousPosition) return;
    const position = pointOf(event);
    const movement = { x: position.x - previousPosition.x, y: position.y - previousPosition.y };
    const otherFinger = [...fingers].find(([id]) => id !== event.pointerId)?.[1];
    fingers.set(event.pointerId, position);
    if (otherFinger) {
      // Fingers that go from 100 to 110 pixels apart give 1.1. The minimum of 1 prevents a
      // division by zero when both are at one point.
      const growth =
        distance(position, otherFinger) / Math.max(1, distance(previousPosition, otherFinger));
      const center = fromCenter({
        x: (position.x + otherFinger.x) / 2,
        y: (position.y + otherFinger.y) / 2,
      });
      // The middle between two fingers moves half as far as the one that moved.
      show(
        moveBy(zoomAt(zoom, zoom.scale * growth, center), { x: movement.x / 2, y: movement.y / 2 }),
      );
    } else if (zoom.scale > 1) {
      // At least 1 ms, since two events may have the same time stamp.
      const time = Math.max(1, event.timeStamp - movedAt);
      speed = { x: movement.x / time, y: movement.y / time };
      show(moveBy(zoom, movement));
    }
    movedAt = event.timeStamp;
  }

  function onUp(event: PointerEvent): void {
    if (!fingers.delete(event.pointerId) || fingers.size > 0) return;
    if (isDoubleTap(event)) {
      showWithinLimits(toggleZoom(zoom, fromCenter(pointOf(event))), 150);
    } else {
      // A finger that rested for 50 ms before it lifts leaves no momentum. Otherwise, 0.5 pixels
      // per millisecond carry the picture 50 pixels further.
      const time = event.timeStamp - movedAt < 50 ? MOMENTUM_MS : 0;
      showWithinLimits(moveBy(zoom, { x: speed.x * time, y: speed.y * time }), 300);
    }
  }

  /** Prevents browsers from scrolling while two fingers zoom. */
  function onTouch(event: TouchEvent): void {
    if (event.touches.length > 1) event.preventDefault();
  }

  const abortController = new AbortController();
  const { signal } = abortController;
  frame.addEventListener('pointerdown', onPointerDown, { signal });
  frame.addEventListener('pointermove', onPointerMove, { signal });
  frame.addEventListener('pointerup', onUp, { signal });
  frame.addEventListener('pointercancel', onUp, { signal });
  // Browsers ignore `preventDefault` in passive listeners.
  frame.addEventListener('touchstart', onTouch, { signal, passive: false });
  show(initialZoom);
  return () => abortController.abort();
}

const pointOf = (event: PointerEvent): Point => ({ x: event.clientX, y: event.clientY });
const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

/** Detects double taps, since phones don't send `dblclick` events. */
function doubleTaps(): (release: PointerEvent) => boolean {
  let lastTap: PointerEvent | undefined;
  return (release) => {
    const isSecond =
      lastTap !== undefined &&
      release.timeStamp - lastTap.timeStamp < 300 &&
      distance(pointOf(release), pointOf(lastTap)) < 30;
    // Forgotten after a second tap, so a quick third one starts a new pair. A cancelled pointer is
    // never kept as a first tap.
    lastTap = isSecond || release.type !== 'pointerup' ? undefined : release;
    return isSecond;
  };
}
