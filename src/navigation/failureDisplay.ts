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

/** What the user reads about a failure. */
export const failureMessage = messageMapper.map.bind(messageMapper);

/**
 * Shows a failure. A rejection is a toast while its page is open. All other failures stay until the user closes
 * them, and offer to try again if that can help. The pages before the sign-in show their failures themselves.
 * @param isLate whether the page where it failed has closed
 */
async function showFailure(wrapper: AppExceptionWrapper, isLate: boolean): Promise<void> {
  const { appException, doOnRetry, doAnyway } = wrapper;
  if (!preferences().get('isLoggedIn') || appException.type === AppExceptionType.uncaught) return;
  const { subject: title } = appException;
  const isRejected = appException instanceof RejectedException;
  if (isRejected && !title) return showRejection(appException.generalServerMessage);
  const message = failureMessage(appException);
  if (!isRejected && doOnRetry && isTemporary(appException)) {
    const decision = resendDecision(appException, doAnyway);
    return offerRetry(message, doOnRetry, { title, outlivesPage: isLate, ...decision });
  }
  const fullMessage = [title, message].filter(Boolean).join('\n\n');
  const dialog = AppPopupInfo.confirmDialog({ message: fullMessage });
  await appNavigator().showDialog(dialog, { outlivesPage: isLate });
}

/** What only the user can decide: whether to send once more what may have arrived. */
function resendDecision(failure: AppException, sendAgain: (() => Promise<void>) | undefined) {
  if (!(failure instanceof UnresolvedSubmissionException) || !failure.decision)
    return { sendAgain };
  const { next, isUnverifiable, hint: loadHint } = failure.decision;
  return {
    sendAgain,
    loadHint,
    sendAgainTitle: next && `${text('send')}: ${next}`,
    // To ask again would find out nothing.
    onDismissed: isUnverifiable ? failure.onDismissed : undefined,
  };
}

/** Another attempt may well succeed. */
const isTemporary = (failure: AppException) =>
  failure instanceof OutcomeUnknownException ||
  (failure instanceof RemoteException && (failure.isConnectionError || failure.isServerError));

/** Says why something is not done; the service does not always give a reason. */
export function showRejection(reason = ''): void {
  appNavigator().showErrorSnackBar(reason || text('something_went_wrong'));
}

interface RetryDialogOptions extends Pick<PopupOptions, 'outlivesPage'> {
  /** What it is about. */
  readonly title?: string;
  readonly sendAgain?: () => Promise<void>;
  readonly sendAgainTitle?: string;
  /** Loads what the user should know before they send it again. */
  readonly loadHint?: () => Promise<string>;
  /** Given where there is nothing to try again, only to know. */
  readonly onDismissed?: () => void;
}

/** Says that something did not get through, and offers to try again, or to send it once more all the same. */
export async function offerRetry(
  message: string,
  retry: () => Promise<void>,
  { onDismissed, sendAgain, outlivesPage, ...shown }: RetryDialogOptions = {},
): Promise<void> {
  let retried: Promise<void> | undefined;
  const start = (action: () => Promise<void>) => () => {
    retried = action();
  };
  const sheet = AppPopupInfo.networkErrorBottomSheet({
    ...shown,
    message,
    // In some languages "OK" means "Yes", which would seem to send it.
    ...(onDismissed
      ? { retryTitle: text('close'), onRetryPressed: onDismissed }
      : { onRetryPressed: start(retry) }),
    onSendAgainPressed: sendAgain && start(sendAgain),
  });
  await appNavigator().showBottomSheet(sheet, { outlivesPage }).closed;
  return retried;
}

export const failureQueue = singleton(
  () => new FailureQueue(showFailure, () => preferences().get('user_id')),
);
