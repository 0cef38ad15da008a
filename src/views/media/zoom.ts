/** How a picture lies in its frame: shifted from the middle by pixels, then enlarged. */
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

/** How far fingers can pull, and where the picture comes to rest once they let go. */
const gestureScaleLimits = { least: 0.7, most: 3.5 };
const restingScaleLimits = { least: 0.9, most: 3 };

const clamp = (value: number, least: number, most: number) =>
  Math.min(Math.max(value, least), most);

/** Enlarges so that what lies under `point`, measured from the middle of the frame, stays there. */
export function zoomAt(zoom: Zoom, scale: number, point: Point): Zoom {
  const reached = clamp(scale, gestureScaleLimits.least, gestureScaleLimits.most);
  const growth = reached / zoom.scale;
  return {
    scale: reached,
    x: point.x - (point.x - zoom.x) * growth,
    y: point.y - (point.y - zoom.y) * growth,
  };
}

export function moveBy(zoom: Zoom, movement: Point): Zoom {
  return { ...zoom, x: zoom.x + movement.x, y: zoom.y + movement.y };
}

/** Where the picture comes to rest: not too small or large, and without a gap at a frame's edge. */
export function limitZoom(
  zoom: Zoom,
  frame: { readonly width: number; readonly height: number },
): Zoom {
  const { scale, x, y } = zoomAt(
    zoom,
    clamp(zoom.scale, restingScaleLimits.least, restingScaleLimits.most),
    { x: 0, y: 0 },
  );
  const room = (length: number) => Math.max(0, (length * (scale - 1)) / 2);
  return {
    scale,
    x: clamp(x, -room(frame.width), room(frame.width)),
    y: clamp(y, -room(frame.height), room(frame.height)),
  };
}

/** A double tap shows twice the size at that point, or all of the picture again. */
export function toggleZoom(zoom: Zoom, point: Point): Zoom {
  return zoom.scale === 1 ? zoomAt(zoom, 2, point) : initialZoom;
}
