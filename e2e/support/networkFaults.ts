import { expect, type Page } from '@playwright/test';
import type { Fault } from '../../service/fault-injection';
import { BackendControl } from './backendControl';
import { getButton } from './getButton';

interface NetworkFault extends Fault {
  /** Advances the clock of the page beyond the app's timeout, so that the test needn't wait. */
  readonly isTimedOut?: true;
  /**
   * Whether the request arrives soon after the fault. Otherwise, it arrives when the test calls
   * `finishDelays`.
   */
  readonly arrivesSoon?: true;
}

/** The delay of a slow response, in milliseconds. Tests end it earlier with `finishDelays`. */
const FAULT_DELAY_MS = 60_000;

export const networkFaults = {
  'its response is lost': { lose: 'reply' },
  'its request is lost': { lose: 'request' },
  'a gateway times out': { cutShort: true, delay: FAULT_DELAY_MS },
  'it takes 33 seconds': { delay: FAULT_DELAY_MS, isTimedOut: true, arrivesSoon: true },
  'it takes 65 seconds': { delay: FAULT_DELAY_MS, isTimedOut: true },
} satisfies Readonly<Record<string, NetworkFault>>;

export type NetworkFaultName = keyof typeof networkFaults;

/** Runs an action during a fault. The test must have installed the page's clock. */
export async function runWithFault(
  page: Page,
  fault: NetworkFaultName,
  operation: string,
  action: () => Promise<unknown>,
): Promise<void> {
  const backend = new BackendControl(page.request);
  const { isTimedOut, arrivesSoon, ...backendFault }: NetworkFault = networkFaults[fault];
  await backend.injectFaults({ [operation]: { ...backendFault, times: 1 } });
  await action();
  await expect.poll(() => backend.countCalls(operation)).toBe(1);
  if (isTimedOut) await page.clock.fastForward(31_000);
  if (arrivesSoon) await backend.finishDelays();
}

/**
 * Answers the app's dialogs about an unknown outcome until it is resolved. Sends the submission
 * again only if its request was lost.
 */
export async function resolveOutcome(
  page: Page,
  fault: NetworkFaultName,
  expectResolved: () => unknown,
): Promise<void> {
  const responses = fault === 'its request is lost' ? ['Send Again', 'Try Again'] : ['Try Again'];
  await expect(async () => {
    for (const response of responses) {
      const button = getButton(page, response);
      // The dialog may close by itself.
      if (await button.isVisible()) await button.click({ timeout: 5000 });
    }
    // Late requests arrive after the app has verified the outcome once.
    await new BackendControl(page.request).finishDelays();
    await expectResolved();
  }).toPass();
}
