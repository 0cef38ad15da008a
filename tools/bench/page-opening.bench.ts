import { type Browser, chromium, type Page } from '@playwright/test';
import { signIn } from '../../e2e/support/signIn';
import { maya } from '../../e2e/support/test';
import { findChromium } from '../lib/chromium.mjs';
import { compare, type Measure, minDuration } from './measurement';
import { openPage, phoneOptions, serve, serveBaselinePage } from './site';

const runs = 7;

/** Accessible names of the buttons that are tapped. */
const openedPages = ['Profile', 'Notifications', 'Search', 'Employee Directory'];

/** Measures how soon a page appears after a tap, compared with a page that has only a title. */
const pageOpening: Measure = async () => {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const barePage = await serveBaselinePage('opening-page');
  const company = await serve('dist/web');
  const emptyPageTab = await open(browser, barePage.url);
  const app = await open(browser, company.url);
  await signIn(app, maya);
  await app.getByRole('article').first().waitFor();

  const bareTaps: number[] = [];
  const taps = openedPages.map((name) => ({ name, times: [] as number[] }));
  for (let run = 0; run < runs; run++) {
    bareTaps.push(await timeTap(emptyPageTab, 'Open'));
    await emptyPageTab.getByRole('button', { name: 'Back' }).click();
    for (const { name, times } of taps) {
      times.push(await timeTap(app, name));
      await app.goBack();
    }
  }
  await browser.close();
  barePage.close();
  company.close();
  const slowestOpening = Math.max(...taps.map(({ times }) => minDuration(times)));
  return [
    compare(
      'A tap that opens a page, against a bare one',
      slowestOpening,
      minDuration(bareTaps),
      2,
    ),
  ];
};

async function open(browser: Browser, url: string): Promise<Page> {
  const { page } = await openPage(await browser.newContext(phoneOptions));
  await page.goto(url);
  return page;
}

/** Returns the milliseconds from the tap to the next frame, as measured by the browser. */
async function timeTap(page: Page, name: string): Promise<number> {
  // Wait until the previous page has finished its work.
  await page.waitForTimeout(1000);
  const response = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const observer = new PerformanceObserver((list) => {
          const click = list.getEntries().find((entry) => entry.name === 'click');
          if (click) resolve(click.duration);
        });
        observer.observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
      }),
  );
  await page.getByRole('button', { name }).first().click();
  return response;
}

export default pageOpening;
