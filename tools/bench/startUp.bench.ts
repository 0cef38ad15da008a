/*
 * Times how soon the built app shows its first button, and counts the bytes loaded until then.
 * Runs of the app alternate with runs of a nearly empty Ionic page, each in a browser context of
 * its own. The fastest runs are compared for time, the median run for size.
 */
import { type Browser, chromium } from '@playwright/test';
import { findChromium } from '../lib/chromium.mjs';
import { compare, type Measure, median, minDuration } from './measurement';
import {
  LAUNCH_SCREEN_MS,
  openPage,
  phoneOptions,
  serve,
  serveBaselinePage,
  timeUntil,
} from './site';

const runs = 9;
/** The highest number of bytes that the first page may download. */
const MAX_BYTES = 450_000;

/** Measures how soon the user can sign in, compared with a page that has only a button. */
const startUp: Measure = async () => {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const emptyPage = await serveBaselinePage('empty-page');
  const app = await serve('dist/web');

  const measurements: { empty: StartMeasurement[]; app: StartMeasurement[] } = {
    empty: [],
    app: [],
  };
  for (let run = 0; run < runs; run++) {
    measurements.empty.push(await open(browser, emptyPage.url));
    measurements.app.push(await open(browser, app.url));
  }
  await browser.close();
  emptyPage.close();
  app.close();

  const time = (measurements: readonly StartMeasurement[]) =>
    minDuration(measurements.map(({ milliseconds }) => milliseconds));
  // Only the app has a launch screen, so nothing is subtracted from the empty page.
  const welcome = time(measurements.app) - LAUNCH_SCREEN_MS;
  // A median of 405,000 bytes, for example, gives a ratio of 0.9.
  const bytes = median(measurements.app.map((start) => start.bytes));
  return [
    compare('Welcome page against an empty one', welcome, time(measurements.empty), 1.5),
    {
      name: 'Welcome page against what it may weigh',
      ratio: bytes / MAX_BYTES,
      maxRatio: 1,
      detail: `${Math.round(bytes / 1000)} kB over the wire`,
    },
  ];
};

interface StartMeasurement {
  readonly milliseconds: number;
  readonly bytes: number;
}

/**
 * A new context has no stored session, so the app starts as for a signed-out user.
 */
async function open(browser: Browser, url: string): Promise<StartMeasurement> {
  const context = await browser.newContext(phoneOptions);
  const { page, tools } = await openPage(context);
  let bytes = 0;
  // The encoded length is what came over the network, before decompression.
  tools.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  // The listener and this call have to precede timeUntil, which starts loading the page. Otherwise
  // the first downloads would be missing from the sum.
  await tools.send('Network.enable');
  const milliseconds = await timeUntil(page, url, 'ion-button');
  await context.close();
  return { milliseconds, bytes };
}

export default startUp;
