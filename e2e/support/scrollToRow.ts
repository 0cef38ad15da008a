import { expect, type Locator } from '@playwright/test';

/**
 * Scrolls to a row of a long list, and waits until the list has stopped. A list that is still scrolling
 * ignores taps.
 */
export async function scrollToRow(row: Locator): Promise<void> {
  await row.scrollIntoViewIfNeeded();
  let previousTop: number | undefined;
  const hasStopped = async () => {
    const top = (await row.boundingBox())?.y;
    const isStill = top === previousTop;
    previousTop = top;
    return isStill;
  };
  await expect.poll(hasStopped, { intervals: [300] }).toBe(true);
}
