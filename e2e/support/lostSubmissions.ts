import type { Locator, Page } from '@playwright/test';
import type { BackendControl } from './backendControl';
import { fillPath } from './fillPath';
import { type NetworkFaultName, runWithFault } from './networkFaults';
import { openSignedIn } from './signIn';
import { maya } from './test';

/** Something that people send, and of which they don't hear for now. */
export interface TestSubmission {
  readonly operation: string;
  /** Where it is done, as the pattern of a page's address: ":groupId/post/:postId". */
  readonly path: string;
  /** Makes what it changes, where it is no new thing. */
  readonly prepare?: (page: Page) => Promise<unknown>;
  /** Up to the last press. */
  readonly fillForm: (page: Page, name: string) => Promise<unknown>;
  readonly submitButton: (page: Page) => Locator;
}

/** A deed that goes wrong, and the person who does it. */
export interface TestCase<D extends TestSubmission> {
  readonly page: Page;
  readonly backend: BackendControl;
  readonly submission: D;
  readonly fault: NetworkFaultName;
  readonly address: string;
  /** Presses, and lets it go wrong. */
  readonly start: () => Promise<void>;
}

/** Which deed goes wrong in which way, and what people do next, before they know what has come of it. */
export type TestCases<Deeds, Sequels> = readonly (readonly [
  what: keyof Deeds,
  fault: NetworkFaultName,
  next: keyof Sequels,
])[];

/** Plays one case. What is sent first is called "Larks". */
export async function runTestCase<D extends TestSubmission>(
  { page, backend }: Pick<TestCase<D>, 'page' | 'backend'>,
  submission: D,
  fault: NetworkFaultName,
  sequel: (scene: TestCase<D>) => Promise<unknown>,
): Promise<void> {
  const address = fillPath(submission.path, await backend.fetchExampleIds());
  await page.clock.install();
  await openSignedIn(page, maya, address);
  await submission.prepare?.(page);
  await submission.fillForm(page, 'Larks');
  const start = () =>
    runWithFault(page, fault, submission.operation, () => submission.submitButton(page).click());
  await sequel({ page, backend, submission, fault, address, start });
}
