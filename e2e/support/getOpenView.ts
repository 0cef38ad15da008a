import type { Locator, Page } from '@playwright/test';

/**
 * Returns the page, sheet or dialog with this title. Search for buttons inside it, because the
 * views below and those that are closing may contain buttons with the same name.
 */
export const getOpenView = (page: Page, title: string | RegExp): Locator => {
  const options = { name: title, exact: true };
  const name = page
    .getByRole('heading', options)
    .or(page.getByRole('dialog', options))
    .or(page.getByRole('alertdialog', options));
  return page.locator('.ion-page, ion-modal, ion-alert').filter({ has: name }).last();
};
