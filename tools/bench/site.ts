import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import type { BrowserContext, CDPSession, ConsoleMessage, Page } from '@playwright/test';
import react from '@vitejs/plugin-react';
import { build } from 'vite';
import { answering } from '../../service/answering';
import { listener } from '../../service/http/listener';
import { websiteFiles } from '../../service/http/website-files';
import { LocalCompany } from '../../service/local-company';

export const phone = { viewport: { width: 390, height: 844 } };

interface Site {
  readonly address: string;
  readonly close: () => void;
}

/** Serves a built page, with a local backend. */
export async function serve(folder: string, feedLength?: number): Promise<Site> {
  const local = new LocalCompany({ website: websiteFiles(folder), feedLength });
  const server = createServer(listener(answering(local)));
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  const { port } = server.address() as AddressInfo;
  return { address: `http://127.0.0.1:${port}`, close: () => server.close() };
}

/**
 * Serves a minimal page with the same libraries as the app, but without the optimizations of the
 * app's build, so that these count as an advantage of the app.
 */
export async function serveBarePage(name: 'empty-page' | 'opening-page'): Promise<Site> {
  const outDir = resolve(`dist/bench/${name}`);
  await build({
    root: `tools/bench/${name}`,
    configFile: false,
    plugins: [react()],
    logLevel: 'error',
    build: { outDir, emptyOutDir: true },
  });
  return serve(outDir);
}

/** Simulates the slower processor of a phone. */
export function slowDown(tools: CDPSession, rate = 4) {
  return tools.send('Emulation.setCPUThrottlingRate', { rate });
}

/** Opens a page with a slow processor and an empty cache. Also returns its DevTools session. */
export async function openPage(context: BrowserContext) {
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  await tools.send('Network.clearBrowserCache');
  await slowDown(tools);
  // Logging is slow while a DevTools session is open, which no user has.
  await page.addInitScript(() => Object.assign(console, { info: () => {} }));
  return { page, tools };
}

/** Milliseconds for which the app shows its launch screen on purpose. Benchmarks subtract them. */
export const launchPicture = 1000;

/**
 * Returns the milliseconds until a URL shows an element that has text and isn't covered. The page
 * checks this itself, because polling from outside would slow it down.
 */
export async function timeUntil(page: Page, address: string, selector: string): Promise<number> {
  await page.addInitScript((wanted) => {
    const look = () => {
      const element = document.querySelector(wanted);
      const { x, y, width } = element?.getBoundingClientRect() ?? new DOMRect();
      const isInSight = element?.contains(document.elementFromPoint(x + width / 2, y + 10));
      if (isInSight && element?.textContent?.trim()) console.debug(performance.now());
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  }, selector);
  const isTime = (message: ConsoleMessage) => message.type() === 'debug';
  const shown = page.waitForEvent('console', isTime);
  await page.goto(address, { waitUntil: 'commit' });
  return Number((await shown).text());
}
