import { AppExceptionWrapper } from '#/core/failures/appExceptionWrapper';
import { boolean, integer, reference } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from './baseFeatureBloc';
import { PageRefetcher } from './pageRefetcher';
import type { FailureReport } from './runGuarded';

class CommonState extends record('CommonState', {
  appExceptionWrapper: reference<AppExceptionWrapper>(),
  loadingCount: integer(),
  isLoading: boolean(),
}) {}

class LoadingVisibilityEmitted extends record('LoadingVisibilityEmitted', {
  isLoading: boolean(),
}) {}

class ExceptionEmitted extends record('ExceptionEmitted', {
  appExceptionWrapper: reference<AppExceptionWrapper>(),
}) {}

/** The state of a page that all its blocs share: its loading indicator, errors and refetches. */
export class CommonBloc extends BaseFeatureBloc<
  CommonState,
  LoadingVisibilityEmitted | ExceptionEmitted
> {
  /** Shows a failure to the user. `FailureQueue` sets it. */
  showFailure: ((wrapper: AppExceptionWrapper, isUserWaiting: boolean) => void) | undefined;
  title = '';
  readonly refetcher = new PageRefetcher();
  /** Retry functions of the parts of the page that show their errors in place. */
  readonly #retries = new Set<() => void>();

  constructor() {
    super(new CommonState());
    this.commonBloc = this;

    this.on(LoadingVisibilityEmitted, ({ isLoading }) => {
      const count = this.state.loadingCount;
      const isFirstOrLast = isLoading ? count === 0 : count === 1;
      this.emit({
        loadingCount: count + (isLoading ? 1 : -1),
        isLoading: isFirstOrLast ? isLoading : count >= 1 && this.state.isLoading,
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

  addRetry(retry: () => void): () => void {
    this.#retries.add(retry);
    return () => this.#retries.delete(retry);
  }

  retryAll(): void {
    for (const retry of [...this.#retries]) retry();
  }

  /**
   * Shows a failure, and resolves when the user closes the message. After the page has closed, only
   * failures that the user is waiting for are shown, such as that of a decision whose sheet has
   * closed.
   */
  reportException({
    appException,
    doOnRetry,
    sendAnyway,
    isUserWaiting,
  }: FailureReport): Promise<void> {
    return new Promise((resolve) => {
      if (!this.showFailure || (this.isClosed && !isUserWaiting)) return resolve();
      // Name the page, since the user is on another one.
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
