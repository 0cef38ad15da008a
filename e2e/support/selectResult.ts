import { expect, type Locator } from '@playwright/test';

/**
 * Selects a person or group after a search. Retries, because a tap misses the row if the list changes during
 * the tap.
 */
export const selectResult = (row: Locator): Promise<void> =>
  expect(() => row.check({ timeout: 2000 })).toPass();
