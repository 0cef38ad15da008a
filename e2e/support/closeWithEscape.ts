import { expect, type Locator } from '@playwright/test';

/** Closes a dialog or sheet with the Escape key, which popups ignore while they open. */
export async function closeWithEscape(popup: Locator): Promise<void> {
  await expect(popup).toBeVisible();
  await expect(async () => {
    if (await popup.isVisible()) await popup.page().keyboard.press('Escape');
    await expect(popup).toBeHidden({ timeout: 2000 });
  }).toPass();
}
