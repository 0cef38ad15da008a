/*
 * Pins how a bloc runs its event handlers, loads and guarded actions, and how a failure gets from
 * there to the user. Searches stay pending until a test answers them through `responses`, which
 * lets it choose the order of the answers. A `CommonBloc` plays the page: a test either replaces
 * its `showFailure` or lets a `FailureQueue` watch it. The console and `reportError` are replaced
 * for the whole file, so their calls are reset before each test.
 */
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
  /** Functions that complete the pending search for a term. */
  readonly responses = new Map<string, (results: string[] | Error) => void>();

  constructor() {
    super(new SearchState());
    // All searches share one key, so a newer search makes the older ones outdated, whatever their
    // terms.
    this.on(Search, ({ term }) =>
      this.load(async () => ({ found: await this.search(term) }), {
        loadingField: 'isSearching',
        latestOnlyKey: 'search',
      }),
    );
    const handlePress = async ({ times }: Pressed) => {
      await Promise.resolve();
      // Reads the count after the pause. If it were read before, parallel presses would start from
      // the same count and overwrite each other.
      this.emit({ presses: this.state.presses + times });
    };
    this.on(Pressed, handlePress);
  }

  private search(term: string): Promise<string[]> {
    return new Promise((resolve, reject) => {
      // An error rejects the pending search and a list resolves it. Searching for the same term
      // again replaces the entry.
      this.responses.set(term, (results) =>
        (results instanceof Error ? reject : resolve)(results as never),
      );
    });
  }
}

const offline = new RemoteException(RemoteExceptionKind.noInternet);
const rejection = new RemoteException(RemoteExceptionKind.serverDefined);
const bug = new TypeError('x is undefined');

const info = vi.spyOn(console, 'info');
const error = vi.spyOn(console, 'error');
const errorReporter = vi.fn();
vi.stubGlobal('reportError', errorReporter);

beforeEach(() => {
  // The reset also drops the stubbed behaviour, so it is set again to keep the output quiet.
  info.mockReset().mockReturnValue();
  error.mockReset().mockReturnValue();
  errorReporter.mockReset();
});

/**
 * Collects the states emitted from now on; the present one isn't in the list.
 */
function recordStates<S extends object>(bloc: BaseFeatureBloc<S>): S[] {
  const states: S[] = [];
  bloc.states.subscribe(() => states.push(bloc.state));
  return states;
}

test('parallel handlers all change the current state, and an equal state is not emitted', async () => {
  const bloc = new SearchBloc();
  const states = recordStates(bloc);
  await Promise.all([1, 2, 2, 0].map((times) => bloc.add(new Pressed({ times }))));
  // 0 + 1 = 1, 1 + 2 = 3 and 3 + 2 = 5. The last press adds 0, which gives an equal state and no
  // fourth entry.
  expect(states.map(({ presses }) => presses)).toEqual([1, 3, 5]);
});

test('logs events without secrets, and ignores them after closing', async () => {
  const bloc = new SearchBloc();
  const search = bloc.add(new Search({ term: 'Ann', password: 'hunter2' }));
  expect(info).toHaveBeenCalledWith('[SearchBloc] 💡 onEvent Search(term: Ann, password: •••)');

  bloc.close();
  const states = recordStates(bloc);
  await bloc.add(new Pressed({ times: 1 }));
  // The search was still pending when the bloc closed. Its late result must change nothing, yet
  // the event has to finish, or the next line would wait forever.
  bloc.responses.get('Ann')?.(['Ann']);
  await search;
  expect(states).toEqual([]);
  expect(error.mock.calls).toEqual([
    ['💢 Cannot add new event Pressed(times: 1) because SearchBloc was closed'],
  ]);
});

