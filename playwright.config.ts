import { defineConfig } from '@playwright/test';
import { findChromium } from './tools/lib/chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/frame/build.ts',
  fullyParallel: true,
  // A journey waits for as long as it computes; half of the processors would have nothing to do.
  workers: '75%',
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  // Only a journey that fails waits so long; on a busy machine a page may need it.
  expect: { timeout: 40_000 },
  timeout: 120_000,
  use: {
    // The app is made for phones first.
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale: 'en-GB',
    // Every press would wait until things have moved. Journeys that are about that turn it back on.
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: findChromium() },
  },
});
