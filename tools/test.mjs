import { spawnSync } from 'node:child_process';
import { provideChromium } from './lib/chromium.mjs';
import { installPackages } from './lib/install.mjs';

installPackages();
const chromium = provideChromium();

const colors = process.stdout.isTTY ? '--colors=force' : '--colors=off';
/** @type {[name: string, command: string[]][]} */
const checks = [
  ['types', ['typescript/bin/tsc']],
  ['lint and format', ['@biomejs/biome/bin/biome', 'ci', '--error-on-warnings', colors]],
  ['logic', ['vitest/vitest.mjs', 'run']],
  ['journeys', ['@playwright/test/cli.js', 'test']],
];

const outcomes = checks.map(([name, [program, ...rest]]) => {
  console.log(`\n── ${name}`);
  if (name === 'journeys' && !chromium) {
    console.error('No browser found: install Chromium or Chrome, or name its program in CHROMIUM.');
    return { name, passed: false };
  }
  const { status } = spawnSync(process.execPath, [`node_modules/${program}`, ...rest], {
    stdio: 'inherit',
    env: { ...process.env, ...(chromium && { CHROMIUM: chromium }) },
  });
  return { name, passed: status === 0 };
});

console.log();
for (const { name, passed } of outcomes) console.log(`${passed ? '✓' : '✗'} ${name}`);
const passed = outcomes.filter((outcome) => outcome.passed).length;
console.log(`${passed} passed, ${outcomes.length - passed} failed`);
process.exit(passed === outcomes.length ? 0 : 1);