test('ignores the results of older loads', async () => {
  const bloc = new SearchBloc();
  const states = recordStates(bloc);
  const searches = ['A', 'An', 'Ann'].map((term) => bloc.add(new Search({ term })));
  // "An" is already outdated by "Ann", so its failure must not appear as a `loadFailure` in the
  // states below.
  bloc.responses.get('An')?.(rejection);
  bloc.responses.get('Ann')?.(['Ann']);
  await searches[2];
  bloc.responses.get('A')?.(['Adam', 'Ann']);
  await Promise.all(searches);
  // The second and third search start while `isSearching` is already true, so they emit nothing,
  // and the late answer for "A" adds nothing either.
  expect(states).toEqual([
    new SearchState({ isSearching: true }),
    new SearchState({ found: ['Ann'] }),
  ]);
});

test('keeps the failure of a load until the next one starts', async () => {
  const bloc = new SearchBloc();
  const failedSearch = bloc.add(new Search({ term: 'Ann' }));
  bloc.responses.get('Ann')?.(rejection);
  await failedSearch;
  expect(bloc.state).toEqual(new SearchState({ loadFailure: rejection }));
  // Not awaited, as nobody answers this search: the old failure has to go as soon as the load
  // starts.
  bloc.add(new Search({ term: 'Ben' }));
  expect(bloc.state).toEqual(new SearchState({ isSearching: true }));
});

// With `false`, a rejection is ignored but a missing connection is still shown; only `'never'`
// silences that too. A programming error goes to the global `reportError` and not to the page.
test.each<[string, 'shown' | 'reported as a bug' | 'ignored', Error, GuardOptions['reportError']]>([
  ['a rejection', 'shown', rejection, true],
  ['a rejection with `reportError: false`', 'ignored', rejection, false],
  ['a missing connection with `reportError: false`', 'shown', offline, false],
  ['a missing connection with `reportError: never`', 'ignored', offline, 'never'],
  ['a programming error', 'reported as a bug', bug, true],
])(
  'after the loading indicator and the callbacks, %s is %s',
  async (_, outcome, failure, reportError) => {
    const bloc = new SearchBloc();
    const page = new CommonBloc();
    bloc.commonBloc = page;
    const steps: unknown[] = [];
    page.states.subscribe(() => {
      // Leaves out states that carry a failure, so that only changes of the indicator count as
      // steps.
      if (!page.state.appExceptionWrapper) steps.push(page.state.isLoading);
    });
    page.showFailure = ({ appException, exceptionCompleter }) => {
      steps.push(appException);
      // Completes at once, as if the user had closed the message; the run below is awaited.
      exceptionCompleter.complete();
    };

    await bloc.runGuarded(() => Promise.reject(failure), {
      showLoading: true,
      reportError,
      onStart: () => steps.push('start'),
      onError: () => steps.push('error'),
      onComplete: () => steps.push('complete'),
    });
    const shownErrors = outcome === 'shown' ? [failure] : [];
    // `onStart` comes before the indicator appears, and `onError` before `onComplete`. The message
    // is last, when the indicator has gone.
    expect(steps).toEqual(['start', true, false, 'error', 'complete', ...shownErrors]);
    expect(errorReporter.mock.calls).toEqual(outcome === 'reported as a bug' ? [[failure]] : []);
  },
);

test('a failed run resolves when its retries have finished', async () => {
  const bloc = new SearchBloc();
  const page = new CommonBloc();
  bloc.commonBloc = page;
  // Answers each failure with an immediate retry.
  const queue = new FailureQueue(async ({ doOnRetry }) => doOnRetry?.());
  queue.watch(page);
  // Each attempt takes the next entry: the first two fail, and the third finds `undefined` and
  // succeeds.
  const outcomes = [rejection, offline, undefined];
  await bloc.runGuarded(async () => {
    const failure = outcomes.shift();
    if (failure) throw failure;
    // Delays the success, so a run that resolved before its last retry had finished would leave
    // `presses` at 0.
    await sleep(0);
    bloc.emit({ presses: 1 });
  });
  expect(bloc.state.presses).toBe(1);
});

