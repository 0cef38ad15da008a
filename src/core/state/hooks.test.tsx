// @vitest-environment happy-dom
import { act, StrictMode } from 'react';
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

function Names({ bloc, drawn }: { bloc: GroupBloc; drawn: string[] }) {
  const { first, count } = useBloc(bloc, ({ names }) => ({ first: names[0], count: names.length }));
  drawn.push(`${first} of ${count}`);
  return null;
}

test('a view renders again only when what it selected changes', () => {
  const bloc = new GroupBloc();
  const drawn: string[] = [];
  act(() => root.render(<Names bloc={bloc} drawn={drawn} />));
  act(() => bloc.emit({ visits: 1 }));
  act(() => bloc.emit({ names: ['Chess'], visits: 2 }));
  act(() => bloc.emit({ names: ['Chess'], visits: 3 }));
  expect(drawn).toEqual(['undefined of 0', 'Chess of 1']);
});

function Groups({ made }: { readonly title: string; readonly made: Set<GroupBloc> }) {
  made.add(useOwnedBloc(() => new GroupBloc()));
  return null;
}

test('a holder lives as long as its view, and tells its page', async () => {
  const page = new CommonBloc();
  const made = new Set<GroupBloc>();
  const show = async (title?: string) => {
    const groups = title && <Groups title={title} made={made} />;
    const content = <CommonBlocContext value={page}>{groups}</CommonBlocContext>;
    await act(async () => root.render(<StrictMode>{content}</StrictMode>));
  };

  await show('Groups');
  const [bloc] = made;
  await show('Gruppen');
  expect([bloc?.commonBloc, bloc?.isClosed]).toEqual([page, false]);

  await show();
  expect([made.size, bloc?.isClosed]).toEqual([1, true]);
});

function Search({ shown }: { shown: SearchText[] }) {
  shown.unshift(useSearchText(3));
  return null;
}

interface HiddenListProps {
  readonly load: () => Promise<readonly string[]>;
  readonly found: string[];
}

function HiddenList({ load, found }: HiddenListProps) {
  const { list } = usePagedQuery(load, undefined);
  found.push(useObservable(list, ({ items }) => items.join()));
  return null;
}

test('a list that has failed out of sight comes with what is tried again', async () => {
  const page = new CommonBloc();
  const load = vi.fn(async () => ['Chess']);
  load.mockRejectedValueOnce(new RemoteException(RemoteExceptionKind.noInternet));
  const found: string[] = [];
  const view = <HiddenList load={load} found={found} />;
  await act(async () => root.render(<CommonBlocContext value={page}>{view}</CommonBlocContext>));
  expect(found.at(-1)).toBe('');
  await act(async () => page.retryAll());
  expect(found.at(-1)).toBe('Chess');
});

interface TabProps {
  readonly load: () => Promise<readonly string[]>;
  readonly isShown: boolean;
  readonly found: unknown[];
}

function Tab({ load, isShown, found }: TabProps) {
  const { list } = usePagedQuery(load, undefined, { isReady: isShown });
  const { value } = useQuery(load, undefined, { isReady: isShown });
  const items = useObservable(list, (paged) => paged.items);
  found.push([items, value]);
  return null;
}

test('a tab that the user comes back to without a network has what it had, and says nothing', async () => {
  const page = new CommonBloc();
  const report = vi.spyOn(page, 'reportException');
  const load = vi.fn(async () => ['Chess']);
  const found: unknown[] = [];
  const show = (isShown: boolean) => {
    const view = <Tab load={load} isShown={isShown} found={found} />;
    return act(async () => root.render(<CommonBlocContext value={page}>{view}</CommonBlocContext>));
  };
  await show(true);
  await show(false);
  load.mockRejectedValue(new RemoteException(RemoteExceptionKind.noInternet));
  await show(true);
  expect(load).toHaveBeenCalledTimes(4);
  expect(found.at(-1)).toEqual([['Chess'], ['Chess']]);
  expect(report).not.toHaveBeenCalled();
});

function Answer({
  load,
  isFetchedOnce,
}: Pick<TabProps, 'load'> & { readonly isFetchedOnce: boolean }) {
  useQuery(load, undefined, { isFetchedOnce });
  return null;
}

test.each([
  ['its latest answer', false, 2],
  ['what is asked only once as it was', true, 1],
])('a user who comes back to a page finds %s', async (_, isAskedOnce, times) => {
  const page = new CommonBloc();
  const load = vi.fn(async () => ['Chess']);
  const view = <Answer load={load} isFetchedOnce={isAskedOnce} />;
  await act(async () => root.render(<CommonBlocContext value={page}>{view}</CommonBlocContext>));
  await act(async () => page.refetcher.markStale());
  expect(load).toHaveBeenCalledTimes(times);
});

type LongList = PaginationHelper<number, undefined>;

interface ListOfNumbersProps {
  readonly load: (request: { readonly offset: number }) => Promise<readonly number[]>;
  readonly onMade: (list: LongList) => void;
}

function ListOfNumbers({ load, onMade }: ListOfNumbersProps) {
  onMade(usePagedQuery(load, undefined));
  return null;
}

test('a list that was just looked at far from its start is not asked for again after a sheet', async () => {
  vi.useFakeTimers();
  const page = new CommonBloc();
  const load = vi.fn(async ({ offset }) =>
    Array.from({ length: 10 }, (_, index) => offset + index),
  );
  const list = await new Promise<LongList>((onMade) => {
    const view = <ListOfNumbers load={load} onMade={onMade} />;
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
])('where three letters are wanted, "%s" looks for "%s"', async (typed, term) => {
  vi.useFakeTimers();
  const shown: SearchText[] = [];
  await act(async () => root.render(<Search shown={shown} />));
  await act(async () => shown[0]?.setInputText(typed));
  await act(async () => vi.runAllTimers());
  expect(shown[0]?.term).toBe(term);
  vi.useRealTimers();
});
