import type { Page } from '@playwright/test';

/** The short messages that the app shows from now on, also once it is loaded again, each as often as it is told. */
export async function toldMessages(page: Page): Promise<readonly string[]> {
  const told: string[] = [];
  await page.exposeFunction('tell', (message: string) => told.push(message));
  await page.addInitScript(follow);
  await page.evaluate(follow);
  return told;
}

const follow = () =>
  document.addEventListener('ionToastDidPresent', ({ target }) =>
    Reflect.get(window, 'tell')(Reflect.get(target as object, 'message')),
  );
