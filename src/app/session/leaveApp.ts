import { analyticsService } from '#/core/analytics/analyticsService';
import { forgetWork } from '#/core/changes/home';
import { cookies, localNotifications } from '#/core/device';
import { pause } from '#/core/pause';
import { preferences } from '#/core/preferences/preferences';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { type AppHolder, AppState, type ForceLogoutButtonPressed } from '../appState';
import { attempt } from '../start/uncaughtErrors';
import { signOut } from './signOut';

/** Ends the session and forgets its user. */
export function leaveApp(bloc: AppHolder, event: ForceLogoutButtonPressed): Promise<void> {
  const { softLoggedOut, mustLeave, farewell } = event;
  const leave = async () => {
    await analyticsService().reset();
    if (!softLoggedOut && !(await (mustLeave ? sayGoodbye() : signOut()))) {
      return appNavigator().showErrorSnackBar(text('something_went_wrong'));
    }
    await forgetUser(bloc, farewell);
    if (softLoggedOut) return;
    forgetWork();
    await pause(1000);
    appNavigator().replaceAll([AppRouteInfo.login()]);
    // Answers that were still on their way may have been kept meanwhile.
    await forgetUser(bloc, farewell);
  };
  return bloc.runGuarded(leave, { showLoading: true });
}

/** Tells the backend that the session is over, but holds up the sign-out for three seconds at most. */
async function sayGoodbye(): Promise<true> {
  await Promise.race([signOut().catch(() => false), pause(3000)]);
  return true;
}

/**
 * Deletes everything of the user from the stores and from memory, so that the next user of the device finds
 * none of it.
 */
async function forgetUser(bloc: AppHolder, onPageError: string): Promise<void> {
  // What the device doesn't delete now goes at the next start.
  await attempt(() => preferences().clearSession());
  appNavigator().notice.clear();
  bloc.emit(new AppState({ languageCode: bloc.state.languageCode, onPageError }));
  await attempt(async () => (await import('#/views/media/pictures')).pictures().clear());
  await attempt(async () => (await import('#/shared/media/downloadFile')).forgetFiles());
  await attempt(() => localNotifications().clear());
  await attempt(() => cookies().clear());
}
