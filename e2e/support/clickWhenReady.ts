import type { Locator, Page } from '@playwright/test';
import { wrapMethods } from './wrapMethods';

/** Makes the clicks of all tests wait until the app accepts taps. */
export function clickWhenReady(page: Page): void {
  const actions = ['click', 'dblclick', 'check'] as const;
  wrapMethods(page.locator('html'), actions, async (element, click, [options]) => {
    await waitUntilReady(element, options as Parameters<Locator['click']>[0]);
    return click();
  });
}

/**
 * Scrolls to an element, and waits until the app accepts taps. A page or popup that has just opened ignores them for
 * 420 ms, and a list while it scrolls. Otherwise, Playwright would scroll the list again for each retry, and might
 * click while it moves.
 */
async function waitUntilReady(
  element: Locator,
  { timeout }: { readonly timeout?: number } = {},
): Promise<void> {
  await element.waitFor({ timeout });
  const limit = { timeout: 1000 };
  // If the app renders the element again at this moment, the click scrolls to the new one.
  await element.scrollIntoViewIfNeeded(limit).catch(() => {});
  const ready = element.page().waitForFunction(acceptsTaps, undefined, limit);
  // If something ignores taps for longer, the click fails.
  await ready.catch(() => {});
}

/** Ignores empty elements, which Ionic uses to measure sizes. */
const acceptsTaps = () =>
  !document.querySelector(
    'ion-nav[data-ignores-taps], [class*="_opening_"], [style*="pointer-events: none"]:not(:empty)',
  );
