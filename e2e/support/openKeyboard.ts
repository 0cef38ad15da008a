import type { Page } from '@playwright/test';

/** Covers the lower part of the page, as the on-screen keyboard does on iOS. A height of 0 closes it. */
export const openKeyboard = (page: Page, height: number): Promise<void> =>
  page.evaluate((keyboard) => {
    const viewport = window.visualViewport as VisualViewport;
    Object.defineProperty(viewport, 'height', {
      configurable: true,
      value: window.innerHeight - keyboard,
    });
    viewport.dispatchEvent(new Event('resize'));
  }, height);
