// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { Observable } from '#/core/observable';
import { blockDoubleTap } from './blockDoubleTap';

it('blocks taps for a moment at the point where a tap closed a sheet', () => {
  vi.useFakeTimers();
  const openEntries = new Observable<readonly string[]>([]);
  const stop = blockDoubleTap(openEntries);
  const tapAt = (clientX: number, clientY: number) =>
    document.body.dispatchEvent(
      new PointerEvent('pointerdown', { clientX, clientY, bubbles: true }),
    );
  const blockerStyles = () =>
    [...document.body.children].map((element) => element.getAttribute('style'));

  tapAt(10, 20);
  openEntries.set(['menu']);
  expect(blockerStyles()).toEqual([]);
  tapAt(100, 700);
  openEntries.set([]);
  const expectedStyles = [expect.stringContaining('100px 700px')];
  expect(blockerStyles()).toEqual(expectedStyles);
  // This tap closed nothing, so its point isn't blocked.
  tapAt(30, 40);
  expect(blockerStyles()).toEqual(expectedStyles);
  vi.runAllTimers();
  expect(blockerStyles()).toEqual([]);
  stop();
  vi.useRealTimers();
});
