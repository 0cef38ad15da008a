import { type AppException, AppExceptionType } from '#/core/failures/appException';
import type { AppExceptionWrapper } from '#/core/failures/appExceptionWrapper';
import { ExceptionMessageMapper } from '#/core/failures/exceptionMessageMapper';
import { OutcomeUnknown, Unsettled } from '#/core/failures/outcomeUnknown';
import { Refusal } from '#/core/failures/refusal';
import { RemoteException } from '#/core/failures/remoteException';
import { single } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';
import { FailureQueue } from '#/core/state/failureQueue';
import { text } from '#/messages/text';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from './appNavigator';

const messages = new ExceptionMessageMapper(text);

/** What the user reads about a failure. */
export const messageOf = messages.map.bind(messages);

/**
 * Tells the user what went wrong: what was lost on the way can be tried again, a refusal is read in
 * passing, everything else is confirmed. The pages before the sign-in tell their failures themselves.
 */
async function showFailure(wrapper: AppExceptionWrapper): Promise<void> {
  const { appException, doOnRetry, doAnyway } = wrapper;
  if (!preferences().get('isLoggedIn') || appException.type === AppExceptionType.uncaught) return;
  const { subject: title } = appException;
  const message = messageOf(appException);
  if (appException instanceof Refusal) {
    const reason = appException.generalServerMessage || text('something_went_wrong');
    return showRefusal(title ? `${title}: ${reason}` : reason);
  }
  if (doOnRetry && mayPass(appException)) {
    return offerRetry(message, doOnRetry, { title, ...decisionIn(appException, doAnyway) });
  }
  const whole = [title, message].filter(Boolean).join('\n\n');
  await appNavigator().showDialog(AppPopupInfo.confirmDialog({ message: whole }));
}

/** What only the user can decide: whether to send once more what may have arrived. */
function decisionIn(failure: AppException, sendAgain: (() => Promise<void>) | undefined) {
  if (!(failure instanceof Unsettled) || !failure.decision) return { sendAgain };
  const { next, isBeyondProof, hint: loadHint } = failure.decision;
  return {
    sendAgain,
    loadHint,
    sendAgainTitle: next && `${text('send')}: ${next}`,
    // To ask again would find out nothing.
    onRead: isBeyondProof ? failure.onRead : undefined,
  };
}

/** Another attempt may well succeed. */
const mayPass = (failure: AppException) =>
  failure instanceof OutcomeUnknown ||
  (failure instanceof RemoteException && (failure.isConnectionTrouble || failure.isServerTrouble));

/** Says why something is not done; the service does not always give a reason. */
export function showRefusal(reason = ''): void {
  appNavigator().showErrorSnackBar(reason || text('something_went_wrong'));
}

interface Decision {
  /** What it is about. */
  readonly title?: string;
  readonly sendAgain?: () => Promise<void>;
  readonly sendAgainTitle?: string;
  /** Loads what the user should know before they send it again. */
  readonly loadHint?: () => Promise<string>;
  /** Given where there is nothing to try again, only to know. */
  readonly onRead?: () => void;
}

/** Says that something did not get through, and offers to try again, or to send it once more all the same. */
export async function offerRetry(
  message: string,
  retry: () => Promise<void>,
  { onRead, sendAgain, ...shown }: Decision = {},
): Promise<void> {
  let retried: Promise<void> | undefined;
  const start = (act: () => Promise<void>) => () => {
    retried = act();
  };
  const sheet = AppPopupInfo.networkErrorBottomSheet({
    ...shown,
    message,
    // In some languages "OK" means "Yes", which would seem to send it.
    ...(onRead
      ? { retryTitle: text('close'), onRetryPressed: onRead }
      : { onRetryPressed: start(retry) }),
    onSendAgainPressed: sendAgain && start(sendAgain),
  });
  await appNavigator().showBottomSheet(sheet).closed;
  return retried;
}

export const failureQueue = single(
  () => new FailureQueue(showFailure, () => preferences().get('user_id')),
);
