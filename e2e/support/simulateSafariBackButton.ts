import type { Page } from '@playwright/test';

/**
 * Makes `page.goBack` behave like Safari's back button, which skips some history entries. It first
 * waits for a running `history.go` of the app, because the browser would merge both steps.
 */
export async function simulateSafariBackButton(page: Page): Promise<void> {
  await page.addInitScript(trackUserActivation);
  const { goBack } = page;
  page.goBack = async (options) => {
    // Removing the history entries of an iframe fires no `popstate`, so the wait is limited. On a busy
    // machine, the event can take longer than 500 ms.
    await page
      .waitForFunction(() => !Reflect.get(window, 'steps').isOwn, undefined, { timeout: 2000 })
      .catch(() => {});
    const steps = await page.evaluate(countSafariBackSteps).catch(() => 1);
    if (steps === 1) return goBack.call(page, options);
    const navigated = page.waitForEvent('framenavigated');
    await page.evaluate((stepCount) => history.go(-stepCount), steps);
    await navigated;
    return null;
  };
}

function trackUserActivation(): void {
  // Chromium counts every `page.evaluate` as a user activation.
  const isActive = () => now() - lastUse < 5000;
  // Tests may pause the clock, so use the original function.
  const now = performance.now.bind(performance);
  let lastUse = Number.NEGATIVE_INFINITY;
  for (const use of ['mousedown', 'pointerup', 'keydown']) {
    const recordUse = () => {
      lastUse = now();
    };
    addEventListener(use, recordUse, true);
  }
  const userActivation = Object.defineProperty({}, 'isActive', { get: isActive });
  Object.defineProperty(navigator, 'userActivation', { value: userActivation });

  const steps = { isOwn: false };
  Object.assign(window, { steps });
  const { go, pushState, replaceState } = history;
  history.go = (delta) => {
    steps.isOwn = true;
    go.call(history, delta);
  };
  addEventListener('popstate', () => {
    steps.isOwn = false;
  });
  history.pushState = (state, ...rest) => {
    const unused = isActive() ? 0 : (history.state?.unused ?? 0) + 1;
    pushState.call(history, { ...state, unused }, ...rest);
  };
  history.replaceState = (state, ...rest) => {
    replaceState.call(history, { ...state, unused: history.state?.unused }, ...rest);
  };
}

/**
 * Returns how many entries Safari's back button goes back. It skips entries that were added without
 * user activation, and the one before them, unless the tab started there.
 */
function countSafariBackSteps(): number {
  const unused: number = history.state?.unused ?? 0;
  const { currentEntry, entries } = navigation;
  const currentIndex = currentEntry?.index ?? 0;
  // Each tab of a test starts with a blank entry, which doesn't count.
  const hasOthers = history.length > entries.call(navigation).length + 1;
  return unused > 0 && (unused < currentIndex || hasOthers) ? unused + 1 : 1;
}
