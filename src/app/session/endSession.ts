import { analyticsService } from '#/core/analytics/analyticsService';
import { cookies, localNotifications } from '#/core/device';
import { deleteUnsentData, submissionStore } from '#/core/outbox/unsentData';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { AppState, type AppStateBloc, type ForceLogoutButtonPressed } from '../appState';
import { runOptionalStep } from '../start/uncaughtErrors';
import { signOut } from './signOut';

export function endSession(bloc: AppStateBloc, event: ForceLogoutButtonPressed): Promise<void> {
  const { softLoggedOut, mustLeave, farewell } = event;
  const leave = async () => {
    await analyticsService().reset();
    if (!softLoggedOut && !(await (mustLeave ? reportSignOut() : signOut()))) {
      return appNavigator().showErrorSnackBar(text('something_went_wrong'));
    }
    if (!softLoggedOut) deleteUnsentData();
    await deleteUserData(bloc, farewell);
    // Keep the submissions, because the same user can sign in again. Their outcomes are shown then.
    if (softLoggedOut) return submissionStore().releaseAll();
    await sleep(1000);
    appNavigator().replaceAll([AppRouteInfo.login()]);
    // Late responses may have been stored in the meantime.
    await deleteUserData(bloc, farewell);
  };
  return bloc.runGuarded(leave, { showLoading: true });
}

/** Reports the sign-out to the backend, but waits for at most 3 seconds. */
async function reportSignOut(): Promise<true> {
  await Promise.race([signOut().catch(() => false), sleep(3000)]);
  return true;
}

/** Deletes all data of the user from storage and memory, so that another user of the device can't see it. */
async function deleteUserData(bloc: AppStateBloc, onPageError: string): Promise<void> {
  // If the session can't be deleted, the next start of the app deletes it.
  await runOptionalStep(() => preferences().clearSession());
  appNavigator().toast.clear();
  bloc.emit(new AppState({ languageCode: bloc.state.languageCode, onPageError }));
  await runOptionalStep(async () =>
    (await import('#/views/media/sharedPictures')).sharedPictures().clear(),
  );
  await runOptionalStep(async () =>
    (await import('#/shared/media/downloadFile')).deleteStoredFiles(),
  );
  await runOptionalStep(() => localNotifications().clear());
  await runOptionalStep(() => cookies().clear());
}
