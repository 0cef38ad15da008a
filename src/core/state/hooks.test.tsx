// @vitest-environment happy-dom
import { act, StrictMode, Suspense, startTransition, use } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { integer, list, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from './baseFeatureBloc';
import { CommonBloc } from './commonBloc';
import { useBloc } from './useBloc';
import { useObservable } from './useObservable';
import { CommonBlocContext, useOwnedBloc } from './useOwnedBloc';
import { useQuery } from './useQuery';
import { type SearchText, useSearchText } from './useSearchText';

class GroupState extends record('GroupState', { names: list(string()), visits: integer() }) {}

class GroupBloc extends BaseFeatureBloc<GroupState> {
  constructor() {
    super(new GroupState());
  }
}

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
const root = createRoot(document.body);
afterEach(() => act(() => root.render(null)));

function Names({ bloc, renderedNames }: { bloc: GroupBloc; renderedNames: string[] }) {
  const { first, count } = useBloc(bloc, ({ names }) => ({ first: names[0], count: names.length }));
  renderedNames.push(`${first} of ${count}`);
  return null;
}

test('a component re-renders only when the selected part changes', () => {
  const bloc = new GroupBloc();
  const renderedNames: string[] = [];
  act(() => root.render(<Names bloc={bloc} renderedNames={renderedNames} />));
  act(() => bloc.emit({ visits: 1 }));
  act(() => bloc.emit({ names: ['Chess'], visits: 2 }));
  act(() => bloc.emit({ names: ['Chess'], visits: 3 }));
  expect(renderedNames).toEqual(['undefined of 0', 'Chess of 1']);
});

function Groups({ blocs }: { readonly title: string; readonly blocs: Set<GroupBloc> }) {
  blocs.add(useOwnedBloc(() => new GroupBloc()));
  return null;
}

test('creates one bloc per component, connects it to the page and closes it on unmount', async () => {
  const page = new CommonBloc();
  const blocs = new Set<GroupBloc>();
  const renderPage = async (title?: string) => {
    const groups = title && <Groups title={title} blocs={blocs} />;
    const content = <CommonBlocContext value={page}>{groups}</CommonBlocContext>;
    await act(async () => root.render(<StrictMode>{content}</StrictMode>));
  };

  await renderPage('Groups');
  const [bloc] = blocs;
  await renderPage('Gruppen');
  expect([bloc?.commonBloc, bloc?.isClosed]).toEqual([page, false]);

  await renderPage();
  expect([blocs.size, bloc?.isClosed]).toEqual([1, true]);
});

function Search({ renderedTexts }: { renderedTexts: SearchText[] }) {
  renderedTexts.unshift(useSearchText(3));
  return null;
}

interface HiddenListProps {
  readonly load: () => Promise<readonly string[]>;
  readonly renderedLists: string[];
}

function HiddenList({ load, renderedLists }: HiddenListProps) {
  const { list } = usePagedQuery(load, undefined);
  renderedLists.push(useObservable(list, ({ items }) => items.join()));
  return null;
}

test('retries a failed list that is not rendered together with its page', async () => {
  const page = new CommonBloc();
  const load = vi.fn(async () => ['Chess']);
  load.mockRejectedValueOnce(new RemoteException(RemoteExceptionKind.noInternet));
  const renderedLists: string[] = [];
  const view = <HiddenList load={load} renderedLists={renderedLists} />;
  await act(async () => root.render(<CommonBlocContext value={page}>{view}</CommonBlocContext>));
  expect(renderedLists.at(-1)).toBe('');
  await act(async () => page.retryAll());
  expect(renderedLists.at(-1)).toBe('Chess');
});

interface TabProps {
  readonly load: () => Promise<readonly string[]>;
  readonly isShown: boolean;
  readonly renderedLists: unknown[];
}

function Tab({ load, isShown, renderedLists }: TabProps) {
  const { list } = usePagedQuery(load, undefined, { isReady: isShown });
  const { value } = useQuery(load, undefined, { isReady: isShown });
  const items = useObservable(list, (paged) => paged.items);
  renderedLists.push([items, value]);
  return null;
}

test('a tab keeps its data without an error message if the user returns to it offline', async () => {
  const page = new CommonBloc();
  const report = vi.spyOn(page, 'reportException');
  const load = vi.fn(async () => ['Chess']);
  const renderedLists: unknown[] = [];
  const renderPage = (isShown: boolean) => {
    const view = <Tab load={load} isShown={isShown} renderedLists={renderedLists} />;
    return act(async () => root.render(<CommonBlocContext value={page}>{view}</CommonBlocContext>));
  };
  await renderPage(true);
  await renderPage(false);
  load.mockRejectedValue(new RemoteException(RemoteExceptionKind.noInternet));
  await renderPage(true);
  expect(load).toHaveBeenCalledTimes(4);
  expect(renderedLists.at(-1)).toEqual([['Chess'], ['Chess']]);
  expect(report).not.toHaveBeenCalled();
});

function QueryUser({
  load,
  isFetchedOnce,
}: Pick<TabProps, 'load'> & { readonly isFetchedOnce: boolean }) {
  useQuery(load, undefined, { isFetchedOnce });
  return null;
}

test.each([
  ['refetches a query', false, 2],
  ['does not refetch a query with `isFetchedOnce`', true, 1],
])('a page that is shown again %s', async (_, isFetchedOnce, times) => {
  const page = new CommonBloc();
  const load = vi.fn(async () => ['Chess']);
  const view = <QueryUser load={load} isFetchedOnce={isFetchedOnce} />;
  await act(async () => root.render(<CommonBlocContext value={page}>{view}</CommonBlocContext>));
  await act(async () => page.refetcher.markStale());
  expect(load).toHaveBeenCalledTimes(times);
});

interface MultiplesProps {
  readonly factor: number;
  readonly min: number;
  readonly renderedValues: unknown[];
}

function Multiples({ factor, min, renderedValues }: MultiplesProps) {
  const { value } = useQuery(async () => 7 * factor, factor);
  const { list } = usePagedQuery(
    async ({ offset }) => (offset === 0 ? [1, 2, 3].map((count) => count * factor) : []),
    factor,
    { isIncluded: (multiple) => multiple >= min },
  );
  const items = useObservable(list, (paged) => paged.items);
  renderedValues.push([value, items]);
  return null;
}

function Suspended({ until }: { readonly until: Promise<void> }) {
  use(until);
  return null;
}

test('queries use the functions of the latest render that React has kept', async () => {
  const page = new CommonBloc();
  const renderedValues: unknown[] = [];
  const renderPage = async (factor: number, min: number, isDiscarded = false) => {
    const content = (
      <CommonBlocContext value={page}>
        <Suspense>
          <Multiples factor={factor} min={min} renderedValues={renderedValues} />
          {isDiscarded && <Suspended until={new Promise(() => {})} />}
        </Suspense>
      </CommonBlocContext>
    );
    await act(async () => startTransition(() => root.render(content)));
    return renderedValues.at(-1);
  };
  expect(await renderPage(1, 0)).toEqual([7, [1, 2, 3]]);
  expect(await renderPage(10, 20)).toEqual([70, [20, 30]]);
  expect(await renderPage(10, 0)).toEqual([70, [10, 20, 30]]);
  await renderPage(100, 200, true);
  await act(async () => page.refetcher.markStale());
  expect(renderedValues.at(-1)).toEqual([70, [10, 20, 30]]);
});

type LongList = PaginationHelper<number, undefined>;

interface ListOfNumbersProps {
  readonly load: (request: { readonly offset: number }) => Promise<readonly number[]>;
  readonly onCreate: (list: LongList) => void;
}

function ListOfNumbers({ load, onCreate }: ListOfNumbersProps) {
  onCreate(usePagedQuery(load, undefined));
  return null;
}

test('does not refetch a list that was just partially refetched after a popup has closed', async () => {
  vi.useFakeTimers();
  const page = new CommonBloc();
  const load = vi.fn(async ({ offset }) =>
    Array.from({ length: 10 }, (_, index) => offset + index),
  );
  const list = await new Promise<LongList>((onCreate) => {
    const view = <ListOfNumbers load={load} onCreate={onCreate} />;
    act(() => root.render(<CommonBlocContext value={page}>{view}</CommonBlocContext>));
  });
  await list.waitForPendingPage();
  while (list.items.length < 100) await list.loadMore();
  list.trackVisibleRange(() => ({ first: 90, last: 93, isAtStart: false, isCovered: false }));
  await vi.advanceTimersByTimeAsync(60_000);
  load.mockClear();
  page.refetcher.markStale();
  await vi.advanceTimersByTimeAsync(100);
  for (const cover of ['popup', undefined] as const) page.refetcher.setCover(cover);
  await vi.advanceTimersByTimeAsync(100);
  expect(load.mock.calls.map(([{ offset }]) => offset)).toEqual([90]);
  vi.useRealTimers();
});

test.each([
  [' Li ', ''],
  [' Lin ', 'Lin'],
  ['王伟', '王伟'],
])(
  'with a minimum of three characters, the text "%s" leads to the search term "%s"',
  async (typedText, term) => {
    vi.useFakeTimers();
    const renderedTexts: SearchText[] = [];
    await act(async () => root.render(<Search renderedTexts={renderedTexts} />));
    await act(async () => renderedTexts[0]?.setInputText(typedText));
    await act(async () => vi.runAllTimers());
    expect(renderedTexts[0]?.term).toBe(term);
    vi.useRealTimers();
  },
);
