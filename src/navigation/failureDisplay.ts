import { type AppException, AppExceptionType } from '#/core/failures/appException';
import type { AppExceptionWrapper } from '#/core/failures/appExceptionWrapper';
import { ExceptionMessageMapper } from '#/core/failures/exceptionMessageMapper';
import {
  OutcomeUnknownException,
  UnresolvedSubmissionException,
} from '#/core/failures/outcomeUnknownException';
import { RejectedException } from '#/core/failures/rejectedException';
import { RemoteException } from '#/core/failures/remoteException';
import { singleton } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';
import { FailureQueue } from '#/core/state/failureQueue';
import { text } from '#/messages/text';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from './appNavigator';
import type { PopupOptions } from './popups';

const messageMapper = new ExceptionMessageMapper(text);

export const failureMessage = messageMapper.map.bind(messageMapper);

/**
 * Shows a failure. A rejection is a toast while its page is open. All other failures stay until the user
 * closes them, and offer to retry if that can help. The pages before the sign-in show their failures
 * themselves.
 * @param isPageClosed whether the page of the failed action has closed
 */
async function showFailure(wrapper: AppExceptionWrapper, isPageClosed: boolean): Promise<void> {
  const { appException, doOnRetry, sendAnyway } = wrapper;
  if (!preferences().get('isLoggedIn') || appException.type === AppExceptionType.uncaught) return;
  const { subject: title } = appException;
  const isRejected = appException instanceof RejectedException;
  if (isRejected && !title) return showRejection(appException.generalServerMessage);
  const message = failureMessage(appException);
  if (!isRejected && doOnRetry && canRetry(appException)) {
    const question = sendQuestion(appException, sendAnyway);
    return offerRetry(message, doOnRetry, { title, outlivesPage: isPageClosed, ...question });
  }
  const fullMessage = [title, message].filter(Boolean).join('\n\n');
  const dialog = AppPopupInfo.confirmDialog({ message: fullMessage });
  await appNavigator().showDialog(dialog, { outlivesPage: isPageClosed });
}

/** Returns the options for a submission that is only sent if the user agrees. */
function sendQuestion(
  failure: AppException,
  sendAgain: (() => Promise<void>) | undefined,
): RetryDialogOptions {
  if (!(failure instanceof UnresolvedSubmissionException) || !failure.decision) return {};
  const { next, question, hint: loadHint } = failure.decision;
  const nextTitle = next && `${text('send')}: ${next}`;
  const sendAgainTitle = question === 'not_sent_yet' ? text('send') : nextTitle;
  return { sendAgain, loadHint, sendAgainTitle };
}

const canRetry = (failure: AppException) =>
  failure instanceof OutcomeUnknownException ||
  (failure instanceof RemoteException && failure.isTemporary);

/** Shows why an action was rejected. The backend doesn't always send a reason. */
export function showRejection(reason = ''): void {
  appNavigator().showErrorSnackBar(reason || text('something_went_wrong'));
}

interface RetryDialogOptions extends Pick<PopupOptions, 'outlivesPage'> {
  /** The name of the submission that failed. */
  readonly title?: string;
  readonly sendAgain?: () => Promise<void>;
  readonly sendAgainTitle?: string;
  /** Loads information that the user should read before sending again. */
  readonly loadHint?: () => Promise<string>;
}

/**
 * Shows an error with a button to retry. With `sendAgain`, the user decides instead whether to send
 * something that may already have arrived.
 */
export async function offerRetry(
  message: string,
  retry: () => Promise<void>,
  { sendAgain, outlivesPage, ...content }: RetryDialogOptions = {},
): Promise<void> {
  let retryResult: Promise<void> | undefined;
  const closeAndRun = (action: () => Promise<void>) => () => {
    retryResult = action();
  };
  const sheet = AppPopupInfo.networkErrorBottomSheet({
    ...content,
    message,
    // In some languages, "OK" means "Yes", as if it would send the request again.
    ...(sendAgain
      ? { retryTitle: text('close'), onSendAgainPressed: closeAndRun(sendAgain) }
      : { onRetryPressed: closeAndRun(retry) }),
  });
  await appNavigator().showBottomSheet(sheet, { outlivesPage }).closed;
  return retryResult;
}

export const failureQueue = singleton(() => new FailureQueue(showFailure));
