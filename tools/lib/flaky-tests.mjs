import { existsSync, readFileSync } from 'node:fs';

/** The report of Playwright's JSON reporter. Playwright deletes the folder when it starts. */
export const REPORT_FILE = 'test-results/report.json';

/**
 * Returns the end-to-end tests that passed only after a retry.
 * @returns {string[]}
 */
export function readFlakyTests() {
  if (!existsSync(REPORT_FILE)) return [];
  /** @type {import('@playwright/test/reporter').JSONReport} */
  const report = JSON.parse(readFileSync(REPORT_FILE, 'utf8'));
  return report.suites.flatMap(listFlakyTests);
}

/**
 * @param {import('@playwright/test/reporter').JSONReportSuite} suite
 * @returns {string[]}
 */
const listFlakyTests = ({ specs, suites = [] }) => [
  ...specs
    .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
    .map(({ file, title }) => `e2e/${file}: ${title}`),
  ...suites.flatMap(listFlakyTests),
];
