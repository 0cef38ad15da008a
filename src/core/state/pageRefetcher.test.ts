// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { connectivity } from '#/core/device';
import { recordMutation } from '../updates/logicalClock';
import { LastFetch } from './lastFetch';
import { PageRefetcher, refetchAllPages } from './pageRefetcher';

let tellNetwork: (kind: 'wifi' | 'none') => void;
const openPages: (() => void)[] = [];

/** A page that has asked for one thing, and how often it has done so again. */
function openPage() {
  const page = new PageRefetcher();
  const lastFetch = new LastFetch();
  const refetch = vi.fn(() => lastFetch.track(Promise.resolve()));
  page.add(lastFetch, refetch);
  openPages.push(page.open());
  return { page, lastFetch, refetch };
}

const showApp = (isShown: boolean) => {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(!isShown);
  document.dispatchEvent(new Event('visibilitychange'));
};

beforeEach(() => {
  vi.useFakeTimers();
  for (const close of openPages.splice(0)) close();
  connectivity.replace({
    kind: async () => 'wifi',
    isReachable: async () => true,
    onChange(listener) {
      tellNetwork = listener;
      return () => {};
    },
  });
});

type Page = ReturnType<typeof openPage>;
const minutes = (count: number) => vi.advanceTimersByTimeAsync(count * 60_000);
const cover = ({ page }: Page, ...covers: ('page' | 'popup' | undefined)[]) => {
  for (const each of covers) page.setCover(each);
};

test.each<[string, times: number, (opened: Page) => unknown]>([
  ['a page above it has closed', 1, (opened) => cover(opened, 'page', undefined)],
  ['a page above is still there', 0, (opened) => cover(opened, 'page')],
  ['a sheet of a moment has closed', 0, (opened) => cover(opened, 'popup', undefined)],
  [
    'a page above that sheet has closed',
    1,
    (opened) => cover(opened, 'popup', 'page', 'popup', undefined),
  ],
  [
    'a sheet has closed in which something was changed',
    1,
    (opened) => {
      cover(opened, 'popup');
      recordMutation();
      cover(opened, undefined);
    },
  ],
  [
    'a sheet has closed that was open for long',
    1,
    async (opened) => {
      cover(opened, 'popup');
      await minutes(1);
      cover(opened, undefined);
    },
  ],
  ['the app is in sight again', 1, () => [false, true].map(showApp)],
  ['the network is back', 1, () => (['none', 'wifi'] as const).map((kind) => tellNetwork(kind))],
  ['everything is to be fetched again', 1, refetchAllPages],
  [
    'it was covered while the user was away, and is on top again',
    1,
    (opened) => {
      cover(opened, 'page');
      showApp(false);
      showApp(true);
      tellNetwork('wifi');
      cover(opened, undefined);
    },
  ],
  [
    'the answer came while another page lay above it',
    0,
    async (opened) => {
      cover(opened, 'page');
      await opened.lastFetch.track(Promise.resolve());
      cover(opened, undefined);
    },
  ],
  [
    'it has failed meanwhile',
    1,
    async (opened) => {
      cover(opened, 'page');
      await opened.lastFetch.track(Promise.reject(new Error('offline'))).catch(() => {});
      cover(opened, undefined);
    },
  ],
  [
    'the answer is still on its way',
    0,
    (opened) => {
      void opened.lastFetch.track(new Promise(() => {}));
      cover(opened, 'page', undefined);
    },
  ],
  [
    'that answer was asked for before the user changed something',
    1,
    (opened) => {
      void opened.lastFetch.track(new Promise(() => {}));
      recordMutation();
      cover(opened, 'page', undefined);
    },
  ],
])('when %s, a page asks again %i times', async (_, times, happen) => {
  const opened = openPage();
  await happen(opened);
  await minutes(0);
  expect(opened.refetch).toHaveBeenCalledTimes(times);
});

test('nothing is asked for before the page has moved in, and all that came together only once', async () => {
  const { page, refetch } = openPage();
  let arrive = () => {};
  page.waitForTransitions = () =>
    new Promise<void>((resolve) => {
      arrive = resolve;
    });
  page.setCover('page');
  page.setCover(undefined);
  refetchAllPages();
  await minutes(0);
  expect(refetch).not.toHaveBeenCalled();
  arrive();
  await minutes(0);
  expect(refetch).toHaveBeenCalledOnce();
});
