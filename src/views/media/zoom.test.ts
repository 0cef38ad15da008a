/*
 * Checks the arithmetic that zooms a picture around a point and brings it back within its limits
 * after a gesture.
 */
import { expect, it } from 'vitest';
import { initialZoom, limitZoom, toggleZoom, zoomAt } from './zoom';

const frame = { width: 400, height: 800 };

it('keeps the point between the fingers in place', () => {
  const point = { x: 100, y: -50 };
  // The first call moves the picture to (-100, 50). The second grows it by 3 / 2 and moves it to
  // (-200, 100), so the point is then 300 and -150 from the center, three times its original
  // distance.
  const { scale, x, y } = zoomAt(zoomAt(initialZoom, 2, point), 3, point);
  expect({ scale, x: point.x - x, y: point.y - y }).toEqual({ scale: 3, x: 300, y: -150 });
});

it.each([
  ['too large', { scale: 3.5, x: 0, y: 0 }, { scale: 3, x: 0, y: 0 }],
  ['too small', { scale: 0.7, x: 30, y: 0 }, { scale: 0.9, x: 0, y: 0 }],
  ['moved beyond its edges', { scale: 2, x: 900, y: -900 }, { scale: 2, x: 200, y: -400 }],
])('returns within its limits when it is %s', (_, zoom, expected) => {
  // At scale 2, a frame of 400 by 800 leaves 200 and 400 pixels beyond each edge. Below scale 1
  // nothing is left over, so the picture is centered.
  expect(limitZoom(zoom, frame)).toEqual(expected);
});

it('doubles the size on a double tap, and resets it on the next one', () => {
  const zoomedIn = toggleZoom(initialZoom, { x: 50, y: 0 });
  expect(zoomedIn).toEqual({ scale: 2, x: -50, y: 0 });
  // The second tap is at another point, which has no effect on the reset.
  expect(toggleZoom(zoomedIn, { x: 0, y: 0 })).toEqual(initialZoom);
});
