import type { Page } from '@playwright/test';

/** The short messages that the app shows from now on, also once it is loaded again, each as often as it is told. */
export async function recordMessages(page: Page): Promise<readonly string[]> {
  const messages: string[] = [];
  await page.exposeFunction('tell', (message: string) => messages.push(message));
  await page.addInitScript(observeMessages);
  await page.evaluate(observeMessages);
  return messages;
}

const observeMessages = () =>
  document.addEventListener('ionToastDidPresent', ({ target }) =>
    Reflect.get(window, 'tell')(Reflect.get(target as object, 'message')),
  );
