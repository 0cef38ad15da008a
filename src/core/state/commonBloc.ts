import { AppExceptionWrapper } from '#/core/failures/appExceptionWrapper';
import { boolean, integer, reference } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from './baseFeatureBloc';
import { PageRefetcher } from './pageRefetcher';
import type { FailureReport } from './runGuarded';

class CommonState extends record('CommonState', {
  /** The latest failure that the page is to show. */
  appExceptionWrapper: reference<AppExceptionWrapper>(),
  /** How many runs that show the loader have not ended yet. */
  loadingCount: integer(),
  isLoading: boolean(),
}) {}

class LoadingVisibilityEmitted extends record('LoadingVisibilityEmitted', {
  isLoading: boolean(),
}) {}

class ExceptionEmitted extends record('ExceptionEmitted', {
  appExceptionWrapper: reference<AppExceptionWrapper>(),
}) {}

/** What the holders of one page tell it: that work runs, and what went wrong. */
export class CommonBloc extends BaseFeatureBloc<
  CommonState,
  LoadingVisibilityEmitted | ExceptionEmitted
> {
  /** Has the user answer a failure. It is set by the queue that shows the failures of this page. */
  showFailure: ((wrapper: AppExceptionWrapper, isAwaited: boolean) => void) | undefined;
  /** What the user calls the page. */
  title = '';
  /** Loads again what the page shows when the user comes back to it. */
  readonly refetcher = new PageRefetcher();
  /** Retries the parts of the page that have failed and say so in place. */
  readonly #retries = new Set<() => void>();

  constructor() {
    super(new CommonState());
    this.commonBloc = this;

    this.on(LoadingVisibilityEmitted, ({ isLoading }) => {
      const previous = this.state.loadingCount;
      const isEdge = isLoading ? previous === 0 : previous === 1;
      this.emit({
        loadingCount: previous + (isLoading ? 1 : -1),
        isLoading: isEdge ? isLoading : previous >= 1 && this.state.isLoading,
      });
    });
    this.on(ExceptionEmitted, ({ appExceptionWrapper }) => this.emit({ appExceptionWrapper }));
  }

  showLoading(): void {
    if (!this.isClosed) void this.add(new LoadingVisibilityEmitted({ isLoading: true }));
  }

  hideLoading(): void {
    if (!this.isClosed) void this.add(new LoadingVisibilityEmitted({ isLoading: false }));
  }

  /** Returns a function that takes the offer back. */
  offerRetry(retry: () => void): () => void {
    this.#retries.add(retry);
    return () => this.#retries.delete(retry);
  }

  retryAll(): void {
    for (const retry of [...this.#retries]) retry();
  }

  /**
   * Ends when the user has answered. Once the page has closed, only what the user was waiting for is
   * still told, such as a decision that closed its sheet.
   */
  reportException({
    appException,
    doOnRetry,
    sendAnyway,
    isUserWaiting,
  }: FailureReport): Promise<void> {
    return new Promise((resolve) => {
      if (!this.showFailure || (this.isClosed && !isUserWaiting)) return resolve();
      // The user is doing something else by now.
      if (this.isClosed) appException.subject ||= this.title;
      const retry = doOnRetry && (() => this.#retryWithAll(doOnRetry));
      const wrapper = new AppExceptionWrapper(
        appException,
        { complete: resolve },
        retry,
        sendAnyway,
      );
      if (!this.isClosed) void this.add(new ExceptionEmitted({ appExceptionWrapper: wrapper }));
      this.showFailure(wrapper, isUserWaiting);
    });
  }

  #retryWithAll(retry: () => Promise<void>): Promise<void> {
    this.retryAll();
    return retry();
  }
}
