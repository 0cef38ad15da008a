import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AppRouteInfo } from '#/models/navigation';
import { syncBrowserHistory } from './browserHistory';
import { AppNavigator } from './navigator';
import type { OpenPage } from './pageStack';
import { pageTable } from './pages/pageTable';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** A fake window, whose history goes back asynchronously as in browsers. */
class BrowserWindow extends EventTarget {
  #states: unknown[] = [null];
  /** History entries that were added without user activation. Safari's back button skips them. */
  readonly unused = new Set<unknown>();
  readonly navigator = { userActivation: { isActive: true } };
  /** Milliseconds until `history.go` has gone back. */
  backDelay = 20;
  readonly document = { title: 'Tavrin' };
  readonly location = { origin: 'http://localhost', pathname: '/', search: '' };
  readonly history = {
    state: null as unknown,
    pushState: (state: unknown) => {
      this.#states.push(state);
      if (!this.navigator.userActivation.isActive) this.unused.add(state);
      this.history.state = state;
    },
    go: (steps: number) => void setTimeout(() => this.#go(steps), this.backDelay),
  };

  /** Simulates a key press after a period without user activation. */
  simulateKeyPress(): void {
    this.navigator.userActivation.isActive = true;
    this.dispatchEvent(new Event('keydown'));
  }

  #go(steps: number): void {
    this.#states = this.#states.slice(0, steps);
    const state = this.#states.at(-1);
    this.history.state = state;
    this.dispatchEvent(Object.assign(new Event('popstate'), { state }));
  }
}

it('closes only two pages if the second one closes while the browser is still going back', async () => {
  const browser = new BrowserWindow();
  vi.stubGlobal('window', browser);
  const navigator = new AppNavigator(AppRouteInfo.main());
  syncBrowserHistory(navigator);
  for (let page = 0; page < 3; page++) navigator.push(AppRouteInfo.helpCenter());
  await vi.advanceTimersByTimeAsync(0);

  navigator.pop();
  await vi.advanceTimersByTimeAsync(490);
  navigator.pop();
  await vi.advanceTimersByTimeAsync(1000);
  expect(navigator.backCount).toBe(1);
  expect(browser.history.state).toEqual({ depth: 1 });
});

it('keeps a page that was opened while a slow browser was still going back', async () => {
  const browser = new BrowserWindow();
  browser.backDelay = 1500;
  vi.stubGlobal('window', browser);
  const navigator = new AppNavigator(AppRouteInfo.main());
  syncBrowserHistory(navigator);
  for (let page = 0; page < 2; page++) navigator.push(AppRouteInfo.helpCenter());
  await vi.advanceTimersByTimeAsync(0);

  navigator.replaceAll([AppRouteInfo.main()]);
  await vi.advanceTimersByTimeAsync(1000);
  navigator.push(AppRouteInfo.helpCenter());
  await vi.advanceTimersByTimeAsync(10_000);
  expect([navigator.backCount, browser.history.state]).toEqual([1, { depth: 1 }]);
});

it('going back skips a covered page that has already closed', async () => {
  const browser = new BrowserWindow();
  vi.stubGlobal('window', browser);
  pageTable.replace({ helpCenter: { path: 'helpCenter' } } as never);
  const navigator = new AppNavigator(AppRouteInfo.main());
  syncBrowserHistory(navigator);
  navigator.push(AppRouteInfo.helpCenter());
  const coveredPage = navigator.root.top as OpenPage;
  navigator.push(AppRouteInfo.helpCenter());
  navigator.close(coveredPage);
  await vi.advanceTimersByTimeAsync(0);
  expect(navigator.backCount).toBe(2);

  browser.history.go(-1);
  await vi.advanceTimersByTimeAsync(1000);
  expect([navigator.backCount, browser.history.state]).toEqual([0, null]);
});

it('adds history entries again that Safari would skip, once the user is active', async () => {
  const browser = new BrowserWindow();
  const { history, unused } = browser;
  vi.stubGlobal('window', browser);
  const navigator = new AppNavigator(AppRouteInfo.main());
  syncBrowserHistory(navigator);
  navigator.push(AppRouteInfo.helpCenter());
  await vi.advanceTimersByTimeAsync(0);
  const lowerState = history.state;
  browser.navigator.userActivation.isActive = false;
  navigator.push(AppRouteInfo.helpCenter());
  navigator.push(AppRouteInfo.helpCenter());
  await vi.advanceTimersByTimeAsync(0);
  expect(unused).toContain(history.state);

  browser.simulateKeyPress();
  await vi.advanceTimersByTimeAsync(1000);
  expect([navigator.backCount, history.state]).toMatchObject([3, { depth: 3 }]);
  expect(unused).not.toContain(history.state);
  history.go(-2);
  await vi.advanceTimersByTimeAsync(1000);
  expect([navigator.backCount, history.state]).toEqual([1, lowerState]);
});
