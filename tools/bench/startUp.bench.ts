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

/** How long a page takes to show something, against an empty one made of the same libraries. */
const startUp: Measure = async () => {
  const empty = resolve('dist/bench/empty-page');
  await build({
    root: 'tools/bench/empty-page',
    configFile: resolve('vite.config.ts'),
    logLevel: 'warn',
    build: { outDir: empty, emptyOutDir: true, chunkSizeWarningLimit: 1000 },
  });
  const browser = await chromium.launch({ executablePath: findChromium() });
  const emptyPage = await serve(empty);
  const app = await serve('dist/web');

  const times: { empty: number[]; app: number[] } = { empty: [], app: [] };
  for (let run = 0; run < runs; run++) {
    times.empty.push(await timeToShow(browser, emptyPage.address));
    times.app.push(await timeToShow(browser, app.address));
  }
  await browser.close();
  emptyPage.close();
  app.close();
  return [compare('First page against an empty one', median(times.app), median(times.empty), 1.5)];
};

async function serve(folder: string) {
  const local = new LocalCompany({ website: websiteFiles(folder) });
  const server = createServer(listener(local.fetch));
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  const { port } = server.address() as AddressInfo;
  return { address: `http://127.0.0.1:${port}`, close: () => server.close() };
}

async function timeToShow(browser: Browser, address: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.goto(address, { waitUntil: 'commit' });
  const time = await page.waitForFunction(
    // biome-ignore lint/performance/useDomNodeTextContent: what counts is what can be seen
    () => document.getElementById('root')?.innerText.trim() && performance.now(),
  );
  const milliseconds = Number(await time.jsonValue());
  await context.close();
  return milliseconds;
}

export default startUp;
