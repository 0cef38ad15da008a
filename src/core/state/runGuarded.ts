import type { AppException } from '#/core/failures/appException';
import {
  OutcomeUnknownException,
  UnresolvedSubmissionException,
} from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { toAppException, UncaughtException } from '#/core/failures/uncaughtException';
import { AppLogger } from '#/core/logging/appLogger';
import { reportBug } from '../logging/reportBug';

export interface GuardOptions {
  /** Runs first, before the loader shows. */
  readonly onStart?: () => unknown;
  /** Gets the failure: the place to keep it in the state or to tell the user in the screen's own way. */
  readonly onError?: (failure: AppException) => unknown;
  /** Runs last, whatever happened: the place to reset a busy flag. */
  readonly onComplete?: () => unknown;
  /** Whether the page's loader shows meanwhile: for work that nothing else on the screen tells of. */
  readonly showLoading?: boolean;
  /**
   * Whether the user waits for it and is told of a failure even when the page has closed meanwhile; true
   * for all that shows the loader.
   */
  readonly isUserWaiting?: boolean;
  /**
   * Whether the page shows the failure and offers to try again; it does unless told otherwise. With
   * `false` it still does so for a lost connection. With 'never' the screen shows that itself too, or the
   * user needn't know.
   */
  readonly reportError?: boolean | 'never';
}

export interface FailureReport {
  readonly appException: AppException;
  /** Runs the failed work again, where that does no harm. */
  readonly doOnRetry: (() => Promise<void>) | undefined;
  /** Sends once more what may still be on its way. */
  readonly sendAnyway?: (() => Promise<void>) | undefined;
  /** Whether the user waits for the work. */
  readonly isUserWaiting: boolean;
}

/** Shows that a holder's work runs, and what went wrong. */
export interface FailureReporter {
  showLoading(): void;
  hideLoading(): void;
  /** Ends when the user has answered. */
  reportException(report: FailureReport): Promise<void>;
}

interface GuardedBloc {
  readonly name: string;
  /** The page that the holder works for. Without one nothing shows. */
  readonly commonBloc: FailureReporter | undefined;
}

/**
 * Runs the work of a holder. A loader always goes off again, and a failure never escapes. The run ends
 * when the user has answered a reported failure and what was tried again has ended too.
 */
export async function runGuarded(
  bloc: GuardedBloc,
  action: () => unknown,
  options: GuardOptions,
): Promise<void> {
  const { onStart, onError, onComplete, showLoading = false, reportError = true } = options;
  const { isUserWaiting = showLoading } = options;
  const { name, commonBloc } = bloc;
  const failures: AppException[] = [];

  async function attempt(step: () => unknown): Promise<AppException | undefined> {
    try {
      await step();
      return undefined;
    } catch (error) {
      const failure = toAppException(error);
      AppLogger.error(failure, { name });
      if (failure instanceof UncaughtException) reportBug(failure.rootError);
      else failures.push(failure);
      return failure;
    }
  }

  let isLoading = false;
  const failure = await attempt(async () => {
    const started = onStart?.();
    if (started instanceof Promise) await started;
    isLoading = showLoading;
    if (isLoading) commonBloc?.showLoading();
    await action();
  });
  if (isLoading) commonBloc?.hideLoading();
  if (failure && onError) await attempt(() => onError(failure));
  if (onComplete) await attempt(onComplete);

  const [first] = failures;
  if (!first || first.isHandled || !commonBloc || !isShownOnPage(first, reportError)) return;
  let retried: Promise<void> | undefined;
  const doOnRetry = () => {
    retried = runGuarded(bloc, action, options);
    return retried;
  };
  const allow = first instanceof UnresolvedSubmissionException ? first.decision?.allow : undefined;
  const doAnyway = () => {
    allow?.();
    return doOnRetry();
  };
  // Nobody remembers a mere tap whose answer got lost: tried again, it might be done twice.
  const mayRetry =
    first instanceof UnresolvedSubmissionException || !(first instanceof OutcomeUnknownException);
  await commonBloc.reportException({
    appException: first,
    doOnRetry: mayRetry ? doOnRetry : undefined,
    sendAnyway: allow && doAnyway,
    isUserWaiting,
  });
  if (first instanceof UnresolvedSubmissionException) first.onDismissed();
  await retried;
}

function isShownOnPage(failure: AppException, reportError: GuardOptions['reportError']): boolean {
  return reportError === true || (reportError === false && isConnectionLost(failure));
}

function isConnectionLost(failure: AppException): boolean {
  if (!(failure instanceof RemoteException)) return false;
  const { noInternet, refreshTokenFailed } = RemoteExceptionKind;
  return failure.kind === noInternet || failure.kind === refreshTokenFailed;
}
