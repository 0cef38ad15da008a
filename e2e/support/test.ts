import { test as base } from '@playwright/test';
import { startLocalBackend } from '../../tools/lib/local-backend.mjs';
import { BackendControl } from './backendControl';
import { pressBackButton } from './pressBackButton';

export { expect } from '@playwright/test';

/** People with fixed names and roles; more about them stands where the company hires them. */
export const maya = { email: 'maya.lindqvist@fernhill.example', password: 'teamwork' };
export const tomas = { email: 'tomas.ribeiro@fernhill.example', password: 'teamwork' };
export const ingrid = { email: 'ingrid.sorensen@fernhill.example', password: 'teamwork' };

/** A company that lives as long as the process that runs the tests. */
export const testWithBackend = base.extend<object, { address: string }>({
  address: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads the fixtures needed from it
    async ({}, use) => {
      const { address, stop } = await startLocalBackend();
      await use(address);
      stop();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ address }, use) => use(address),
});

/**
 * A test in a browser, with a company of its own: what one journey does to it, no other sees. An uncaught
 * error of the page fails the journey.
 */
export const test = testWithBackend.extend<{ backend: BackendControl }>({
  backend: [
    async ({ request }, use) => {
      const backend = new BackendControl(request);
      await backend.reset();
      await use(backend);
    },
    { auto: true },
  ],
  page: async ({ page }, use) => {
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    await pressBackButton(page);
    await use(page);
    // What the app is still loading then is of no interest.
    await page.context().unrouteAll({ behavior: 'ignoreErrors' });
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    if (errors.length > 0) throw new AggregateError(errors, `The page failed: ${errors[0]?.stack}`);
  },
});
