import type { Page } from '@playwright/test';

/**
 * Presses the back button the way Safari understands it, where that differs from Chromium, and only once the
 * app has taken its own steps back: a press in that very moment would be the same step, and close nothing more.
 */
export async function pressBackButton(page: Page): Promise<void> {
  await page.addInitScript(trackUserActivation);
  const { goBack } = page;
  page.goBack = async (options) => {
    // Steps that a web page inside the app has left behind end without an event: the app waits as long.
    await page
      .waitForFunction(() => !Reflect.get(window, 'steps').isOwn, undefined, { timeout: 500 })
      .catch(() => {});
    const steps = await page.evaluate(countSafariBackSteps).catch(() => 1);
    if (steps === 1) return goBack.call(page, options);
    const remaining = page.waitForEvent('framenavigated');
    await page.evaluate((all) => history.go(-all), steps);
    await remaining;
    return null;
  };
}

function trackUserActivation(): void {
  // To Chromium each look that a journey takes at the page is a user's.
  const isActive = () => now() - lastUse < 5000;
  // A journey may stop the clock.
  const now = performance.now.bind(performance);
  let lastUse = Number.NEGATIVE_INFINITY;
  for (const use of ['mousedown', 'pointerup', 'keydown']) {
    const note = () => {
      lastUse = now();
    };
    addEventListener(use, note, true);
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
 * Safari passes over entries that a page has added while nobody used it, and over the one before them, unless
 * the tab began there.
 */
function countSafariBackSteps(): number {
  const unused: number = history.state?.unused ?? 0;
  const { currentEntry, entries } = navigation;
  const below = currentEntry?.index ?? 0;
  // Each tab of a journey begins empty, which doesn't count.
  const hasOthers = history.length > entries.call(navigation).length + 1;
  return unused > 0 && (unused < below || hasOthers) ? unused + 1 : 1;
}
