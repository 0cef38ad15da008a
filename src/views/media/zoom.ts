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

export const unzoomed: Zoom = { scale: 1, x: 0, y: 0 };

/** How far fingers can pull, and where the picture comes to rest once they let go. */
const reach = { least: 0.7, most: 3.5 };
const rest = { least: 0.9, most: 3 };

const clamp = (value: number, least: number, most: number) =>
  Math.min(Math.max(value, least), most);

/** Enlarges so that what lies under `point`, measured from the middle of the frame, stays there. */
export function scaledAt(zoom: Zoom, scale: number, point: Point): Zoom {
  const reached = clamp(scale, reach.least, reach.most);
  const growth = reached / zoom.scale;
  return {
    scale: reached,
    x: point.x - (point.x - zoom.x) * growth,
    y: point.y - (point.y - zoom.y) * growth,
  };
}

export function moved(zoom: Zoom, by: Point): Zoom {
  return { ...zoom, x: zoom.x + by.x, y: zoom.y + by.y };
}

/** Where the picture comes to rest: not too small or large, and without a gap at a frame's edge. */
export function settled(
  zoom: Zoom,
  frame: { readonly width: number; readonly height: number },
): Zoom {
  const { scale, x, y } = scaledAt(zoom, clamp(zoom.scale, rest.least, rest.most), { x: 0, y: 0 });
  const room = (length: number) => Math.max(0, (length * (scale - 1)) / 2);
  return {
    scale,
    x: clamp(x, -room(frame.width), room(frame.width)),
    y: clamp(y, -room(frame.height), room(frame.height)),
  };
}

/** A double tap shows twice the size at that point, or all of the picture again. */
export function toggled(zoom: Zoom, point: Point): Zoom {
  return zoom.scale === 1 ? scaledAt(zoom, 2, point) : unzoomed;
}
