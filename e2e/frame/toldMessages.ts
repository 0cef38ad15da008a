import type { Page } from '@playwright/test';

/** The short messages that the app shows from now on, each as often as it is told. */
export async function toldMessages(page: Page): Promise<readonly string[]> {
  const told: string[] = [];
  await page.exposeFunction('tell', (message: string) => told.push(message));
  await page.evaluate(() =>
    document.addEventListener('ionToastDidPresent', ({ target }) =>
      Reflect.get(window, 'tell')(Reflect.get(target as object, 'message')),
    ),
  );
  return told;
}
