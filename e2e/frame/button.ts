import type { Locator, Page } from '@playwright/test';

/** A button by its whole name, or by a pattern that fits a part of it. */
export const button = (page: Page, name: string | RegExp): Locator =>
  page.getByRole('button', { name, exact: true });
