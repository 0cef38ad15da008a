import type { AppException } from '#/core/failures/appException';
import { AppExceptionWrapper } from '#/core/failures/appExceptionWrapper';
import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RemoteException } from '#/core/failures/remoteException';
import { reportBug } from '../logging/reportBug';
import type { CommonBloc } from './commonBloc';

interface QueuedFailure {
  readonly page: CommonBloc;
  readonly wrapper: AppExceptionWrapper;
  readonly isAwaited: boolean;
  readonly isAppWide: boolean;
}

/**
 * Lets the user answer one failure at a time, however many runs failed together: those that failed
 * alike share a message and its answer. One queue serves the whole app, each page has it `watch` its
 * `CommonBloc`. `show` ends when the message has closed; "Try Again" calls the wrapper's `doOnRetry`.
 */
export class FailureQueue {
  #queue: readonly QueuedFailure[] = [];
  #isShowing = false;

  constructor(
    /** @param isLate whether the user has left the page where it failed */
    private readonly show: (wrapper: AppExceptionWrapper, isLate: boolean) => Promise<unknown>,
    /** Who is signed in; empty before. */
    private readonly user: () => string = () => '',
  ) {}

  /**
   * Shows what the holders of this page report.
   * @param isAppWide whether it belongs to the app itself instead of a page
   */
  watch(page: CommonBloc, isAppWide = false): void {
    const owner = this.user();
    page.showFailure = (wrapper, isAwaited) => {
      const currentUser = this.user();
      // What one user has done is not told to the next.
      if (owner && currentUser && currentUser !== owner)
        return wrapper.exceptionCompleter.complete();
      this.#queue = [...this.#queue, { page, wrapper, isAwaited, isAppWide }];
      if (!this.#isShowing) void this.#showAll();
    };
  }

  async #showAll(): Promise<void> {
    this.#isShowing = true;
    for (let next = this.#next(); next; next = this.#next()) await this.#showOne(next);
    this.#isShowing = false;
  }

  /** Failures of a closed page are dropped, unless the user still waits for that work. */
  #next(): QueuedFailure | undefined {
    const isOver = ({ page, isAwaited }: QueuedFailure) => page.isClosed && !isAwaited;
    for (const { wrapper } of this.#queue.filter(isOver)) wrapper.exceptionCompleter.complete();
    this.#queue = this.#queue.filter((failure) => !isOver(failure));
    return this.#queue[0];
  }

  async #showOne({ page, wrapper, isAppWide }: QueuedFailure): Promise<void> {
    const { appException, doOnRetry, doAnyway } = wrapper;
    let isAnswered = false;
    // The first answer counts. What fails again after it is a new failure, even while this message is still
    // closing, so this doesn't wait for what is tried again.
    const response = (action?: (wrapper: AppExceptionWrapper) => unknown) => {
      if (isAnswered) return;
      isAnswered = true;
      for (const { wrapper } of this.#takeSameFailures(appException)) {
        action?.(wrapper);
        wrapper.exceptionCompleter.complete();
      }
    };
    const tryAgain = async () => response((wrapper) => wrapper.doOnRetry?.());
    const sendAnyway = async () => response((wrapper) => wrapper.doAnyway?.());
    const complete = () => response();
    try {
      const options = doOnRetry && tryAgain;
      const anyway = doAnyway && sendAnyway;
      const answerable = new AppExceptionWrapper(appException, { complete }, options, anyway);
      await this.show(answerable, isAppWide || page.isClosed);
    } catch (error) {
      reportBug(error);
    }
    complete();
  }

  #takeSameFailures(failure: AppException): readonly QueuedFailure[] {
    const sameFailures = this.#queue.filter(({ wrapper }) =>
      isSameFailure(wrapper.appException, failure),
    );
    this.#queue = this.#queue.filter((failure) => !sameFailures.includes(failure));
    return sameFailures;
  }
}

function isSameFailure(a: AppException, b: AppException): boolean {
  if (a === b) return true;
  if (a.subject !== b.subject) return false;
  if (a instanceof OutcomeUnknownException || b instanceof OutcomeUnknownException) return false;
  if (!(a instanceof RemoteException) || !(b instanceof RemoteException)) return false;
  if (a.isConnectionError && b.isConnectionError) return true;
  return a.kind === b.kind && a.generalServerMessage === b.generalServerMessage;
}
