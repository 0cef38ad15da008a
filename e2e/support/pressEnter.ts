import type { Locator } from '@playwright/test';

/**
 * Presses a button with the Enter key. After a row has been removed, the app ignores a second Enter in a row,
 * which would hit the next one. Users press Tab in between; the Shift key has no other effect.
 */
export async function pressEnter(button: Locator, options?: { timeout: number }): Promise<void> {
  await button.page().keyboard.press('Shift');
  await button.press('Enter', options);
}
