import { RemoteException } from '#/core/failures/remoteException';
import { queryCache } from '#/core/operations/queryCache';
import { deleteOtherUsersData } from '#/core/outbox/unsentData';
import { preferences } from '#/core/preferences/preferences';
import { loadUserDetails } from '#/models/account/currentUser';
import { languageOfCode } from '#/models/language';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { AppStateBloc } from '../appState';
import { openPendingLink } from '../links/openAfterStart';
import { prepareLanguage } from '../settings';
import { identifyUser } from './identifyUser';
import { restorePhotos } from './restorePhotos';
import { resumeSubmissions } from './resumeSubmissions';

/** Loads the signed-in user, and shows the main page in their language. */
export async function openMainPage(bloc: AppStateBloc): Promise<void> {
  const { languagePreference } = await loadUserDetails();
  deleteOtherUsersData();
  void identifyUser();
  // A language chosen before the sign-in applies only to this device, because the user wasn't known then.
  const isChosenBeforeSignIn = preferences().get('is_language_chosen');
  const language = isChosenBeforeSignIn
    ? bloc.state.languageCode
    : languageOfCode(languagePreference);
  if (language !== bloc.state.languageCode) queryCache().clear();
  // If the texts can't be loaded, keep the current language.
  const applyLanguage = await prepareLanguage(bloc, language).catch(() => () => {});
  applyLanguage();
  appNavigator().replaceAll([AppRouteInfo.main()]);
  void openPendingLink();
  restorePhotos();
  void resumeSubmissions(bloc);
}

/**
 * Opens the main page right after a sign-in. If the user can't be loaded, the session is deleted, so that
 * another account can sign in. After a connection error it is kept, so that the user can retry without
 * signing in again.
 */
export async function openMainPageAfterSignIn(bloc: AppStateBloc): Promise<void> {
  try {
    await openMainPage(bloc);
  } catch (failure) {
    const isConnectionLost = failure instanceof RemoteException && failure.isConnectionError;
    if (!isConnectionLost) {
      await preferences().set('isLoggedIn', false);
      await preferences().remove('app_cookie');
    }
    throw failure;
  }
}
