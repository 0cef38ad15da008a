import { spawn } from 'node:child_process';
import { ensureChromium } from './lib/chromium.mjs';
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
  logic: ['node_modules/vitest/vitest.mjs', 'run'],
  build: ['tools/build.mjs'],
};

const running = Object.entries(checks).map(([name, command]) => ({ name, ...start(command) }));
const chromium = ensureChromium();

/** @type {{ name: string; passed: boolean }[]} */
const outcomes = [];
for (const { name, said, passed } of running) {
  console.log(`\n── ${name}`);
  outcomes.push({ name, passed: await passed });
  process.stdout.write(Buffer.concat(said));
}

console.log('\n── end-to-end tests');
outcomes.push({ name: 'end-to-end tests', passed: await runEndToEndTests() });

console.log();
for (const { name, passed } of outcomes) console.log(`${passed ? '✓' : '✗'} ${name}`);
const passed = outcomes.filter((outcome) => outcome.passed).length;
console.log(`${passed} passed, ${outcomes.length - passed} failed`);
process.exit(passed === outcomes.length ? 0 : 1);

/**
 * Starts a Node.js program and collects its output, which is printed in one piece later.
 * @param {string[]} command
 */
function start(command) {
  const program = spawn(process.execPath, command, {
    stdio: ['ignore', 'pipe', 'pipe'],
    env: { ...process.env, ...(isTerminal && { FORCE_COLOR: '1' }) },
  });
  /** @type {Buffer[]} */
  const output = [];
  for (const stream of [program.stdout, program.stderr]) {
    stream.on('data', (part) => output.push(part));
  }
  return { said: output, passed: waitForExit(program) };
}

async function runEndToEndTests() {
  if (!chromium) {
    console.error('No browser found: install Chromium or Chrome, or name its program in CHROMIUM.');
    return false;
  }
  const command = ['node_modules/@playwright/test/cli.js', 'test'];
  const env = { ...process.env, CHROMIUM: chromium };
  return waitForExit(spawn(process.execPath, command, { stdio: 'inherit', env }));
}

/**
 * Resolves to whether the program has succeeded.
 * @param {import('node:child_process').ChildProcess} program
 * @returns {Promise<boolean>}
 */
function waitForExit(program) {
  return new Promise((resolve) => {
    program.on('close', (status) => resolve(status === 0));
  });
}
