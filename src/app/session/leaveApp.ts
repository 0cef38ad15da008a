import { analyticsService } from '#/core/analytics/analyticsService';
import { pause } from '#/core/pause';
import { preferences } from '#/core/preferences/preferences';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { AppBloc } from '../appBloc';
import { AppState, type ForceLogoutButtonPressed } from '../appState';
import { signOut } from './signOut';

/** Ends the session and forgets its user, once the backend has agreed. */
export function leaveApp(bloc: AppBloc, { softLoggedOut }: ForceLogoutButtonPressed) {
  return bloc.runGuarded(async () => {
    await analyticsService().reset();
    if (!softLoggedOut && !(await signOut())) {
      return appNavigator().showErrorSnackBar(text('something_went_wrong'));
    }
    await forgetUser(bloc);
    if (softLoggedOut) return;
    await pause(1000);
    appNavigator().replaceAll([AppRouteInfo.login()]);
    // Answers that were still on their way may have been kept meanwhile.
    await forgetUser(bloc);
  });
}

/** Whoever uses the device next finds nothing of the user who leaves, in no store and no memory. */
async function forgetUser(bloc: AppBloc): Promise<void> {
  await preferences().clearSession();
  bloc.emit(new AppState({ languageCode: bloc.state.languageCode }));
  const { pictures } = await import('#/views/media/pictures');
  pictures().clear();
}
