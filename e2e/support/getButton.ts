import type { Locator, Page } from '@playwright/test';

/** Finds a button by its full name, or by a pattern that matches a part of it. */
export const getButton = (container: Page | Locator, name: string | RegExp): Locator =>
  container.getByRole('button', { name, exact: true });
