import { vi } from 'vitest';

export type SimulatedTab = Awaited<ReturnType<typeof createTab>>;

/**
 * Loads another copy of the app, because each tab of a browser has its own. It can open one page at
 * a time.
 */
export async function createTab() {
  vi.resetModules();
  const { SimulatedPage } = await import('./simulatedPage');
  const { EditForm, PostForm } = await import('./simulatedForms');
  return { SimulatedPage, EditForm, PostForm };
}
