/*
 * Runs the built app in Chromium against a local backend and measures its feed. One browser
 * context signs in once, and its later pages reuse that session. Start times come from fresh
 * pages, alternating with a nearly empty Ionic page as the baseline. Memory and frame times come
 * from a single page that is scrolled further and further, so the order of these steps matters.
 */
import { type BrowserContext, type CDPSession, chromium, type Page } from '@playwright/test';
import { signIn } from '../../e2e/support/signIn';
import { maya } from '../../e2e/support/test';
import { findChromium } from '../lib/chromium.mjs';
import { compare, type Measure, minDuration } from './measurement';
import {
  LAUNCH_SCREEN_MS,
  openPage,
  phoneOptions,
  recordTrace,
  serve,
  serveBaselinePage,
  throttleProcessor,
  timeUntil,
} from './site';

const runs = 7;
/**
 * The feed is served with ten posts for each of these pages, 5,000 in all.
 */
const pages = 500;
/** Milliseconds between two frames of a 60 Hz screen. */
const FRAME_MS = 1000 / 60;

/**
 * Measures how soon the first post shows, and whether a feed of 5,000 posts scrolls as smoothly and
 * needs as little memory as one of 50.
 */
const feed: Measure = async () => {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const emptyPage = await serveBaselinePage('empty-page');
  const app = await serve('dist/web', pages * 10);
  const context = await browser.newContext(phoneOptions);
  const { page } = await openPage(context);
  await page.goto(app.url);
  await signIn(page, maya);
  // Waits for a post before closing the page, so that signing in has finished when the timed pages
  // open.
  await page.getByRole('article').first().waitFor();
  await page.close();

  const startTimes: { empty: number[]; post: number[] } = { empty: [], post: [] };
  // The two pages take turns, so that a slow spell of the computer affects both and not only one
  // side of the ratio.
  for (let run = 0; run < runs; run++) {
    startTimes.empty.push(await timeUntilVisible(context, emptyPage.url, '#root'));
    startTimes.post.push(await timeUntilVisible(context, app.url, 'article'));
  }
  // With a fastest run of 1,450 ms, for example, 450 ms count as the app's own.
  const firstPost = minDuration(startTimes.post) - LAUNCH_SCREEN_MS;
  const { shortFeedMemory, longFeedMemory, frame } = await measureScrolling(context, app.url);
  await browser.close();
  emptyPage.close();
  app.close();

  const megabytes = (bytes: number) => `${(bytes / 1e6).toFixed(1)} MB`;
  return [
    compare('First post against an empty page', firstPost, minDuration(startTimes.empty), 1.3),
    compare('Frames of a scrolling feed against the screen’s own', frame, FRAME_MS, 1.25),
    {
      name: 'Elements with 5,000 posts against 50',
      ratio: longFeedMemory.elements / shortFeedMemory.elements,
      maxRatio: 1.1,
      detail: `${longFeedMemory.elements} to ${shortFeedMemory.elements}`,
    },
    {
      name: 'Memory with 5,000 posts against 50',
      ratio: longFeedMemory.memory / shortFeedMemory.memory,
      maxRatio: 1.5,
      detail: `${megabytes(longFeedMemory.memory)} to ${megabytes(shortFeedMemory.memory)}`,
    },
  ];
};

/**
 * Opens a new page for each run, because openPage clears the browser cache and timeUntil adds a
 * script that has to be there before the page loads.
 */
async function timeUntilVisible(context: BrowserContext, url: string, selector: string) {
  const { page } = await openPage(context);
  const milliseconds = await timeUntil(page, url, selector);
  await page.close();
  return milliseconds;
}

/**
 * Uses one page throughout. The long feed continues where the short one ended, so the short one
 * has to be measured first.
 */
async function measureScrolling(context: BrowserContext, url: string) {
  const { page, tools } = await openPage(context);
  await page.goto(url);
  await page.getByRole('tab', { name: 'All Updates' }).click();
  await page.getByRole('article').first().waitFor();
  // Removes the slowdown that openPage has set, as loading hundreds of pages needs no slow
  // processor. It is set again before the frames are timed.
  await throttleProcessor(tools, 1);
  const shortFeedMemory = await measureMemory(page, tools, 5);
  const longFeedMemory = await measureMemory(page, tools, pages);
  await throttleProcessor(tools);
  return { shortFeedMemory, longFeedMemory, frame: await measureFrameTime(tools) };
}

/** Loads more pages of the feed, scrolls back to the top, and returns the number of elements and the memory. */
async function measureMemory(page: Page, tools: CDPSession, pageCount: number) {
  // This function runs in the browser and can't see variables of this module, so the page count is
  // passed in as an argument.
  const elements = await page.evaluate(async (steps) => {
    const pause = (time: number) => new Promise((resume) => setTimeout(resume, time));
    const content = document.querySelector('article')?.closest('ion-content');
    const scroller = await content?.getScrollElement();
    if (!scroller) throw new Error('The feed does not scroll');
    for (let step = 0; step < steps; step++) {
      const previousHeight = scroller.scrollHeight;
      scroller.scrollTop = previousHeight;
      // Waits up to a second (50 times 20 ms) for new posts to make the feed higher. If the height
      // stays the same, as at the end of the feed, the next step simply goes on.
      for (let wait = 0; wait < 50 && scroller.scrollHeight === previousHeight; wait++)
        await pause(20);
    }
    scroller.scrollTop = 0;
    await pause(2000);
    return document.querySelectorAll('*').length;
  }, pageCount);
  // The console keeps logged objects in memory.
  await page.evaluate(() => console.clear());
  // Collects garbage first, so that the heap usage doesn't depend on when the browser last did so.
  await tools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await tools.send('Runtime.getHeapUsage');
  return { elements, memory: usedSize };
}

/** Scrolls for some seconds. Returns the 95th percentile of the frame durations, in milliseconds. */
async function measureFrameTime(tools: CDPSession): Promise<number> {
  // Scrolls 10,000 pixels down at 2,000 pixels per second, which takes about five seconds.
  const events = await recordTrace(tools, 'disabled-by-default-devtools.timeline.frame', () =>
    tools.send('Input.synthesizeScrollGesture', {
      x: 195,
      y: 500,
      yDistance: -10_000,
      speed: 2000,
      gestureSourceType: 'mouse',
    }),
  );
  const frameTimes = events.filter(({ name }) => name === 'DrawFrame').map(({ ts }) => ts / 1000);
  // The first frame has no predecessor and gets a duration of 0. Frames at 0, 16 and 50 ms give 0,
  // 16 and 34.
  const durations = frameTimes.map((time, index) => time - (frameTimes[index - 1] ?? time));
  // Of 300 sorted durations, this takes the one at index 285. Without any frames the result is
  // NaN, which no limit accepts.
  return durations.sort((a, b) => a - b)[Math.floor(durations.length * 0.95)] ?? Number.NaN;
}

export default feed;
