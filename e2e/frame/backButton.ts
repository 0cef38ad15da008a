import type { Page } from '@playwright/test';

/**
 * When the app has closed something by itself, it takes the browser one step back. A press on the back
 * button in that very moment would be the same step, and close nothing more: it waits until that is over.
 */
export async function pressBackInTurn(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const steps = { isOwn: false };
    Object.assign(window, { steps });
    const { go } = history;
    history.go = (delta) => {
      steps.isOwn = true;
      go.call(history, delta);
    };
    addEventListener('popstate', () => {
      steps.isOwn = false;
    });
  });
  const { goBack } = page;
  page.goBack = async (options) => {
    // Steps that a web page inside the app has left behind end without an event: the app waits as long.
    await page
      .waitForFunction(() => !Reflect.get(window, 'steps').isOwn, undefined, { timeout: 500 })
      .catch(() => {});
    return goBack.call(page, options);
  };
}
