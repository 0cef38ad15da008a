import { beforeEach, expect, test, vi } from 'vitest';
import type { AppException } from '#/core/failures/appException';
import type { AppExceptionWrapper } from '#/core/failures/appExceptionWrapper';
import {
  OutcomeUnknownException,
  UnresolvedSubmissionException,
} from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { boolean, integer, list, reference, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { sleep } from '#/core/sleep';
import { BaseFeatureBloc } from './baseFeatureBloc';
import { CommonBloc } from './commonBloc';
import { FailureQueue } from './failureQueue';
import type { GuardOptions } from './runGuarded';

class SearchState extends record('SearchState', {
  found: list(string()),
  isSearching: boolean(),
  presses: integer(),
  loadFailure: reference<AppException>(),
}) {}

class Search extends record('Search', { term: string(), password: string().secret() }) {}
class Pressed extends record('Pressed', { times: integer() }) {}

class SearchBloc extends BaseFeatureBloc<SearchState, Search | Pressed> {
  /** What each search is answered with, once the test calls it. */
  readonly answers = new Map<string, (results: string[] | Error) => void>();

  constructor() {
    super(new SearchState());
    this.on(Search, ({ term }) =>
      this.load(async () => ({ found: await this.search(term) }), {
        loadingField: 'isSearching',
        latestOnlyKey: 'search',
      }),
    );
    const handlePress = async ({ times }: Pressed) => {
      await Promise.resolve();
      this.emit({ presses: this.state.presses + times });
    };
    this.on(Pressed, handlePress);
  }

  private search(term: string): Promise<string[]> {
    return new Promise((resolve, reject) => {
      this.answers.set(term, (results) =>
        (results instanceof Error ? reject : resolve)(results as never),
      );
    });
  }
}

const offline = new RemoteException(RemoteExceptionKind.noInternet);
const refused = new RemoteException(RemoteExceptionKind.serverDefined);
const bug = new TypeError('x is undefined');

const info = vi.spyOn(console, 'info');
const error = vi.spyOn(console, 'error');
const reported = vi.fn();
vi.stubGlobal('reportError', reported);

beforeEach(() => {
  info.mockReset().mockReturnValue();
  error.mockReset().mockReturnValue();
  reported.mockReset();
});

function emittedBy<S extends object>(bloc: BaseFeatureBloc<S>): S[] {
  const states: S[] = [];
  bloc.states.subscribe(() => states.push(bloc.state));
  return states;
}

test('overlapping handlers change the state of the moment; an equal state is not emitted', async () => {
  const bloc = new SearchBloc();
  const states = emittedBy(bloc);
  await Promise.all([1, 2, 2, 0].map((times) => bloc.add(new Pressed({ times }))));
  expect(states.map(({ presses }) => presses)).toEqual([1, 3, 5]);
});

test('logs each event without its secrets, and only logs once closed', async () => {
  const bloc = new SearchBloc();
  const search = bloc.add(new Search({ term: 'Ann', password: 'hunter2' }));
  expect(info).toHaveBeenCalledWith('[SearchBloc] 💡 onEvent Search(term: Ann, password: •••)');

  bloc.close();
  const states = emittedBy(bloc);
  await bloc.add(new Pressed({ times: 1 }));
  bloc.answers.get('Ann')?.(['Ann']);
  await search;
  expect(states).toEqual([]);
  expect(error.mock.calls).toEqual([
    ['💢 Cannot add new event Pressed(times: 1) because SearchBloc was closed'],
  ]);
});

test('the newest load wins, whatever the older ones still answer', async () => {
  const bloc = new SearchBloc();
  const states = emittedBy(bloc);
  const searches = ['A', 'An', 'Ann'].map((term) => bloc.add(new Search({ term })));
  bloc.answers.get('An')?.(refused);
  bloc.answers.get('Ann')?.(['Ann']);
  await searches[2];
  bloc.answers.get('A')?.(['Adam', 'Ann']);
  await Promise.all(searches);
  expect(states).toEqual([
    new SearchState({ isSearching: true }),
    new SearchState({ found: ['Ann'] }),
  ]);
});

test('a failed load keeps its failure until the next one starts', async () => {
  const bloc = new SearchBloc();
  const failed = bloc.add(new Search({ term: 'Ann' }));
  bloc.answers.get('Ann')?.(refused);
  await failed;
  expect(bloc.state).toEqual(new SearchState({ loadFailure: refused }));
  bloc.add(new Search({ term: 'Ben' }));
  expect(bloc.state).toEqual(new SearchState({ isSearching: true }));
});

test.each<[string, 'shown' | 'recorded' | 'left alone', Error, GuardOptions['reportError']]>([
  ['a refusal', 'shown', refused, true],
  ['a refusal that the screen tells itself', 'left alone', refused, false],
  ['a lost connection, which only the page can repair,', 'shown', offline, false],
  ['a lost connection that the screen can repair', 'left alone', offline, 'never'],
  ['a programming error', 'recorded', bug, true],
])('%s is %s after the loader and the hooks', async (_, outcome, failure, reportError) => {
  const bloc = new SearchBloc();
  const page = new CommonBloc();
  bloc.commonBloc = page;
  const steps: unknown[] = [];
  page.states.subscribe(() => {
    if (!page.state.appExceptionWrapper) steps.push(page.state.isLoading);
  });
  page.showFailure = ({ appException, exceptionCompleter }) => {
    steps.push(appException);
    exceptionCompleter.complete();
  };

  await bloc.runGuarded(() => Promise.reject(failure), {
    showLoading: true,
    reportError,
    onStart: () => steps.push('start'),
    onError: () => steps.push('error'),
    onComplete: () => steps.push('complete'),
  });
  const shown = outcome === 'shown' ? [failure] : [];
  expect(steps).toEqual(['start', true, false, 'error', 'complete', ...shown]);
  expect(reported.mock.calls).toEqual(outcome === 'recorded' ? [[failure]] : []);
});

test('the run that failed ends when what was tried again has ended', async () => {
  const bloc = new SearchBloc();
  const page = new CommonBloc();
  bloc.commonBloc = page;
  const queue = new FailureQueue(async ({ doOnRetry }) => doOnRetry?.());
  queue.watch(page);
  const outcomes = [refused, offline, undefined];
  await bloc.runGuarded(async () => {
    const failure = outcomes.shift();
    if (failure) throw failure;
    await sleep(0);
    bloc.emit({ presses: 1 });
  });
  expect(bloc.state.presses).toBe(1);
});

test('what may have been done is tried again only by work that is remembered', async () => {
  const page = new CommonBloc();
  const failed = new OutcomeUnknownException(new RemoteException(RemoteExceptionKind.timeout));
  const offers: boolean[] = [];
  page.showFailure = ({ doOnRetry, exceptionCompleter }) => {
    offers.push(doOnRetry !== undefined);
    exceptionCompleter.complete();
  };
  for (const failure of [new UnresolvedSubmissionException(failed, 'Five points', 'one'), failed]) {
    await page.runGuarded(() => Promise.reject(failure));
  }
  expect(offers).toEqual([true, false]);
});

test('however many runs fail together, the user answers each kind of failure once', async () => {
  const page = new CommonBloc();
  const pages = [page, new CommonBloc()];
  const shown: unknown[] = [];
  const queue = new FailureQueue(async ({ appException, doOnRetry }) => {
    shown.push(appException);
    await sleep(0);
    if (appException !== refused) await doOnRetry?.();
  });
  for (const commonBloc of pages) queue.watch(commonBloc);
  const late = new RemoteException(RemoteExceptionKind.timeout);
  const retried: unknown[] = [];
  const reports = [offline, refused, late, refused, offline].map((failure, index) =>
    pages[index % 2]?.reportException({
      appException: failure,
      doOnRetry: async () => void retried.push(failure),
      isUserWaiting: true,
    }),
  );
  await Promise.all(reports);
  expect(shown).toEqual([offline, refused]);
  expect(retried).toEqual([offline, late, offline]);

  // What fails once the last message has closed is told as well.
  await sleep(0);
  await page.reportException({ appException: refused, doOnRetry: undefined, isUserWaiting: true });
  expect(shown).toEqual([offline, refused, refused]);
});

test('a closed page still tells what the user was waiting for, by its name, and nothing else', async () => {
  const bloc = new SearchBloc();
  const page = new CommonBloc();
  page.title = 'Search';
  bloc.commonBloc = page;
  const shown: unknown[] = [];
  const show = async ({ appException }: AppExceptionWrapper) =>
    shown.push([appException.subject, appException]);
  new FailureQueue(show).watch(page);
  const fail = (failure: Error) => async () => {
    await sleep(0);
    throw failure;
  };
  const decision = bloc.runGuarded(fail(refused), { showLoading: true });
  const background = bloc.runGuarded(fail(offline));
  page.close();
  await Promise.all([decision, background]);
  expect(shown).toEqual([['Search', refused]]);
});

test('the loader shows from the first of several runs to the last', async () => {
  const page = new CommonBloc();
  const shows = (change: 'showLoading' | 'hideLoading') => {
    page[change]();
    return [page.state.loadingCount, page.state.isLoading];
  };
  expect(
    (['showLoading', 'showLoading', 'hideLoading', 'hideLoading'] as const).map(shows),
  ).toEqual([
    [1, true],
    [2, true],
    [1, true],
    [0, false],
  ]);
});
