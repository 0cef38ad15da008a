import { chromium, type Page } from '@playwright/test';
import { maya } from '../../e2e/frame/journey';
import { signIn } from '../../e2e/frame/signIn';
import { findChromium } from '../lib/chromium.mjs';
import { compare, type Measure, quickest } from './measurement';
import { openPage, phone, serve } from './site';

const runs = 5;
/** How long a tap may take until the screen moves, in milliseconds, and still feel immediate. */
const patience = 100;

/** What is pressed, by the name that it has for those who can't see it. */
const openings = ['Profile', 'Notifications', 'Search', 'Employee Directory'];

/** How soon a page that is opened begins to move in. */
const opening: Measure = async () => {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const app = await serve('dist/web');
  const { page } = await openPage(await browser.newContext(phone));
  await page.goto(app.address);
  await signIn(page, maya);
  await page.getByRole('article').first().waitFor();

  const answers: number[] = [];
  for (const name of openings) {
    const taps: number[] = [];
    for (let run = 0; run < runs; run++) {
      // What the last page has left to do is not the next one's.
      await page.waitForTimeout(1000);
      taps.push(await tap(page, name));
      await page.goBack();
    }
    answers.push(quickest(taps));
  }
  await browser.close();
  app.close();
  return [compare('A tap that opens a page', Math.max(...answers), patience, 1)];
};

/** From the press to the next picture on the screen, as the browser itself has measured it. */
async function tap(page: Page, name: string): Promise<number> {
  const answer = page.evaluate(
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
  return answer;
}

export default opening;
