import type { Locator, Page } from '@playwright/test';
import type { BackendControl } from './backendControl';
import { fillPath } from './fillPath';
import { type NetworkFaultName, runWithFault } from './networkFaults';
import { openSignedIn } from './signIn';
import { maya } from './test';

/** Something that the user submits, and whose response is lost or late. */
export interface TestSubmission {
  readonly operation: string;
  /** The path pattern of the page with the form: ":groupId/post/:postId". */
  readonly path: string;
  /** Creates the item that the submission changes, if any. */
  readonly prepare?: (page: Page) => Promise<unknown>;
  /** Opens and fills in the form, but doesn't submit it. */
  readonly fillForm: (page: Page, name: string) => Promise<unknown>;
  readonly submitButton: (page: Page) => Locator;
}

/** A submission, its network fault, and the user's page. */
export interface TestCase<T extends TestSubmission> {
  readonly page: Page;
  readonly backend: BackendControl;
  readonly submission: T;
  readonly fault: NetworkFaultName;
  readonly path: string;
  /** Submits the form and triggers the fault. */
  readonly start: () => Promise<void>;
}

/** Combinations of a submission, a fault, and what the user does next. */
export type TestCases<Submissions, NextSteps> = readonly (readonly [
  submission: keyof Submissions,
  fault: NetworkFaultName,
  next: keyof NextSteps,
])[];

/** Runs a test case. The text of its first submission is "Larks". */
export async function runTestCase<T extends TestSubmission>(
  { page, backend }: Pick<TestCase<T>, 'page' | 'backend'>,
  submission: T,
  fault: NetworkFaultName,
  nextStep: (testCase: TestCase<T>) => Promise<unknown>,
): Promise<void> {
  const path = fillPath(submission.path, await backend.fetchExampleIds());
  await page.clock.install();
  await openSignedIn(page, maya, path);
  await submission.prepare?.(page);
  await submission.fillForm(page, 'Larks');
  const start = () =>
    runWithFault(page, fault, submission.operation, () => submission.submitButton(page).click());
  await nextStep({ page, backend, submission, fault, path, start });
}
