import type { AppException } from '#/core/failures/appException';
import { AppExceptionWrapper } from '#/core/failures/appExceptionWrapper';
import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { RemoteException } from '#/core/failures/remoteException';
import type { CommonBloc } from './commonBloc';
import { reportBug } from './reportBug';

interface Waiting {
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
  #waiting: readonly Waiting[] = [];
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
    page.present = (wrapper, isAwaited) => {
      const present = this.user();
      // What one user has done is not told to the next.
      if (owner && present && present !== owner) return wrapper.exceptionCompleter.complete();
      this.#waiting = [...this.#waiting, { page, wrapper, isAwaited, isAppWide }];
      if (!this.#isShowing) void this.#showAll();
    };
  }

  async #showAll(): Promise<void> {
    this.#isShowing = true;
    for (let next = this.#next(); next; next = this.#next()) await this.#showOne(next);
    this.#isShowing = false;
  }

  /** Failures of a closed page are dropped, unless the user still waits for that work. */
  #next(): Waiting | undefined {
    const isOver = ({ page, isAwaited }: Waiting) => page.isClosed && !isAwaited;
    for (const { wrapper } of this.#waiting.filter(isOver)) wrapper.exceptionCompleter.complete();
    this.#waiting = this.#waiting.filter((one) => !isOver(one));
    return this.#waiting[0];
  }

  async #showOne({ page, wrapper, isAppWide }: Waiting): Promise<void> {
    const { appException, doOnRetry, doAnyway } = wrapper;
    let isAnswered = false;
    // The first answer counts. What fails again after it is a new failure, even while this message is still
    // closing, so this doesn't wait for what is tried again.
    const answer = (act?: (wrapper: AppExceptionWrapper) => unknown) => {
      if (isAnswered) return;
      isAnswered = true;
      for (const { wrapper } of this.#takeAlike(appException)) {
        act?.(wrapper);
        wrapper.exceptionCompleter.complete();
      }
    };
    const tryAgain = async () => answer((wrapper) => wrapper.doOnRetry?.());
    const sendAnyway = async () => answer((wrapper) => wrapper.doAnyway?.());
    const complete = () => answer();
    try {
      const offered = doOnRetry && tryAgain;
      const anyway = doAnyway && sendAnyway;
      const answerable = new AppExceptionWrapper(appException, { complete }, offered, anyway);
      await this.show(answerable, isAppWide || page.isClosed);
    } catch (error) {
      reportBug(error);
    }
    complete();
  }

  #takeAlike(failure: AppException): readonly Waiting[] {
    const alike = this.#waiting.filter(({ wrapper }) => areAlike(wrapper.appException, failure));
    this.#waiting = this.#waiting.filter((one) => !alike.includes(one));
    return alike;
  }
}

function areAlike(a: AppException, b: AppException): boolean {
  if (a === b) return true;
  if (a.subject !== b.subject) return false;
  if (a instanceof OutcomeUnknown || b instanceof OutcomeUnknown) return false;
  if (!(a instanceof RemoteException) || !(b instanceof RemoteException)) return false;
  if (a.isConnectionTrouble && b.isConnectionTrouble) return true;
  return a.kind === b.kind && a.generalServerMessage === b.generalServerMessage;
}
