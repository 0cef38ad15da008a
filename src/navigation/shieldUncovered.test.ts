// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { Observable } from '#/core/observable';
import { shieldUncovered } from './shieldUncovered';

it('shields what was below the press that has closed a sheet, and nothing else, for a moment', () => {
  vi.useFakeTimers();
  const open = new Observable<readonly string[]>([]);
  const stop = shieldUncovered(open);
  const press = (clientX: number, clientY: number) =>
    document.body.dispatchEvent(
      new PointerEvent('pointerdown', { clientX, clientY, bubbles: true }),
    );
  const shielded = () => [...document.body.children].map((each) => each.getAttribute('style'));

  press(10, 20);
  open.set(['menu']);
  expect(shielded()).toEqual([]);
  press(100, 700);
  open.set([]);
  const place = [expect.stringContaining('100px 700px')];
  expect(shielded()).toEqual(place);
  // This press is meant for what it meets.
  press(30, 40);
  expect(shielded()).toEqual(place);
  vi.runAllTimers();
  expect(shielded()).toEqual([]);
  stop();
  vi.useRealTimers();
});
