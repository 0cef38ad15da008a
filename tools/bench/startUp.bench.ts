import { type Browser, chromium } from '@playwright/test';
import { findChromium } from '../lib/chromium.mjs';
import { compare, type Measure, median } from './measurement';
import { openPage, phone, serve, serveEmptyPage, timeUntil } from './site';

const runs = 9;
/** What the first page may bring over the wire. */
const budget = 450_000;

/** How long a page takes to show something, against an empty one made of the same libraries. */
const startUp: Measure = async () => {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const emptyPage = await serveEmptyPage();
  const app = await serve('dist/web');

  const starts: { empty: Start[]; app: Start[] } = { empty: [], app: [] };
  for (let run = 0; run < runs; run++) {
    starts.empty.push(await open(browser, emptyPage.address));
    starts.app.push(await open(browser, app.address));
  }
  await browser.close();
  emptyPage.close();
  app.close();

  const time = (of: readonly Start[]) => median(of.map(({ milliseconds }) => milliseconds));
  const bytes = median(starts.app.map((start) => start.bytes));
  return [
    compare('First page against an empty one', time(starts.app), time(starts.empty), 1.5),
    {
      name: 'First page against what it may weigh',
      ratio: bytes / budget,
      atMost: 1,
      detail: `${Math.round(bytes / 1000)} kB over the wire`,
    },
  ];
};

interface Start {
  readonly milliseconds: number;
  readonly bytes: number;
}

async function open(browser: Browser, address: string): Promise<Start> {
  const context = await browser.newContext(phone);
  const { page, tools } = await openPage(context);
  let bytes = 0;
  tools.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  await tools.send('Network.enable');
  const milliseconds = await timeUntil(page, address, '#root');
  await context.close();
  return { milliseconds, bytes };
}

export default startUp;
