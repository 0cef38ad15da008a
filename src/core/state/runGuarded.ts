import type { AppException } from '#/core/failures/appException';
import {
  OutcomeUnknownException,
  UnresolvedSubmissionException,
} from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { toAppException, UncaughtException } from '#/core/failures/uncaughtException';
import { AppLogger } from '#/core/logging/appLogger';
import { reportBug } from '#/core/logging/reportBug';

export interface GuardOptions {
  /** Called before the action starts and its loading indicator appears. */
  readonly onStart?: () => unknown;
  readonly onError?: (failure: AppException) => unknown;
  /** Runs after success and failure, for example to reset a loading flag. */
  readonly onComplete?: () => unknown;
  /** Whether the page shows its loading indicator. Not needed if a button shows one. */
  readonly showLoading?: boolean;
  /**
   * Whether to report a failure even if the page has closed. By default, the same as `showLoading`.
   */
  readonly isUserWaiting?: boolean;
  /**
   * Whether the page shows a message with "Try Again" after a failure (default). `false` limits
   * this to a missing connection. `'never'` is for views that show all errors themselves, and for
   * background actions.
   */
  readonly reportError?: boolean | 'never';
}

export interface FailureReport {
  readonly appException: AppException;
  /** Retries the action. `undefined` if that might repeat a mutation. */
  readonly doOnRetry: (() => Promise<void>) | undefined;
  /** Sends a submission again although the first attempt may still arrive. */
  readonly sendAnyway?: (() => Promise<void>) | undefined;
  /** Whether to show the failure even if the page has closed. */
  readonly isUserWaiting: boolean;
}

export interface FailureReporter {
  showLoading(): void;
  hideLoading(): void;
  /** Resolves when the user closes the message. */
  reportException(report: FailureReport): Promise<void>;
}

interface GuardedBloc {
  readonly name: string;
  /** The page that shows the errors. Without it, they are only logged. */
  readonly commonBloc: FailureReporter | undefined;
}

/**
 * Runs an action, and reports its errors to the page instead of throwing them. Resolves when the
 * action has finished. After an error, resolves when the user has closed the message, and a retry
 * has finished.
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

  async function catchFailure(step: () => unknown): Promise<AppException | undefined> {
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
  const failure = await catchFailure(async () => {
    const onStartResult = onStart?.();
    if (onStartResult instanceof Promise) await onStartResult;
    isLoading = showLoading;
    if (isLoading) commonBloc?.showLoading();
    await action();
  });
  if (isLoading) commonBloc?.hideLoading();
  if (failure && onError) await catchFailure(() => onError(failure));
  if (onComplete) await catchFailure(onComplete);

  const [first] = failures;
  if (!first || first.isHandled || !commonBloc || !isShownOnPage(first, reportError)) return;
  let retry: Promise<void> | undefined;
  const doOnRetry = () => {
    retry = runGuarded(bloc, action, options);
    return retry;
  };
  const allow = first instanceof UnresolvedSubmissionException ? first.decision?.allow : undefined;
  const sendAnyway = () => {
    allow?.();
    return doOnRetry();
  };
  // If the outcome is unknown, offer a retry only for submissions of the outbox, which verifies
  // them first. Other mutations might be repeated.
  const mayRetry =
    first instanceof UnresolvedSubmissionException || !(first instanceof OutcomeUnknownException);
  await commonBloc.reportException({
    appException: first,
    doOnRetry: mayRetry ? doOnRetry : undefined,
    sendAnyway: allow && sendAnyway,
    isUserWaiting,
  });
  await retry;
}

function isShownOnPage(failure: AppException, reportError: GuardOptions['reportError']): boolean {
  return reportError === true || (reportError === false && isConnectionLost(failure));
}

function isConnectionLost(failure: AppException): boolean {
  if (!(failure instanceof RemoteException)) return false;
  const { noInternet, refreshTokenFailed } = RemoteExceptionKind;
  return failure.kind === noInternet || failure.kind === refreshTokenFailed;
}
