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

/** A built page, with a local company behind it. */
export async function serve(folder: string, feedLength?: number): Promise<Site> {
  const local = new LocalCompany({ website: websiteFiles(folder), feedLength });
  const server = createServer(listener(answering(local)));
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  const { port } = server.address() as AddressInfo;
  return { address: `http://127.0.0.1:${port}`, close: () => server.close() };
}

/**
 * A page made of the same libraries as the app, as their makers deliver them: what our own build shaves off
 * them counts for the app.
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

/** How long the app's launch picture stays on purpose, in milliseconds: that is no slowness. */
export const launchPicture = 1000;

/**
 * How long an address takes to show an element with text, and nothing above it, in milliseconds. The
 * page watches by itself: asked from outside, it would spend a good part of the time on answers.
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
