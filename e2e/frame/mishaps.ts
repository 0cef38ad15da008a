import { expect, type Page } from '@playwright/test';
import type { Trouble } from '../../service/troubles';
import { button } from './button';
import { CompanyControl } from './company';

interface Mishap extends Trouble {
  /** The app's clock goes ahead until it has given up the answer, so that the journey needn't wait. */
  readonly isGivenUp?: true;
  /** It arrives right afterwards; otherwise as soon as the company is told to rest. */
  readonly isNearlyThere?: true;
}

/** Longer than any journey takes to tell the company to rest. */
const delay = 60_000;

/** What befalls something that people send. */
export const mishaps = {
  'its answer is lost': { lose: 'reply' },
  'it is lost itself': { lose: 'request' },
  'a gateway gives up while the service goes on': { cutShort: true, delay },
  'it takes 33 seconds': { delay, isGivenUp: true, isNearlyThere: true },
  'it takes 65 seconds': { delay, isGivenUp: true },
} satisfies Readonly<Record<string, Mishap>>;

export type MishapName = keyof typeof mishaps;

/** Does something that goes wrong like this. The page's clock must have been installed. */
export async function goWrong(
  page: Page,
  how: MishapName,
  operation: string,
  act: () => Promise<unknown>,
): Promise<void> {
  const company = new CompanyControl(page.request);
  const { isGivenUp, isNearlyThere, ...trouble }: Mishap = mishaps[how];
  await company.trouble({ [operation]: { ...trouble, times: 1 } });
  await act();
  await expect.poll(() => company.countOf(operation)).toBe(1);
  if (isGivenUp) await page.clock.fastForward(31_000);
  if (isNearlyThere) await company.rest();
}

/** Answers what the app asks about it, until it is settled. Whoever knows that it got lost sends it again. */
export async function settle(page: Page, how: MishapName, isSettled: () => unknown): Promise<void> {
  const answers = how === 'it is lost itself' ? ['Send Again', 'Try Again'] : ['Try Again'];
  await expect(async () => {
    for (const answer of answers) {
      const one = button(page, answer);
      // It may go by itself meanwhile.
      if (await one.isVisible()) await one.click({ timeout: 5000 });
    }
    // What is late arrives after they have asked for it once.
    await new CompanyControl(page.request).rest();
    await isSettled();
  }).toPass();
}
