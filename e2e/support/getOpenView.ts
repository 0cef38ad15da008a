import type { Locator, Page } from '@playwright/test';

/**
 * The page, sheet or dialog of this title. What is meant for it is looked up only there, and so waits until it
 * is open. What lies below, or is still moving away, may have a button of the same name, and Playwright goes on
 * pressing the one that it has found.
 */
export const getOpenView = (page: Page, title: string | RegExp): Locator => {
  const called = { name: title, exact: true };
  const name = page
    .getByRole('heading', called)
    .or(page.getByRole('dialog', called))
    .or(page.getByRole('alertdialog', called));
  return page.locator('.ion-page, ion-modal, ion-alert').filter({ has: name }).last();
};
