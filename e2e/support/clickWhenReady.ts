import type { Locator, Page } from '@playwright/test';

/**
 * Makes `Locator.click` wait until the app accepts taps. A page or popup that has just opened ignores them for
 * 420 ms. Playwright notices that too, but then retries only every 500 ms.
 */
export function clickWhenReady(page: Page): void {
  const locators: Locator & { isPatched?: boolean } = Object.getPrototypeOf(page.locator('html'));
  if (locators.isPatched) return;
  locators.isPatched = true;
  const { click } = locators;
  locators.click = async function (...options) {
    const ready = this.page().waitForFunction(acceptsTaps, undefined, { timeout: 1000 });
    await ready.catch(() => {});
    return click.apply(this, options).catch((error: Error) => {
      // Makes error messages name the line of the test instead of this one.
      error.message = error.message.replace('locator.apply', 'locator.click');
      error.stack = error.stack
        ?.replace('locator.apply', 'locator.click')
        .replace(/\n.*clickWhenReady.*/, '');
      throw error;
    });
  };
}

const acceptsTaps = () =>
  !document.querySelector('ion-nav[data-ignores-taps], [class*="_opening_"]');
