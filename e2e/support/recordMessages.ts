import type { Page } from '@playwright/test';

/** Records the texts of all toasts from now on, also after a reload. */
export async function recordMessages(page: Page): Promise<readonly string[]> {
  const messages: string[] = [];
  await page.exposeFunction('recordMessage', (message: string) => messages.push(message));
  await page.addInitScript(observeMessages);
  await page.evaluate(observeMessages);
  return messages;
}

const observeMessages = () =>
  document.addEventListener('ionToastDidPresent', ({ target }) =>
    Reflect.get(window, 'recordMessage')(Reflect.get(target as object, 'message')),
  );
