import { defineConfig } from '@playwright/test';
import { findChromium } from './tools/lib/chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/support/build.ts',
  fullyParallel: true,
  // The default of 50 % leaves processors idle, because tests often wait.
  workers: '75%',
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  // A page may load slowly on a busy machine. Only failing tests wait this long.
  expect: { timeout: 40_000 },
  timeout: 120_000,
  // A real fault fails twice. `npm test` lists the tests that pass only after a retry.
  retries: 1,
  use: {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale: 'en-GB',
    // Playwright waits for animations to end before each click. Tests of animations turn them on again.
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: {
      executablePath: findChromium(),
      // Each test starts with an empty cache and closes its pages soon, so caching, optimizing or compiling code
      // in advance takes longer than it saves.
      args: ['--v8-cache-options=none', '--js-flags=--no-opt --no-maglev --no-compile-hints-magic'],
    },
  },
});
