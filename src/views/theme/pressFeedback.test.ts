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

const at = (selector: string, type: string) =>
  document
    .querySelector(selector)
    ?.dispatchEvent(new PointerEvent(type, { bubbles: true, button: 0, pointerType: 'touch' }));
const pressed = () => document.querySelector('[data-pressed]')?.tagName;

test('marks only the pressed element, within 80 ms', () => {
  at('b', 'pointerdown');
  vi.advanceTimersByTime(80);
  expect(pressed()).toBe('BUTTON');
  at('b', 'pointerup');
  vi.advanceTimersByTime(200);
  expect(pressed()).toBeUndefined();

  at('p', 'pointerdown');
  vi.advanceTimersByTime(80);
  expect(pressed()).toBe('ARTICLE');
});

test('shows feedback for a short tap, but not for a scroll', () => {
  at('b', 'pointerdown');
  at('b', 'pointerup');
  expect(pressed()).toBe('BUTTON');
  vi.advanceTimersByTime(200);

  at('b', 'pointerdown');
  at('b', 'pointercancel');
  vi.advanceTimersByTime(200);
  expect(pressed()).toBeUndefined();
});
