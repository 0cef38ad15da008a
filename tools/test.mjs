import { spawn } from 'node:child_process';
import { PassThrough } from 'node:stream';
import { ensureChromium } from './lib/chromium.mjs';
import { REPORT_FILE, readFlakyTests } from './lib/flaky-tests.mjs';
import { installPackages } from './lib/install.mjs';

installPackages();

const isTerminal = Boolean(process.stdout.isTTY);
const colors = isTerminal ? '--colors=force' : '--colors=off';

/**
 * These checks run in parallel, because none of them uses all processors.
 * @type {Record<string, string[]>}
 */
const checks = {
  types: ['node_modules/typescript/bin/tsc', '--pretty', String(isTerminal)],
  'lint and format': ['node_modules/@biomejs/biome/bin/biome', 'ci', '--error-on-warnings', colors],
  'unit tests': ['node_modules/vitest/vitest.mjs', 'run'],
  build: ['tools/build.mjs'],
};

const runningChecks = Object.entries(checks).map(([name, command]) => ({
  name,
  ...start(command),
}));
const chromium = ensureChromium();
// The end-to-end tests need only the build, so they start while the other checks are running.
const build = runningChecks.find(({ name }) => name === 'build');
const endToEndTests = build?.passed.then((passed) => (passed ? startEndToEndTests() : undefined));

/** @type {{ name: string; passed: boolean }[]} */
const outcomes = [];
for (const program of runningChecks) outcomes.push(await report(program));
const endToEnd = await endToEndTests;
outcomes.push(endToEnd ? await report(endToEnd) : { name: 'end-to-end tests', passed: false });

console.log();
for (const { name, passed } of outcomes) console.log(`${passed ? '✓' : '✗'} ${name}`);
const flakyTests = endToEnd ? readFlakyTests() : [];
if (flakyTests.length > 0) console.log('\nFlaky tests, which passed only after a retry:');
for (const test of flakyTests) console.log(`- ${test}`);
const passed = outcomes.filter((outcome) => outcome.passed).length;
console.log(`${passed} passed, ${outcomes.length - passed} failed`);
process.exit(passed === outcomes.length ? 0 : 1);

/**
 * Starts a Node.js program. Its output is buffered until `report` prints it.
 * @param {string[]} command
 * @param {NodeJS.ProcessEnv} [settings]
 */
function start(command, settings) {
  const program = spawn(process.execPath, command, {
    stdio: ['ignore', 'pipe', 'pipe'],
    env: { ...process.env, ...(isTerminal && { FORCE_COLOR: '1' }), ...settings },
  });
  const output = new PassThrough({ highWaterMark: Number.MAX_SAFE_INTEGER });
  for (const stream of [program.stdout, program.stderr]) stream.pipe(output, { end: false });
  /** @type {Promise<boolean>} */
  const passed = new Promise((resolve) => {
    program.on('close', (status) => {
      output.end();
      resolve(status === 0);
    });
  });
  return { output, passed };
}

/**
 * Prints the output of a program until it exits.
 * @param {{ name: string } & ReturnType<typeof start>} program
 */
async function report({ name, output, passed }) {
  console.log(`\n── ${name}`);
  for await (const part of output) process.stdout.write(part);
  return { name, passed: await passed };
}

function startEndToEndTests() {
  if (!chromium) {
    console.error('No browser found: install Chromium or Chrome, or set CHROMIUM to its path.');
    return undefined;
  }
  const command = ['node_modules/@playwright/test/cli.js', 'test', '--reporter=list,json'];
  const settings = { CHROMIUM: chromium, PLAYWRIGHT_JSON_OUTPUT_FILE: REPORT_FILE };
  return { name: 'end-to-end tests', ...start(command, settings) };
}
