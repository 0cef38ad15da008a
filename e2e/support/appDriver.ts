import { expect, type Locator, type Page, type Request } from '@playwright/test';
import { BackendControl } from './backendControl';
import { fillPath, type PathExamples } from './fillPath';
import { openFeed } from './signIn';
import { testWithBackend } from './test';

export { expect };

/** What the main page asks for last. */
const LAST_MAIN_PAGE_QUERY = 'notification.query.recommendation_count';

/** A signed-in user who opens one page after the other, and what the app does meanwhile. */
export class AppDriver {
  readonly #pending = new Set<Request>();
  /** Uncaught errors of the app. */
  readonly #errors: Error[] = [];
  /** The backend's operations that were asked for since this set was last emptied. */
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
    const end = (request: Request) => void this.#pending.delete(request);
    page.on('requestfinished', end);
    page.on('requestfailed', end);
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

  /** As the browser's forward button does, which doesn't load the app anew. */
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

  /** To the main page, also from what a page has opened above itself meanwhile. */
  async goBack(): Promise<void> {
    const isPage = (await this.page.locator('ion-app > ion-nav > .ion-page').count()) > 1;
    this.calls.clear();
    await this.page.evaluate(() => history.go(-history.state.depth));
    // A page of the website asks whether one means it.
    const leave = this.page.getByRole('alertdialog').getByRole('button', { name: 'Go Back' });
    await expect(async () => {
      if (await leave.isVisible()) await leave.click();
      await expect(this.#open).toHaveCount(1, { timeout: 1000 });
    }).toPass();
    // After a sheet, the main page is mostly not looked at again.
    await this.waitForIdle(isPage ? [LAST_MAIN_PAGE_QUERY] : []);
    expect(this.#errors).toEqual([]);
  }

  /** Until the main page has been looked at again: the next page hasn't asked for that. */
  async waitForIdle(awaited: readonly string[] = [LAST_MAIN_PAGE_QUERY]): Promise<void> {
    const isAtRest = async () => {
      const { size } = this.calls;
      await this.page.waitForTimeout(200);
      const isOver = this.#pending.size === 0 && this.calls.size === size;
      return isOver && awaited.every((call) => this.calls.has(call));
    };
    await expect.poll(isAtRest, { intervals: [0] }).toBe(true);
  }

  /** All that can be read on the page, once everything has come. */
  async readVisibleText(): Promise<string> {
    let last = '';
    let equal = 0;
    // The text is read from the first line on, even after a press further down.
    await this.top.evaluate((view) => view.querySelector('ion-content')?.scrollToTop());
    await expect(async () => {
      const text = await this.top.evaluate(getVisibleText);
      const isBusy = this.#pending.size > 0 || text === '' || (await this.top.evaluate(isLoading));
      equal = isBusy || text !== last ? 0 : equal + 1;
      last = text;
      expect(equal).toBeGreaterThan(1);
    }).toPass({ intervals: [60] });
    return last;
  }

  /** Has the backend refuse a call for as long as something is done. */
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
 * Of some pages nothing can be read but what their field is for. Below the screen, the rows of a long
 * list stand ready or don't, as it happens.
 */
const getVisibleText = (view: HTMLElement) =>
  [...view.querySelectorAll<HTMLElement>('[style*="position: absolute"]')]
    .filter((row) => row.getBoundingClientRect().top >= innerHeight)
    .reduce((text, row) => text.replace(row.textContent, ''), view.textContent)
    .trim() ||
  (view.querySelector('input')?.placeholder ?? '');

/** Further down it goes on loading. */
const isLoading = (view: HTMLElement) =>
  [...view.querySelectorAll('[role=status][aria-label]')]
    .map((sign) => sign.getBoundingClientRect())
    .some(({ height, top }) => height > 0 && top < innerHeight);

const getOperationName = ({ pathname }: URL) =>
  /\/api\/graph\/[^/]+\/query\/([^/]+)$/.exec(pathname)?.[1];

/** Opening the app takes longer than all that these tests do: they share one person for each process. */
export const test = testWithBackend.extend<object, { appDriver: AppDriver }>({
  appDriver: [
    async ({ browser, address }, use) => {
      const context = await browser.newContext({ baseURL: address, reducedMotion: 'reduce' });
      const page = await context.newPage();
      // Ages stand still, chance picks the same, and no window opens.
      await page.clock.setFixedTime(new Date());
      await page.addInitScript(() => {
        window.open = () => null;
        Math.random = () => 0.5;
      });
      const appDriver = await AppDriver.signIn(page);
      // The main page asks for the team once it has a moment.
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
