import { type Browser, chromium } from '@playwright/test';
import { signIn } from '../../e2e/support/signIn';
import { maya } from '../../e2e/support/test';
import { findChromium } from '../lib/chromium.mjs';
import { compare, type Measure, median } from './measurement';
import {
  type OpenPage,
  openPage,
  phoneOptions,
  recordTrace,
  serve,
  serveBaselinePage,
  throttleProcessor,
} from './site';

const runs = 11;

/** Accessible names of the buttons that are tapped. */
const openedPages = ['Profile', 'Notifications', 'Search', 'Employee Directory'];

/** Measures the work between a tap and the next page, compared with a page that has only a title. */
const pageOpening: Measure = async () => {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const barePage = await serveBaselinePage('opening-page');
  const company = await serve('dist/web');
  const emptyPageTab = await open(browser, barePage.url);
  const app = await open(browser, company.url);
  await signIn(app.page, maya);
  await app.page.getByRole('article').first().waitFor();

  const bareTaps: number[] = [];
  const taps = openedPages.map((name) => ({ name, times: [] as number[] }));
  for (let run = 0; run < runs; run++) {
    bareTaps.push(await timeTap(emptyPageTab, 'Open'));
    await emptyPageTab.page.getByRole('button', { name: 'Back' }).click();
    for (const { name, times } of taps) {
      times.push(await timeTap(app, name));
      await app.page.goBack();
    }
  }
  await browser.close();
  barePage.close();
  company.close();
  const slowestOpening = Math.max(...taps.map(({ times }) => median(times)));
  return [
    compare('A tap that opens a page, against a bare one', slowestOpening, median(bareTaps), 6),
  ];
};

async function open(browser: Browser, url: string): Promise<OpenPage> {
  const openedPage = await openPage(await browser.newContext(phoneOptions));
  await openedPage.page.goto(url);
  // Slowing down the processor counts as processor time.
  await throttleProcessor(openedPage.tools, 1);
  return openedPage;
}

/**
 * Returns the processor time of the page from the tap to the next frame, in milliseconds. The browser
 * measures the duration only in steps of 8 ms, and it includes the work of other programs.
 */
async function timeTap({ page, tools }: OpenPage, name: string): Promise<number> {
  // Wait until the previous page has finished its work.
  await page.waitForTimeout(1000);
  const events = await recordTrace(tools, 'devtools.timeline', async () => {
    await page.getByRole('button', { name }).first().click();
    await page.waitForTimeout(500);
  });
  const click = events.find(
    ({ name, args }) => name === 'EventDispatch' && args.data?.type === 'click',
  );
  // The last step of a frame in which something has changed
  const frame = events.find(
    ({ name, tid, ts }) => name === 'Layerize' && click && tid === click.tid && ts > click.ts,
  );
  return click && frame ? (frame.tts - click.tts) / 1000 : Number.NaN;
}

export default pageOpening;
