import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import type { BrowserContext, CDPSession, Page } from '@playwright/test';
import { build } from 'vite';
import { listener } from '../../service/http/listener';
import { websiteFiles } from '../../service/http/website-files';
import { LocalCompany } from '../../service/local-company';

export const phone = { viewport: { width: 390, height: 844 } };

interface Site {
  readonly address: string;
  readonly close: () => void;
}

/** A built page, with a local company behind it. */
export async function serve(folder: string, feedLength?: number): Promise<Site> {
  const local = new LocalCompany({ website: websiteFiles(folder), feedLength });
  const server = createServer(listener(local.fetch));
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  const { port } = server.address() as AddressInfo;
  return { address: `http://127.0.0.1:${port}`, close: () => server.close() };
}

/** An empty page made of the same libraries as the app: nothing that uses them shows sooner. */
export async function serveEmptyPage(): Promise<Site> {
  const outDir = resolve('dist/bench/empty-page');
  await build({
    root: 'tools/bench/empty-page',
    configFile: resolve('vite.config.ts'),
    logLevel: 'warn',
    build: { outDir, emptyOutDir: true },
  });
  return serve(outDir);
}

/** A phone's processor is slower than this one. */
export function slowDown(tools: CDPSession, rate = 4) {
  return tools.send('Emulation.setCPUThrottlingRate', { rate });
}

/** A page on a slow processor, with nothing in its cache, and the browser's tools for it. */
export async function openPage(context: BrowserContext) {
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  await tools.send('Network.clearBrowserCache');
  await slowDown(tools);
  // With tools that listen, each line of the log takes its time; a phone has none.
  await page.addInitScript(() => Object.assign(console, { info: () => {} }));
  return { page, tools };
}

/** How long an address takes to show text in an element, in milliseconds. */
export async function timeUntil(page: Page, address: string, selector: string): Promise<number> {
  await page.goto(address, { waitUntil: 'commit' });
  const time = await page.waitForFunction(
    // biome-ignore lint/performance/useDomNodeTextContent: what counts is what can be seen
    (wanted) => document.querySelector<HTMLElement>(wanted)?.innerText.trim() && performance.now(),
    selector,
  );
  return Number(await time.jsonValue());
}
