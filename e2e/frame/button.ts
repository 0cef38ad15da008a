import type { Locator, Page } from '@playwright/test';

/** A button by its whole name, or by a pattern that fits a part of it. */
export const button = (place: Page | Locator, name: string | RegExp): Locator =>
  place.getByRole('button', { name, exact: true });
