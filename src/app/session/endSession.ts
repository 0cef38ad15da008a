import { analyticsService } from '#/core/analytics/analyticsService';
import { cookies, localNotifications } from '#/core/device';
import { deleteUnsentData } from '#/core/outbox/unsentData';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { type AppHolder, AppState, type ForceLogoutButtonPressed } from '../appState';
import { runOptionalStep } from '../start/uncaughtErrors';
import { signOut } from './signOut';

/** Ends the session and forgets its user. */
export function endSession(bloc: AppHolder, event: ForceLogoutButtonPressed): Promise<void> {
  const { softLoggedOut, mustLeave, farewell } = event;
  const leave = async () => {
    await analyticsService().reset();
    if (!softLoggedOut && !(await (mustLeave ? reportSignOut() : signOut()))) {
      return appNavigator().showErrorSnackBar(text('something_went_wrong'));
    }
    await deleteUserData(bloc, farewell);
    if (softLoggedOut) return;
    deleteUnsentData();
    await sleep(1000);
    appNavigator().replaceAll([AppRouteInfo.login()]);
    // Answers that were still on their way may have been kept meanwhile.
    await deleteUserData(bloc, farewell);
  };
  return bloc.runGuarded(leave, { showLoading: true });
}

/** Tells the backend that the session is over, but holds up the sign-out for three seconds at most. */
async function reportSignOut(): Promise<true> {
  await Promise.race([signOut().catch(() => false), sleep(3000)]);
  return true;
}

/**
 * Deletes everything of the user from the stores and from memory, so that the next user of the device finds
 * none of it.
 */
async function deleteUserData(bloc: AppHolder, onPageError: string): Promise<void> {
  // What the device doesn't delete now goes at the next start.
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