test('offers a retry after a lost response only for submissions of the outbox', async () => {
  const page = new CommonBloc();
  const lostResponse = new OutcomeUnknownException(
    new RemoteException(RemoteExceptionKind.timeout),
  );
  const offers: boolean[] = [];
  page.showFailure = ({ doOnRetry, exceptionCompleter }) => {
    // Only the presence of a retry matters here. After a lost response the action may have been
    // done already, and repeating it could do it twice.
    offers.push(doOnRetry !== undefined);
    exceptionCompleter.complete();
  };
  for (const failure of [new UnresolvedSubmissionException('Five points'), lostResponse]) {
    await page.runGuarded(() => Promise.reject(failure));
  }
  expect(offers).toEqual([true, false]);
});

test('shows one message for equal failures, and retries all of them', async () => {
  const page = new CommonBloc();
  const pages = [page, new CommonBloc()];
  const shownErrors: unknown[] = [];
  const queue = new FailureQueue(async ({ appException, doOnRetry }) => {
    shownErrors.push(appException);
    // Keeps the message open for a moment, so that all five reports are made before the first one
    // closes.
    await sleep(0);
    if (appException !== rejection) await doOnRetry?.();
  });
  for (const commonBloc of pages) queue.watch(commonBloc);
  const lateError = new RemoteException(RemoteExceptionKind.timeout);
  const retriedErrors: unknown[] = [];
  // Even positions go to the first page and odd ones to the second, so equal failures are combined
  // within a page and across the queue's different kinds.
  const reports = [offline, rejection, lateError, rejection, offline].map((failure, index) =>
    pages[index % 2]?.reportException({
      appException: failure,
      doOnRetry: async () => void retriedErrors.push(failure),
      isUserWaiting: true,
    }),
  );
  await Promise.all(reports);
  // The timeout has no message of its own: it shares the one for the missing connection and is
  // retried with it. The two rejections share the second message, which offers no retry here, but
  // their reports still resolve.
  expect(shownErrors).toEqual([offline, rejection]);
  expect(retriedErrors).toEqual([offline, lateError, offline]);

  // A failure after the last message has closed is shown too.
  await sleep(0);
  // Equal to a failure shown earlier, but that message has closed, so it doesn't cover this one.
  await page.reportException({
    appException: rejection,
    doOnRetry: undefined,
    isUserWaiting: true,
  });
  expect(shownErrors).toEqual([offline, rejection, rejection]);
});

test('after a page has closed, only reports the failure of an action that the user was waiting for', async () => {
  const bloc = new SearchBloc();
  const page = new CommonBloc();
  page.title = 'Search';
  bloc.commonBloc = page;
  const shownErrors: unknown[] = [];
  const show = async ({ appException }: AppExceptionWrapper) =>
    shownErrors.push([appException.subject, appException]);
  new FailureQueue(show).watch(page);
  const fail = (failure: Error) => async () => {
    // Lets the page close before either action fails.
    await sleep(0);
    throw failure;
  };
  // The loading indicator marks this action as one that the user waits for; the next one runs
  // without it.
  const decision = bloc.runGuarded(fail(rejection), { showLoading: true });
  const background = bloc.runGuarded(fail(offline));
  page.close();
  await Promise.all([decision, background]);
  // The subject is the title of the closed page, which tells the user where the failure comes
  // from.
  expect(shownErrors).toEqual([['Search', rejection]]);
});

test('shows the loading indicator until the last of several actions has finished', async () => {
  const page = new CommonBloc();
  // Applies one change and returns the count with the flag, so each row below is the state after
  // one call.
  const shows = (change: 'showLoading' | 'hideLoading') => {
    page[change]();
    return [page.state.loadingCount, page.state.isLoading];
  };
  // The count goes 1, 2, 1, 0. A plain flag would already be off after the first `hideLoading`,
  // while one action is still running.
  expect(
    (['showLoading', 'showLoading', 'hideLoading', 'hideLoading'] as const).map(shows),
  ).toEqual([
    [1, true],
    [2, true],
    [1, true],
    [0, false],
  ]);
});
