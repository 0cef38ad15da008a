import { expect, type Locator, type Page } from '@playwright/test';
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
 * again only if its request was lost. Otherwise closes the question, and presses the button of the
 * form again, which verifies the outcome.
 */
export async function resolveOutcome(
  page: Page,
  fault: NetworkFaultName,
  expectResolved: () => unknown,
  submitButton?: Locator,
): Promise<void> {
  const backend = new BackendControl(page.request);
  const sendAgain = getButton(page, 'Send Again');
  // The dialog may close by itself.
  const click = (button: Locator) => button.click({ timeout: 5000 });
  await expect(async () => {
    if (await getButton(page, 'Try Again').isVisible()) await click(getButton(page, 'Try Again'));
    if (await sendAgain.isVisible()) {
      if (fault === 'its request is lost') await click(sendAgain);
      else {
        await backend.finishDelays();
        // The form below may have a button with the same name.
        await click(getButton(page, 'Close').last());
        // After a reload, the form may be closed.
        if (submitButton) await click(submitButton).catch(() => {});
      }
    }
    // Late requests arrive after the app has verified the outcome once.
    await backend.finishDelays();
    await expectResolved();
  }).toPass();
}
