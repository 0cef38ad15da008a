import { AppExceptionWrapper } from '#/core/failures/appExceptionWrapper';
import { held, integer, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from './baseFeatureBloc';
import { Freshness } from './freshness';
import type { Report } from './runGuarded';

class CommonState extends record('CommonState', {
  /** The latest failure that the page is to show. */
  appExceptionWrapper: held<AppExceptionWrapper>(),
  /** How many runs that show the loader have not ended yet. */
  loadingCount: integer(),
  isLoading: truth(),
}) {}

class LoadingVisibilityEmitted extends record('LoadingVisibilityEmitted', {
  isLoading: truth(),
}) {}

class ExceptionEmitted extends record('ExceptionEmitted', {
  appExceptionWrapper: held<AppExceptionWrapper>(),
}) {}

/** What the holders of one page tell it: that work runs, and what went wrong. */
export class CommonBloc extends BaseFeatureBloc<
  CommonState,
  LoadingVisibilityEmitted | ExceptionEmitted
> {
  /** Has the user answer a failure. It is set by the queue that shows the failures of this page. */
  present: ((wrapper: AppExceptionWrapper, isAwaited: boolean) => void) | undefined;
  /** What the user calls the page. */
  title = '';
  /** Loads again what the page shows when the user comes back to it. */
  readonly freshness = new Freshness();
  /** Retries the parts of the page that have failed and say so in place. */
  readonly #retries = new Set<() => void>();

  constructor() {
    super(new CommonState());
    this.commonBloc = this;

    this.on(LoadingVisibilityEmitted, ({ isLoading }) => {
      const before = this.state.loadingCount;
      const isEdge = isLoading ? before === 0 : before === 1;
      this.emit({
        loadingCount: before + (isLoading ? 1 : -1),
        isLoading: isEdge ? isLoading : before >= 1 && this.state.isLoading,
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
  reportException({ appException, doOnRetry, doAnyway, isAwaited }: Report): Promise<void> {
    return new Promise((resolve) => {
      if (!this.present || (this.isClosed && !isAwaited)) return resolve();
      // The user is doing something else by now.
      if (this.isClosed) appException.subject ||= this.title;
      const retry = doOnRetry && (() => this.#retryWithAll(doOnRetry));
      const wrapper = new AppExceptionWrapper(appException, { complete: resolve }, retry, doAnyway);
      if (!this.isClosed) void this.add(new ExceptionEmitted({ appExceptionWrapper: wrapper }));
      this.present(wrapper, isAwaited);
    });
  }

  #retryWithAll(retry: () => Promise<void>): Promise<void> {
    this.retryAll();
    return retry();
  }
}
