// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { connectivity } from '#/core/device';
import { recordMutation } from '#/core/updates/logicalClock';
import { LastFetch } from './lastFetch';
import { PageRefetcher, refetchAllPages } from './pageRefetcher';

/**
 * The fake connectivity in `beforeEach` puts its listener here, so that a test can report a
 * network change itself.
 */
let changeNetwork: (kind: 'wifi' | 'none') => void;
const openPages: (() => void)[] = [];

/** Opens a page with one query, whose refetches are counted. */
function openPage() {
  const page = new PageRefetcher();
  const lastFetch = new LastFetch();
  // Going through `track` renews `sentAt` and the response time, so the data counts as fresh again
  // after a refetch.
  const refetch = vi.fn(() => lastFetch.track(Promise.resolve()));
  page.add(lastFetch, refetch);
  openPages.push(page.open());
  return { page, lastFetch, refetch };
}

const setAppVisible = (isVisible: boolean) => {
  // The getter changes before the event is sent, so that whoever reads `document.hidden` in
  // response sees the new value.
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(!isVisible);
  document.dispatchEvent(new Event('visibilitychange'));
};

beforeEach(() => {
  vi.useFakeTimers();
  // Open pages are kept in a set that outlives a test. `splice(0)` also empties the list, so no
  // page is closed twice.
  for (const close of openPages.splice(0)) close();
  connectivity.replace({
    kind: async () => 'wifi',
    isReachable: async () => true,
    onChange(listener) {
      changeNetwork = listener;
      return () => {};
    },
  });
});

type Page = ReturnType<typeof openPage>;
/**
 * The async variant also lets pending promises run, so `minutes(0)` settles them without making
 * the data older.
 */
const minutes = (count: number) => vi.advanceTimersByTimeAsync(count * 60_000);
const coverPage = ({ page }: Page, ...coverKinds: ('page' | 'popup' | undefined)[]) => {
  for (const kind of coverKinds) page.setCover(kind);
};

// Each row has a name, the expected number of refetches, and the steps. For 'popup', 'page',
// 'popup', `isPopupOnly` goes from true to false and stays false, so the last popup can't hide
// that a page was there.
test.each<[string, times: number, (openedPage: Page) => unknown]>([
  ['the page above has closed', 1, (openedPage) => coverPage(openedPage, 'page', undefined)],
  ['another page still covers it', 0, (openedPage) => coverPage(openedPage, 'page')],
  [
    'a popup has closed after a moment',
    0,
    (openedPage) => coverPage(openedPage, 'popup', undefined),
  ],
  [
    'a popup and a page above it have closed',
    1,
    (openedPage) => coverPage(openedPage, 'popup', 'page', 'popup', undefined),
  ],
  [
    'the user has changed something in a popup',
    1,
    (openedPage) => {
      coverPage(openedPage, 'popup');
      // The mutation comes after both the start of the period and the last request, so neither
      // exception for popups applies.
      recordMutation();
      coverPage(openedPage, undefined);
    },
  ],
  [
    'a popup has closed after a minute',
    1,
    async (openedPage) => {
      coverPage(openedPage, 'popup');
      // 60,000 ms is more than the 30,000 ms of `FRESH_MS`, so the data is stale even without a
      // mutation.
      await minutes(1);
      coverPage(openedPage, undefined);
    },
  ],
  ['the app resumes', 1, () => [false, true].map(setAppVisible)],
  [
    'the device reconnects',
    1,
    () => (['none', 'wifi'] as const).map((kind) => changeNetwork(kind)),
  ],
  ['`refetchAllPages` is called', 1, refetchAllPages],
  [
    'it was covered when the app resumed, and is visible again',
    1,
    (openedPage) => {
      coverPage(openedPage, 'page');
      // While the cover is set, an attempt to refetch returns early and keeps the covered period,
      // which is then used up once on uncovering.
      setAppVisible(false);
      setAppVisible(true);
      changeNetwork('wifi');
      coverPage(openedPage, undefined);
    },
  ],
  [
    'the data was loaded while another page covered it',
    0,
    async (openedPage) => {
      coverPage(openedPage, 'page');
      // Sent after the period began, so `sentAt` is greater than `since`.
      await openedPage.lastFetch.track(Promise.resolve());
      coverPage(openedPage, undefined);
    },
  ],
  [
    'a request has failed while another page covered it',
    1,
    async (openedPage) => {
      coverPage(openedPage, 'page');
      // The request is recent, but its failure makes the age infinite. `track` throws the error
      // again, hence the `catch`.
      await openedPage.lastFetch.track(Promise.reject(new Error('offline'))).catch(() => {});
      coverPage(openedPage, undefined);
    },
  ],
  [
    'a request is still in flight',
    0,
    (openedPage) => {
      // This promise never settles, so the request stays in flight.
      void openedPage.lastFetch.track(new Promise(() => {}));
      coverPage(openedPage, 'page', undefined);
    },
  ],
  [
    'the request in flight was sent before the user changed something',
    1,
    (openedPage) => {
      void openedPage.lastFetch.track(new Promise(() => {}));
      // Must follow the request: its answer may lack the change, so being in flight doesn't count
      // as fresh.
      recordMutation();
      coverPage(openedPage, 'page', undefined);
    },
  ],
])('when %s, a page refetches its data %i times', async (_, times, simulateUser) => {
  const openedPage = openPage();
  await simulateUser(openedPage);
  // A refetch starts only after an `await`, so counting at once would find none.
  await minutes(0);
  expect(openedPage.refetch).toHaveBeenCalledTimes(times);
});

test('refetches once, after the page transition, even for several reasons', async () => {
  const { page, refetch } = openPage();
  let endTransition = () => {};
  page.waitForTransitions = () =>
    new Promise<void>((resolve) => {
      endTransition = resolve;
    });
  page.setCover('page');
  page.setCover(undefined);
  refetchAllPages();
  await minutes(0);
  // The page is visible and stale by now, but the transition hasn't ended.
  expect(refetch).not.toHaveBeenCalled();
  endTransition();
  await minutes(0);
  expect(refetch).toHaveBeenCalledOnce();
});
