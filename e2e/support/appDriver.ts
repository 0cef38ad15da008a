import { expect, type Locator, type Page, type Request } from '@playwright/test';
import { BackendControl } from './backendControl';
import { clickWhenReady } from './clickWhenReady';
import { fillPath, type PathExamples } from './fillPath';
import { openFeed } from './signIn';
import { testWithBackend } from './test';

export { expect };

/** The last operation that the main page requests. */
const LAST_MAIN_PAGE_QUERY = 'notification.query.recommendation_count';

/** Drives the app as a signed-in user, and records requests and errors. */
export class AppDriver {
  readonly #pending = new Set<Request>();
  readonly #errors: Error[] = [];
  /** The operations that were requested since the last `calls.clear()`. */
  calls = new Set<string>();

  private constructor(
    readonly page: Page,
    private readonly examples: PathExamples,
  ) {
    page.on('request', (request) => {
      const call = getOperationName(new URL(request.url()));
      if (!call) return;
      this.calls.add(call);
      this.#pending.add(request);
    });
    const removeRequest = (request: Request) => void this.#pending.delete(request);
    page.on('requestfinished', removeRequest);
    page.on('requestfailed', removeRequest);
    page.on('pageerror', (error) => this.#errors.push(error));
  }

  /** Signs in and opens the main page. */
  static async signIn(page: Page): Promise<AppDriver> {
    const appDriver = new AppDriver(page, await new BackendControl(page.request).fetchExampleIds());
    await openFeed(page);
    return appDriver;
  }

  /** The page, the sheet or the dialog on top. */
  get top(): Locator {
    return this.#open.last();
  }

  get #open(): Locator {
    return this.page.locator('ion-app > ion-nav > .ion-page, ion-modal, ion-alert');
  }

  /** Opens a page like the browser's forward button, without reloading the app. */
  async open(pattern: string): Promise<void> {
    await this.page.evaluate(
      (page) => {
        const state = { depth: 1, page };
        history.pushState(state, '', page);
        dispatchEvent(new PopStateEvent('popstate', { state }));
      },
      fillPath(pattern, this.examples),
    );
    await expect(this.#open).toHaveCount(2);
  }

  /** Returns to the main page, and closes all pages and popups above it. */
  async goBack(): Promise<void> {
    const closesPage = (await this.page.locator('ion-app > ion-nav > .ion-page').count()) > 1;
    this.calls.clear();
    await this.page.evaluate(() => history.go(-history.state.depth));
    // Pages of the website ask for confirmation.
    const leaveButton = this.page.getByRole('alertdialog').getByRole('button', { name: 'Go Back' });
    await expect(async () => {
      if (await leaveButton.isVisible()) await leaveButton.click();
      await expect(this.#open).toHaveCount(1, { timeout: 1000 });
    }).toPass();
    // Closing a sheet usually doesn't refetch the main page.
    await this.waitForIdle(closesPage ? [LAST_MAIN_PAGE_QUERY] : []);
    expect(this.#errors).toEqual([]);
  }

  /**
   * Waits until the main page has been refetched, so that its requests don't count for the next
   * page.
   */
  async waitForIdle(awaitedQueries: readonly string[] = [LAST_MAIN_PAGE_QUERY]): Promise<void> {
    const isAtRest = async () => {
      const { size } = this.calls;
      await this.page.waitForTimeout(200);
      const isOver = this.#pending.size === 0 && this.calls.size === size;
      return isOver && awaitedQueries.every((call) => this.calls.has(call));
    };
    await expect.poll(isAtRest, { intervals: [0] }).toBe(true);
  }

  /** Returns the visible text of the open page once the page has loaded. */
  async readVisibleText(): Promise<string> {
    let previousText = '';
    let equal = 0;
    // Scroll to the top, because clicking a button may have scrolled the page.
    await this.top.evaluate((view) => view.querySelector('ion-content')?.scrollToTop());
    await expect(async () => {
      const text = await this.top.evaluate(getVisibleText);
      const isBusy = this.#pending.size > 0 || text === '' || (await this.top.evaluate(isLoading));
      equal = isBusy || text !== previousText ? 0 : equal + 1;
      previousText = text;
      expect(equal).toBeGreaterThan(1);
    }).toPass({ intervals: [60] });
    return previousText;
  }

  /**
   * Runs the timers that a test has left, so that they don't disturb the next one. For example, 10 seconds after a page
   * of the website has closed, the app refetches the user's points.
   */
  async finishTimers(): Promise<void> {
    await this.page.clock.fastForward(10_000);
    await this.waitForIdle([]);
  }

  async whileRejected(call: string, action: () => Promise<void>): Promise<void> {
    const isMatch = (url: URL) => getOperationName(url) === call;
    const json = { error: { message: 'Not today' } };
    await this.page.route(isMatch, (route) => route.fulfill({ status: 500, json }));
    await action();
    await this.page.unroute(isMatch);
  }

  async whileOffline(action: () => Promise<void>): Promise<void> {
    await this.page.context().setOffline(true);
    await action();
    await this.page.context().setOffline(false);
  }
}

/**
 * Ignores rows of virtual lists below the screen, because these aren't always rendered. If there is
 * no text, returns the placeholder of the input.
 */
const getVisibleText = (view: HTMLElement) =>
  [...view.querySelectorAll<HTMLElement>('[style*="position: absolute"]')]
    .filter((row) => row.getBoundingClientRect().top >= innerHeight)
    .reduce((text, row) => text.replace(row.textContent, ''), view.textContent)
    .trim() ||
  (view.querySelector('input')?.placeholder ?? '');

/** Ignores spinners below the screen, where long lists continue to load. */
const isLoading = (view: HTMLElement) =>
  [...view.querySelectorAll('[role=status][aria-label]')]
    .map((indicator) => indicator.getBoundingClientRect())
    .some(({ height, top }) => height > 0 && top < innerHeight);

const getOperationName = ({ pathname }: URL) =>
  /\/api\/graph\/[^/]+\/query\/([^/]+)$/.exec(pathname)?.[1];

/** All tests of a worker share one page, because opening the app takes longer than the tests. */
export const test = testWithBackend.extend<
  { appDriver: AppDriver },
  { sharedAppDriver: AppDriver }
>({
  appDriver: async ({ sharedAppDriver }, use) => {
    await use(sharedAppDriver);
    await sharedAppDriver.finishTimers();
  },
  sharedAppDriver: [
    async ({ browser, backendUrl }, use) => {
      const context = await browser.newContext({ baseURL: backendUrl, reducedMotion: 'reduce' });
      const page = await context.newPage();
      clickWhenReady(page);
      // Freeze relative times and random choices, and prevent new windows.
      await page.clock.setFixedTime(new Date());
      await page.addInitScript(() => {
        window.open = () => null;
        Math.random = () => 0.5;
      });
      const appDriver = await AppDriver.signIn(page);
      // The main page loads the team when it is idle.
      await appDriver.waitForIdle([
        'admin.query.user_org_hierarchy_query_fetch',
        LAST_MAIN_PAGE_QUERY,
      ]);
      await use(appDriver);
      await context.close();
    },
    { scope: 'worker' },
  ],
});
