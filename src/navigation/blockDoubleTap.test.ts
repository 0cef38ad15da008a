// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { Observable } from '#/core/observable';
import { blockDoubleTap } from './blockDoubleTap';

it('shields what was below the press that has closed a sheet, and nothing else, for a moment', () => {
  vi.useFakeTimers();
  const open = new Observable<readonly string[]>([]);
  const stop = blockDoubleTap(open);
  const handlePress = (clientX: number, clientY: number) =>
    document.body.dispatchEvent(
      new PointerEvent('pointerdown', { clientX, clientY, bubbles: true }),
    );
  const shielded = () =>
    [...document.body.children].map((element) => element.getAttribute('style'));

  handlePress(10, 20);
  open.set(['menu']);
  expect(shielded()).toEqual([]);
  handlePress(100, 700);
  open.set([]);
  const place = [expect.stringContaining('100px 700px')];
  expect(shielded()).toEqual(place);
  // This press is meant for what it meets.
  handlePress(30, 40);
  expect(shielded()).toEqual(place);
  vi.runAllTimers();
  expect(shielded()).toEqual([]);
  stop();
  vi.useRealTimers();
});
