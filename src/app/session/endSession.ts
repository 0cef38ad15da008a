import { analyticsService } from '#/core/analytics/analyticsService';
import { cookies, downloads, localNotifications } from '#/core/device';
import { deleteUnsentData, whenSubmissionsSettled } from '#/core/outbox/unsentData';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { waitForFirstHistoryEntry } from '#/navigation/browserHistory';
import type { AppStateBloc, ForceLogoutButtonPressed } from '../appState';
import { isReloading } from '../start/isReloading';
import { restartApp } from '../start/restartApp';
import { runOptionalStep } from '../start/uncaughtErrors';
import { signOut } from './signOut';

/** Signs the user out, and deletes everything that they haven't sent. */
export function endSession(bloc: AppStateBloc, event: ForceLogoutButtonPressed): Promise<void> {
  const { mustLeave, farewell } = event;
  const leave = async () => {
    await waitForSubmissions();
    if (!(await (mustLeave ? reportSignOut() : signOut()))) {
      return appNavigator().showErrorSnackBar(text('something_went_wrong'));
    }
    deleteUnsentData();
    await restartWithoutUser(bloc, farewell);
  };
  return bloc.runGuarded(leave, { showLoading: true });
}

/** Reports the sign-out to the backend, but waits for at most 3 seconds. */
async function reportSignOut(): Promise<true> {
  await Promise.race([signOut().catch(() => false), sleep(3000)]);
  return true;
}

/**
 * Leaves a session that the backend has ended. Drafts and submissions stay, because the same user can sign in
 * again.
 */
export async function leaveExpiredSession(bloc: AppStateBloc): Promise<void> {
  hidePages();
  await waitForSubmissions();
  await restartWithoutUser(bloc, text('session_ended'));
}

/**
 * Waits for the responses to payments and other submissions, but for at most 5 seconds. A restart would abort
 * them.
 */
const waitForSubmissions = () => Promise.race([whenSubmissionsSettled(), sleep(5000)]);

/**
 * Deletes the user's data and restarts the app. Late responses, timers and everything else in memory end with
 * the page, so that the next user can't see them.
 * @param message explains to the user why they were signed out
 */
async function restartWithoutUser(bloc: AppStateBloc, message: string): Promise<void> {
  hidePages();
  bloc.emit({ onPageError: message });
  await deleteUserData();
  // The old page may still store a late response. The new one deletes it.
  await runOptionalStep(() => preferences().set('is_signing_out', true));
  await waitForFirstHistoryEntry();
  // If the session expires during a sign-out, this runs twice. The last message counts.
  restartApp(bloc.state.onPageError);
}

/** Shows only the launch screen until the app has restarted, and ignores taps. */
function hidePages(): void {
  isReloading().set(true);
  appNavigator().replaceAll([AppRouteInfo.branding()]);
}

/** Deletes all data of the user from the device. */
export async function deleteUserData(): Promise<void> {
  await runOptionalStep(() => analyticsService().reset());
  // If the session can't be deleted, the next start of the app deletes it.
  await runOptionalStep(() => preferences().clearSession());
  await runOptionalStep(() => downloads().clear());
  await runOptionalStep(() => localNotifications().clear());
  await runOptionalStep(() => cookies().clear());
}
