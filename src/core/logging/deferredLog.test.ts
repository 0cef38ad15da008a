// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { AppLogger } from './appLogger';

test('the log leaves time for scrolling, and neither loses nor reorders lines', () => {
  const idle: IdleRequestCallback[] = [];
  vi.stubGlobal('requestIdleCallback', (callback: IdleRequestCallback) => idle.push(callback));
  const becomeIdle = (milliseconds: number) => {
    const deadline = { didTimeout: false, timeRemaining: () => milliseconds };
    for (const callback of idle.splice(0)) callback(deadline);
  };
  const lines: string[] = [];
  vi.spyOn(console, 'info').mockImplementation((line) => lines.push(line));
  vi.spyOn(console, 'error').mockImplementation((line) => lines.push(line));
  const log = (...names: readonly string[]) => {
    for (const name of names) AppLogger.info(name, 'Feed');
  };
  const written = () => lines.splice(0).map((line) => line.at(-1));

  log('1', '2', '3');
  expect(written()).toEqual([]);
  becomeIdle(0);
  expect(written()).toEqual(['1']);
  AppLogger.error('4');
  expect(written()).toEqual(['2', '3', '4']);
  log('5', '6', '7');
  becomeIdle(0);
  becomeIdle(10);
  expect(written()).toEqual(['5', '6', '7']);
  log('8', '9');
  dispatchEvent(new Event('pagehide'));
  expect(written()).toEqual(['8', '9']);
});
