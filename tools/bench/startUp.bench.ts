import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { type Browser, chromium } from '@playwright/test';
import { build } from 'vite';
import { listener } from '../../service/http/listener';
import { websiteFiles } from '../../service/http/website-files';
import { LocalCompany } from '../../service/local-company';
import { findChromium } from '../lib/chromium.mjs';
import { compare, type Measure, median } from './measurement';

const runs = 9;
/** A phone's processor is slower than this one. */
const slowdown = 4;
/** What the first page may bring over the wire. */
const budget = 450_000;

/** How long a page takes to show something, against an empty one made of the same libraries. */
const startUp: Measure = async () => {
  const empty = resolve('dist/bench/empty-page');
  await build({
    root: 'tools/bench/empty-page',
    configFile: resolve('vite.config.ts'),
    logLevel: 'warn',
    build: { outDir: empty, emptyOutDir: true },
  });
  const browser = await chromium.launch({ executablePath: findChromium() });
  const emptyPage = await serve(empty);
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

async function serve(folder: string) {
  const local = new LocalCompany({ website: websiteFiles(folder) });
  const server = createServer(listener(local.fetch));
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  const { port } = server.address() as AddressInfo;
  return { address: `http://127.0.0.1:${port}`, close: () => server.close() };
}

async function open(browser: Browser, address: string): Promise<Start> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  let bytes = 0;
  tools.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  await tools.send('Network.enable');
  await page.goto(address, { waitUntil: 'commit' });
  const time = await page.waitForFunction(
    // biome-ignore lint/performance/useDomNodeTextContent: what counts is what can be seen
    () => document.getElementById('root')?.innerText.trim() && performance.now(),
  );
  const milliseconds = Number(await time.jsonValue());
  await context.close();
  return { milliseconds, bytes };
}

export default startUp;
