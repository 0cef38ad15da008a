import { blockTapsAt, type Point } from './blockDoubleTap';

const CONTROL_SELECTOR =
  'button, a, label, summary, ion-button, ion-item-option, [role="button"], [data-pressable]';

/**
 * Milliseconds for which the position of a removed control ignores taps. Users need this long to notice the
 * change. With a longer time, the app would ignore those who tap one row each second.
 */
const AFTER_CHANGE = 300;
/** Milliseconds between the taps of a slow double tap. */
const SLOWEST_DOUBLE_TAP = 800;
/** Pixels by which a control may move or shrink away from the finger, as pressed buttons do. */
const TOLERANCE = 4;
/** Pixels between the two taps of a double tap. */
const FINGERTIP_RADIUS = 24;

interface Press {
  readonly control: Element;
  readonly page: Element;
  readonly container: Element;
  readonly point: Point;
  readonly time: number;
  /** Reports when the control has moved away from the tapped point. */
  readonly observer: IntersectionObserver;
}

/**
 * Ignores the second tap of a double tap if something else has moved to its place, such as the next row of a
 * list after "Delete". Also ignores a second press of the Enter key, since the focus moves on by itself.
 */
export function protectNextRow(): void {
  let latestPress: Press | undefined;
  let keysBlockedUntil = 0;
  let isSameTask = false;

  const clearLatest = () => {
    latestPress?.observer.disconnect();
    latestPress = undefined;
  };

  /** Returns whether the position of the control ignores taps from now on. */
  const blockPosition = () => {
    if (!latestPress) return false;
    const { control, page, container, point, time } = latestPress;
    clearLatest();
    const isPageShown = page.getClientRects().length > 0;
    if (!isPageShown) return false;
    const now = performance.now();
    const end = Math.max(now + AFTER_CHANGE, time + SLOWEST_DOUBLE_TAP);
    blockTapsAt(point, end - now, container);
    // A control that has only moved keeps the focus.
    if (!control.isConnected) keysBlockedUntil = end;
    return true;
  };

  /** Runs before a tap. The `IntersectionObserver` reports only after the next frame. */
  const checkPosition = () =>
    latestPress !== undefined && !isAt(latestPress.point, latestPress.control) && blockPosition();

  const onClick = (event: MouseEvent) => {
    // A click on a label triggers a second one on its field.
    if (!event.isTrusted || isSameTask) return;
    isSameTask = true;
    setTimeout(() => {
      isSameTask = false;
    });
    const previousPoint = latestPress?.point;
    // The next row may have moved up after the `pointerdown` event of this tap.
    const isOnNextRow = checkPosition() && isNear(previousPoint, event);
    const isByKey = event.detail === 0;
    if (isByKey ? performance.now() < keysBlockedUntil : isOnNextRow) {
      event.preventDefault();
      event.stopImmediatePropagation();
      return;
    }
    const control = event.target instanceof Element ? event.target.closest(CONTROL_SELECTOR) : null;
    const page = control?.closest('.ion-page');
    if (!control || !page) return;
    clearLatest();
    const point = isByKey ? centerOf(control) : event;
    const observer = new IntersectionObserver(
      (entries) => entries.at(-1)?.isIntersecting || blockPosition(),
      { root: page, rootMargin: marginAround(point, page) },
    );
    observer.observe(control);
    const container = control.closest('ion-content') ?? page;
    latestPress = { control, page, container, point, time: performance.now(), observer };
  };

  const onKeyDown = ({ key }: KeyboardEvent) => {
    // With any other key, the user has moved on to another control.
    if (key !== 'Enter' && key !== ' ') keysBlockedUntil = 0;
  };

  window.addEventListener('click', onClick, true);
  window.addEventListener('pointerdown', checkPosition, true);
  window.addEventListener('keydown', onKeyDown, true);
  // Scrolling also moves the control, but the user expects that.
  window.addEventListener('pointercancel', clearLatest, true);
  window.addEventListener('wheel', clearLatest, { capture: true, passive: true });
}

function centerOf(element: Element): Point {
  const { left, top, width, height } = element.getBoundingClientRect();
  return { clientX: left + width / 2, clientY: top + height / 2 };
}

const isNear = (point: Point | undefined, { clientX, clientY }: Point) =>
  point !== undefined &&
  Math.hypot(point.clientX - clientX, point.clientY - clientY) <= FINGERTIP_RADIUS;

function isAt({ clientX, clientY }: Point, element: Element): boolean {
  const { left, right, top, bottom } = element.getBoundingClientRect();
  const isBetween = (position: number, start: number, end: number) =>
    position >= start - TOLERANCE && position <= end + TOLERANCE;
  return isBetween(clientX, left, right) && isBetween(clientY, top, bottom);
}

/** Returns the `rootMargin` that reduces the page to the area around the point. */
function marginAround({ clientX, clientY }: Point, page: Element): string {
  const { left, right, top, bottom } = page.getBoundingClientRect();
  return [clientY - top, right - clientX, bottom - clientY, clientX - left]
    .map((distance) => `${-Math.max(0, Math.round(distance - TOLERANCE))}px`)
    .join(' ');
}
