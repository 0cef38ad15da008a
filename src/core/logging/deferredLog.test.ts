// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { AppLogger } from './appLogger';

test('writes lines when the browser is idle, without losing or reordering any', () => {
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
  const takeLines = () => lines.splice(0).map((line) => line.at(-1));

  log('1', '2', '3');
  expect(takeLines()).toEqual([]);
  becomeIdle(0);
  expect(takeLines()).toEqual(['1']);
  AppLogger.error('4');
  expect(takeLines()).toEqual(['2', '3', '4']);
  log('5', '6', '7');
  becomeIdle(0);
  becomeIdle(10);
  expect(takeLines()).toEqual(['5', '6', '7']);
  log('8', '9');
  dispatchEvent(new Event('pagehide'));
  expect(takeLines()).toEqual(['8', '9']);
});
