import { expect, type Page } from '@playwright/test';
import type { Fault } from '../../service/fault-injection';
import { BackendControl } from './backendControl';
import { getButton } from './getButton';

interface NetworkFault extends Fault {
  /** The app's clock goes ahead until it has given up the answer, so that the journey needn't wait. */
  readonly isTimedOut?: true;
  /** It arrives right afterwards; otherwise as soon as the company is told to rest. */
  readonly arrivesSoon?: true;
}

/** Longer than any journey takes to tell the company to rest. */
const FAULT_DELAY_MS = 60_000;

/** What befalls something that people send. */
export const networkFaults = {
  'its answer is lost': { lose: 'reply' },
  'it is lost itself': { lose: 'request' },
  'a gateway gives up while the service goes on': { cutShort: true, delay: FAULT_DELAY_MS },
  'it takes 33 seconds': { delay: FAULT_DELAY_MS, isTimedOut: true, arrivesSoon: true },
  'it takes 65 seconds': { delay: FAULT_DELAY_MS, isTimedOut: true },
} satisfies Readonly<Record<string, NetworkFault>>;

export type NetworkFaultName = keyof typeof networkFaults;

/** Does something that goes wrong like this. The page's clock must have been installed. */
export async function runWithFault(
  page: Page,
  fault: NetworkFaultName,
  operation: string,
  action: () => Promise<unknown>,
): Promise<void> {
  const backend = new BackendControl(page.request);
  const { isTimedOut, arrivesSoon, ...trouble }: NetworkFault = networkFaults[fault];
  await backend.injectFaults({ [operation]: { ...trouble, times: 1 } });
  await action();
  await expect.poll(() => backend.countCalls(operation)).toBe(1);
  if (isTimedOut) await page.clock.fastForward(31_000);
  if (arrivesSoon) await backend.finishDelays();
}

/** Answers what the app asks about it, until it is settled. Whoever knows that it got lost sends it again. */
export async function resolveOutcome(
  page: Page,
  fault: NetworkFaultName,
  isSettled: () => unknown,
): Promise<void> {
  const responses = fault === 'it is lost itself' ? ['Send Again', 'Try Again'] : ['Try Again'];
  await expect(async () => {
    for (const response of responses) {
      const element = getButton(page, response);
      // It may go by itself meanwhile.
      if (await element.isVisible()) await element.click({ timeout: 5000 });
    }
    // What is late arrives after they have asked for it once.
    await new BackendControl(page.request).finishDelays();
    await isSettled();
  }).toPass();
}
