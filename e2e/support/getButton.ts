import type { Locator, Page } from '@playwright/test';

/** A button by its whole name, or by a pattern that fits a part of it. */
export const getButton = (container: Page | Locator, name: string | RegExp): Locator =>
  container.getByRole('button', { name, exact: true });
