import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import type { BrowserContext, CDPSession, ConsoleMessage, Page } from '@playwright/test';
import react from '@vitejs/plugin-react';
import { build } from 'vite';
import { createListener } from '../../service/http/listener';
import { serveWebsiteFiles } from '../../service/http/website-files';
import { LocalBackend } from '../../service/local-backend';
import { createRequestHandler } from '../../service/request-handler';

export const phoneOptions = { viewport: { width: 390, height: 844 } };

interface Site {
  readonly url: string;
  readonly close: () => void;
}

/** Serves a built page, with a local backend. */
export async function serve(folder: string, feedLength?: number): Promise<Site> {
  const local = new LocalBackend({ website: serveWebsiteFiles(folder), feedLength });
  const server = createServer(createListener(createRequestHandler(local)));
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  const { port } = server.address() as AddressInfo;
  return { url: `http://127.0.0.1:${port}`, close: () => server.close() };
}

/**
 * Serves a minimal page with the same libraries as the app, but without the optimizations of the
 * app's build, so that these count as an advantage of the app.
 */
export async function serveBaselinePage(name: 'empty-page' | 'opening-page'): Promise<Site> {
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
export function throttleProcessor(tools: CDPSession, rate = 4) {
  return tools.send('Emulation.setCPUThrottlingRate', { rate });
}

export interface OpenPage {
  readonly page: Page;
  /** The DevTools session of the page. */
  readonly tools: CDPSession;
}

/** Opens a page with a slow processor and an empty cache. */
export async function openPage(context: BrowserContext): Promise<OpenPage> {
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  await tools.send('Network.clearBrowserCache');
  await throttleProcessor(tools);
  // Logging is slow while a DevTools session is open, which no user has.
  await page.addInitScript(() => Object.assign(console, { info: () => {} }));
  return { page, tools };
}

/** An event of a Chromium trace. All times are in microseconds. */
interface TraceEvent {
  readonly name: string;
  readonly tid: number;
  readonly ts: number;
  /** The processor time that the thread had used. */
  readonly tts: number;
  readonly args: { readonly data?: { readonly type?: string } };
}

/** Runs an action, and returns the events that Chromium records in the meantime, oldest first. */
export async function recordTrace(
  tools: CDPSession,
  category: string,
  action: () => Promise<unknown>,
): Promise<readonly TraceEvent[]> {
  const events: TraceEvent[] = [];
  const collect = ({ value }: { readonly value: object[] }) =>
    events.push(...(value as TraceEvent[]));
  tools.on('Tracing.dataCollected', collect);
  const traceComplete = new Promise((end) => tools.once('Tracing.tracingComplete', end));
  await tools.send('Tracing.start', { traceConfig: { includedCategories: [category] } });
  await action();
  await tools.send('Tracing.end');
  await traceComplete;
  tools.off('Tracing.dataCollected', collect);
  return events.sort((a, b) => a.ts - b.ts);
}

/** Milliseconds for which the app shows its launch screen on purpose. Benchmarks subtract them. */
export const LAUNCH_SCREEN_MS = 1000;

/**
 * Returns the milliseconds until a URL shows an element that has text and isn't covered. The page
 * checks this itself, because polling from outside would slow it down.
 */
export async function timeUntil(page: Page, url: string, selector: string): Promise<number> {
  await page.addInitScript((targetSelector) => {
    const check = () => {
      const element = document.querySelector(targetSelector);
      const { x, y, width } = element?.getBoundingClientRect() ?? new DOMRect();
      const isInSight = element?.contains(document.elementFromPoint(x + width / 2, y + 10));
      if (isInSight && element?.textContent?.trim()) console.debug(performance.now());
      else requestAnimationFrame(check);
    };
    requestAnimationFrame(check);
  }, selector);
  const isTime = (message: ConsoleMessage) => message.type() === 'debug';
  const elementVisible = page.waitForEvent('console', isTime);
  await page.goto(url, { waitUntil: 'commit' });
  return Number((await elementVisible).text());
}
