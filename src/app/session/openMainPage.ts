import { RemoteException } from '#/core/failures/remoteException';
import { queryCache } from '#/core/operations/queryCache';
import { drafts } from '#/core/outbox/unsentData';
import { preferences } from '#/core/preferences/preferences';
import { loadUserDetails } from '#/models/account/currentUser';
import { languageOfCode } from '#/models/language';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { AppHolder } from '../appState';
import { openPendingLink } from '../links/openAfterStart';
import { prepareLanguage } from '../settings';
import { identifyUser } from './identifyUser';
import { restorePhotos } from './restorePhotos';
import { resumeSubmissions } from './resumeSubmissions';

/** Learns who has signed in, and shows the main page in their language. */
export async function openMainPage(bloc: AppHolder): Promise<void> {
  const { languagePreference } = await loadUserDetails();
  drafts().deleteOtherUsersDrafts();
  void identifyUser();
  // What was chosen on the welcome page holds for this device alone: it was not known yet who would sign
  // in.
  const isChosen = preferences().get('is_language_chosen');
  const language = isChosen ? bloc.state.languageCode : languageOfCode(languagePreference);
  if (language !== bloc.state.languageCode) queryCache().clear();
  // Without its texts the app keeps the language that it has.
  const applyLanguage = await prepareLanguage(bloc, language).catch(() => () => {});
  applyLanguage();
  appNavigator().replaceAll([AppRouteInfo.main()]);
  void openPendingLink();
  restorePhotos();
  void resumeSubmissions(bloc);
}

/**
 * The same right after a sign-in. An account whose user can't be learnt doesn't stand in the way of
 * another one; what was only lost on its way can be tried again without signing in anew.
 */
export async function openMainPageAfterSignIn(bloc: AppHolder): Promise<void> {
  try {
    await openMainPage(bloc);
  } catch (failure) {
    const isLost = failure instanceof RemoteException && failure.isConnectionError;
    if (!isLost) {
      await preferences().set('isLoggedIn', false);
      await preferences().remove('app_cookie');
    }
    throw failure;
  }
}
