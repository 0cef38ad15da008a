import type { AppException } from '#/core/failures/appException';
import { AppExceptionWrapper } from '#/core/failures/appExceptionWrapper';
import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RemoteException } from '#/core/failures/remoteException';
import { reportBug } from '../logging/reportBug';
import type { CommonBloc } from './commonBloc';

interface QueuedFailure {
  readonly page: CommonBloc;
  readonly wrapper: AppExceptionWrapper;
  readonly isUserWaiting: boolean;
  readonly isAppWide: boolean;
}

/**
 * Shows one error message at a time, for the whole app. Equal failures share a message: "Try Again"
 * then retries all of them. Every page registers its `CommonBloc` with `watch`.
 */
export class FailureQueue {
  #queue: readonly QueuedFailure[] = [];
  #isShowing = false;

  constructor(
    /**
     * Shows a message and resolves when it has closed. It must offer the actions of the wrapper.
     */
    private readonly show: (
      wrapper: AppExceptionWrapper,
      isPageClosed: boolean,
    ) => Promise<unknown>,
  ) {}

  /**
   * Shows the failures of this page.
   * @param isAppWide whether it belongs to the app itself instead of a page
   */
  watch(page: CommonBloc, isAppWide = false): void {
    page.showFailure = (wrapper, isUserWaiting) => {
      this.#queue = [...this.#queue, { page, wrapper, isUserWaiting, isAppWide }];
      if (!this.#isShowing) void this.#showAll();
    };
  }

  async #showAll(): Promise<void> {
    this.#isShowing = true;
    for (let nextFailure = this.#next(); nextFailure; nextFailure = this.#next())
      await this.#showOne(nextFailure);
    this.#isShowing = false;
  }

  /**
   * Returns the next failure. Drops those of closed pages, unless the user is waiting for the
   * result.
   */
  #next(): QueuedFailure | undefined {
    const isObsolete = ({ page, isUserWaiting }: QueuedFailure) => page.isClosed && !isUserWaiting;
    for (const { wrapper } of this.#queue.filter(isObsolete)) wrapper.exceptionCompleter.complete();
    this.#queue = this.#queue.filter((failure) => !isObsolete(failure));
    return this.#queue[0];
  }

  async #showOne({ page, wrapper, isAppWide }: QueuedFailure): Promise<void> {
    const { appException, doOnRetry, sendAnyway } = wrapper;
    let isClosed = false;
    // Closes the message without waiting for the retry. If that fails, it is reported as a new
    // failure.
    const closeWith = (action?: (wrapper: AppExceptionWrapper) => unknown) => {
      if (isClosed) return;
      isClosed = true;
      for (const { wrapper } of this.#takeSameFailures(appException)) {
        action?.(wrapper);
        wrapper.exceptionCompleter.complete();
      }
    };
    const retryAll = async () => closeWith((wrapper) => wrapper.doOnRetry?.());
    const sendAllAnyway = async () => closeWith((wrapper) => wrapper.sendAnyway?.());
    const complete = () => closeWith();
    try {
      const combinedFailure = new AppExceptionWrapper(
        appException,
        { complete },
        doOnRetry && retryAll,
        sendAnyway && sendAllAnyway,
      );
      await this.show(combinedFailure, isAppWide || page.isClosed);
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
