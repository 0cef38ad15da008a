import { test as base } from '@playwright/test';
import { startLocalBackend } from '../../tools/lib/local-backend.mjs';
import { BackendControl } from './backendControl';
import { clickWhenReady } from './clickWhenReady';
import { retryCanceledNavigation } from './retryCanceledNavigation';
import { simulateSafariBackButton } from './simulateSafariBackButton';

export { expect } from '@playwright/test';

/** Sample users with different roles. `service/company` defines them. */
export const maya = { email: 'maya.lindqvist@fernhill.example', password: 'teamwork' };
export const tomas = { email: 'tomas.ribeiro@fernhill.example', password: 'teamwork' };
export const ingrid = { email: 'ingrid.sorensen@fernhill.example', password: 'teamwork' };

/** Starts one local backend for each worker. */
export const testWithBackend = base.extend<object, { backendUrl: string }>({
  backendUrl: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads the fixtures needed from it
    async ({}, use) => {
      const { url, stop } = await startLocalBackend();
      await use(url);
      stop();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ backendUrl }, use) => use(backendUrl),
});

/** Resets the backend before each test. Fails the test if the page throws an uncaught error. */
export const test = testWithBackend.extend<{ backend: BackendControl }>({
  backend: [
    async ({ browser, request }, use) => {
      const backend = new BackendControl(request);
      const earlierContexts = browser.contexts();
      await backend.reset();
      await use(backend);
      // The pages of other users would send requests during the next tests.
      const newContexts = browser.contexts().filter((other) => !earlierContexts.includes(other));
      await Promise.all(newContexts.map((context) => context.close()));
    },
    { auto: true },
  ],
  page: async ({ page }, use) => {
    await simulateSafariBackButton(page);
    clickWhenReady(page);
    retryCanceledNavigation(page);
    await use(page);
    // Read the errors first. Without its routes, the page can't load its remaining modules.
    const errors = await page.pageErrors({ filter: 'all' });
    // Ignore requests that are still in flight.
    await page.context().unrouteAll({ behavior: 'ignoreErrors' });
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    if (errors.length > 0) throw new AggregateError(errors, `The page failed: ${errors[0]?.stack}`);
  },
});
