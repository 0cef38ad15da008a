/**
 * The position of a picture in its frame: moved from the center by `x` and `y` pixels, then scaled.
 */
export interface Zoom {
  readonly scale: number;
  readonly x: number;
  readonly y: number;
}

export interface Point {
  readonly x: number;
  readonly y: number;
}

export const initialZoom: Zoom = { scale: 1, x: 0, y: 0 };

/**
 * Users can scale a picture beyond its limits during a gesture. Afterwards, it returns to
 * `restingScaleLimits`.
 */
const gestureScaleLimits = { min: 0.7, max: 3.5 };
const restingScaleLimits = { min: 0.9, max: 3 };

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

/** Changes the scale without moving `point`, which is relative to the center of the frame. */
export function zoomAt(zoom: Zoom, scale: number, point: Point): Zoom {
  const newScale = clamp(scale, gestureScaleLimits.min, gestureScaleLimits.max);
  const growth = newScale / zoom.scale;
  return {
    scale: newScale,
    x: point.x - (point.x - zoom.x) * growth,
    y: point.y - (point.y - zoom.y) * growth,
  };
}

export function moveBy(zoom: Zoom, movement: Point): Zoom {
  return { ...zoom, x: zoom.x + movement.x, y: zoom.y + movement.y };
}

/**
 * Returns the position after a gesture, within the limits of the scale and without gaps at the
 * edges.
 */
export function limitZoom(
  zoom: Zoom,
  frame: { readonly width: number; readonly height: number },
): Zoom {
  const { scale, x, y } = zoomAt(
    zoom,
    clamp(zoom.scale, restingScaleLimits.min, restingScaleLimits.max),
    { x: 0, y: 0 },
  );
  const maxOffset = (length: number) => Math.max(0, (length * (scale - 1)) / 2);
  return {
    scale,
    x: clamp(x, -maxOffset(frame.width), maxOffset(frame.width)),
    y: clamp(y, -maxOffset(frame.height), maxOffset(frame.height)),
  };
}

/** Doubles the size at the given point, or shows the whole picture again. */
export function toggleZoom(zoom: Zoom, point: Point): Zoom {
  return zoom.scale === 1 ? zoomAt(zoom, 2, point) : initialZoom;
}
