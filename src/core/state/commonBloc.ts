import type { AppException } from '#/core/failures/appException';
import { AppExceptionWrapper } from '#/core/failures/appExceptionWrapper';
import { held, integer, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from './baseFeatureBloc';

export class CommonState extends record('CommonState', {
  /** The latest failure that the page is to show. */
  appExceptionWrapper: held<AppExceptionWrapper>(),
  /** How many runs that show the loader have not ended yet. */
  loadingCount: integer(),
  isLoading: truth(),
}) {}

export class LoadingVisibilityEmitted extends record('LoadingVisibilityEmitted', {
  isLoading: truth(),
}) {}

export class ExceptionEmitted extends record('ExceptionEmitted', {
  appExceptionWrapper: held<AppExceptionWrapper>(),
}) {}

/** What the holders of one page tell it: that work runs, and what went wrong. */
export class CommonBloc extends BaseFeatureBloc<CommonState> {
  readonly #unanswered = new Set<() => void>();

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
    this.add(new LoadingVisibilityEmitted({ isLoading: true }));
  }

  hideLoading(): void {
    if (!this.isClosed) this.add(new LoadingVisibilityEmitted({ isLoading: false }));
  }

  /** Ends when the user has answered, or when the page has closed. */
  reportException(appException: AppException, doOnRetry: () => Promise<void>): Promise<void> {
    if (this.isClosed) return Promise.resolve();
    return new Promise((resolve) => {
      const complete = () => {
        this.#unanswered.delete(complete);
        resolve();
      };
      this.#unanswered.add(complete);
      const appExceptionWrapper = new AppExceptionWrapper(appException, { complete }, doOnRetry);
      this.add(new ExceptionEmitted({ appExceptionWrapper }));
    });
  }

  override close(): void {
    super.close();
    for (const complete of [...this.#unanswered]) complete();
  }
}
