import { AppExceptionType } from '#/core/failures/appException';
import type { AppExceptionWrapper } from '#/core/failures/appExceptionWrapper';
import { ExceptionMessageMapper } from '#/core/failures/exceptionMessageMapper';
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
 * Tells the user what went wrong: a lost connection can be tried again, everything else is confirmed.
 * The pages before the sign-in tell their failures themselves.
 */
async function showFailure(wrapper: AppExceptionWrapper): Promise<void> {
  const { appException, doOnRetry } = wrapper;
  if (!preferences().get('isLoggedIn') || appException.type === AppExceptionType.uncaught) return;
  if (appException instanceof RemoteException && appException.isConnectionTrouble) {
    let retried: Promise<void> | undefined;
    const onRetryPressed = () => {
      retried = doOnRetry?.();
    };
    const message = text('no_internet_message');
    const sheet = AppPopupInfo.networkErrorBottomSheet({ message, onRetryPressed });
    await appNavigator().showBottomSheet(sheet);
    return retried;
  }
  const message = wrapper.overrideMessage ?? messageOf(appException);
  await appNavigator().showDialog(AppPopupInfo.confirmDialog({ message }));
}

export const failureQueue = single(() => new FailureQueue(showFailure));
