// @vitest-environment happy-dom
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { enablePressFeedback } from './pressFeedback';

beforeAll(enablePressFeedback);
beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML =
    '<article data-pressable><button><b>Wish</b></button><p>Words</p></article>';
});
afterEach(() => {
  vi.runAllTimers();
  vi.useRealTimers();
});

const dispatchAt = (selector: string, type: string) =>
  document
    .querySelector(selector)
    ?.dispatchEvent(new PointerEvent(type, { bubbles: true, button: 0, pointerType: 'touch' }));
const getPressedTag = () => document.querySelector('[data-pressed]')?.tagName;

test('marks only the pressed element, within 80 ms', () => {
  dispatchAt('b', 'pointerdown');
  vi.advanceTimersByTime(80);
  expect(getPressedTag()).toBe('BUTTON');
  dispatchAt('b', 'pointerup');
  vi.advanceTimersByTime(200);
  expect(getPressedTag()).toBeUndefined();

  dispatchAt('p', 'pointerdown');
  vi.advanceTimersByTime(80);
  expect(getPressedTag()).toBe('ARTICLE');
});

test('shows feedback for a short tap, but not for a scroll', () => {
  dispatchAt('b', 'pointerdown');
  dispatchAt('b', 'pointerup');
  expect(getPressedTag()).toBe('BUTTON');
  vi.advanceTimersByTime(200);

  dispatchAt('b', 'pointerdown');
  dispatchAt('b', 'pointercancel');
  vi.advanceTimersByTime(200);
  expect(getPressedTag()).toBeUndefined();
});
