import { expect, type Page } from '@playwright/test';
import axe from 'axe-core';
import type { AppDriver } from './appDriver';

declare const window: Window & { readonly axe: typeof axe };

/** Frames show other websites, so they aren't checked. */
const allRules: axe.RunOptions = { resultTypes: ['violations'], iframes: false };
const checks: readonly (readonly ['light' | 'dark', axe.RunOptions])[] = [
  ['light', allRules],
  // The color schemes differ only in their colors.
  ['dark', { ...allRules, runOnly: ['color-contrast', 'link-in-text-block'] }],
];

/** Checks the visible page with axe in both color schemes. */
export async function expectNoAxeViolations(page: Page): Promise<void> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  for (const [colorScheme, options] of checks) {
    await page.emulateMedia({ colorScheme });
    const findViolations = async () => {
      const { violations } = await page.evaluate((options) => window.axe.run(options), options);
      return violations
        .flatMap(({ nodes }) => nodes)
        .map(({ target, html, failureSummary }) => `${target} ${html}: ${failureSummary}`);
    };
    // Retries until animations have ended. Changes of the color scheme are animated, too.
    await expect.poll(findViolations, `in the ${colorScheme} color scheme`).toEqual([]);
  }
}

/** Returns the controls that are cut off at twice the text size on a screen of 320 px. */
async function findHiddenControlsAtLargeText({ page, top }: AppDriver): Promise<string[]> {
  const size = page.viewportSize() ?? { width: 390, height: 844 };
  const browser = await page.context().newCDPSession(page);
  const setFontSize = (standard: number) =>
    browser.send('Page.setFontSizes', { fontSizes: { standard } });
  await page.setViewportSize({ ...size, width: 320 });
  await setFontSize(32);
  try {
    return await top.evaluate((view) => {
      const isReachable = (control: Element) => {
        const { left, right, width } = control.getBoundingClientRect();
        if (width === 0 || (left >= -1 && right <= innerWidth + 1)) return true;
        // The user can scroll to controls in a horizontally scrollable row.
        for (let box = control.parentElement; box && box !== view; box = box.parentElement) {
          if (/auto|scroll/.test(getComputedStyle(box).overflowX)) return true;
        }
        return false;
      };
      return [...view.querySelectorAll('button, ion-button, a, input, textarea, ion-checkbox')]
        .filter((control) => !isReachable(control))
        .map((control) => control.outerHTML);
    });
  } finally {
    await setFontSize(16);
    await page.setViewportSize(size);
    await browser.detach();
  }
}

/** Checks the open page or popup with axe, and with a large text size. */
export async function expectAccessible(appDriver: AppDriver): Promise<void> {
  await expectNoAxeViolations(appDriver.page);
  await expect.poll(() => findHiddenControlsAtLargeText(appDriver)).toEqual([]);
}
