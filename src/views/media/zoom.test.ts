import { expect, it } from 'vitest';
import { initialZoom, limitZoom, toggleZoom, zoomAt } from './zoom';

const frame = { width: 400, height: 800 };

it('keeps the point between the fingers in its place', () => {
  const point = { x: 100, y: -50 };
  const { scale, x, y } = zoomAt(zoomAt(initialZoom, 2, point), 3, point);
  expect({ scale, x: point.x - x, y: point.y - y }).toEqual({ scale: 3, x: 300, y: -150 });
});

it.each([
  ['too large', { scale: 3.5, x: 0, y: 0 }, { scale: 3, x: 0, y: 0 }],
  ['too small', { scale: 0.7, x: 30, y: 0 }, { scale: 0.9, x: 0, y: 0 }],
  ['pulled past its edges', { scale: 2, x: 900, y: -900 }, { scale: 2, x: 200, y: -400 }],
])('comes back when it is %s', (_, remaining, rest) => {
  expect(limitZoom(remaining, frame)).toEqual(rest);
});

it('shows twice the size after a double tap, and all of it after the next', () => {
  const large = toggleZoom(initialZoom, { x: 50, y: 0 });
  expect(large).toEqual({ scale: 2, x: -50, y: 0 });
  expect(toggleZoom(large, { x: 0, y: 0 })).toEqual(initialZoom);
});
