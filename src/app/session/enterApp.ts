import { drafts } from '#/core/changes/home';
import { RemoteException } from '#/core/failures/remoteException';
import { sharedAnswers } from '#/core/operations/sharedAnswers';
import { preferences } from '#/core/preferences/preferences';
import { loadUserDetails } from '#/models/account/currentUser';
import { languageOfCode } from '#/models/language';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { AppHolder } from '../appState';
import { arrive } from '../links/openWhenStarted';
import { prepareLanguage } from '../settings';
import { identifyUser } from './identifyUser';
import { followLatePhotos } from './latePhotos';
import { recallChanges } from './recallChanges';

/** Learns who has signed in, and shows the main page in their language. */
export async function enterApp(bloc: AppHolder): Promise<void> {
  const { languagePreference } = await loadUserDetails();
  drafts().forgetOthers();
  void identifyUser();
  // What was chosen on the welcome page holds for this device alone: it was not known yet who would sign
  // in.
  const isChosen = preferences().get('is_language_chosen');
  const language = isChosen ? bloc.state.languageCode : languageOfCode(languagePreference);
  if (language !== bloc.state.languageCode) sharedAnswers().forget();
  // Without its texts the app keeps the language that it has.
  const speak = await prepareLanguage(bloc, language).catch(() => () => {});
  speak();
  appNavigator().replaceAll([AppRouteInfo.main()]);
  void arrive();
  followLatePhotos();
  void recallChanges(bloc);
}

/**
 * The same right after a sign-in. An account whose user can't be learnt doesn't stand in the way of
 * another one; what was only lost on its way can be tried again without signing in anew.
 */
export async function enterAfterSignIn(bloc: AppHolder): Promise<void> {
  try {
    await enterApp(bloc);
  } catch (failure) {
    const isLost = failure instanceof RemoteException && failure.isConnectionTrouble;
    if (!isLost) {
      await preferences().set('isLoggedIn', false);
      await preferences().remove('app_cookie');
    }
    throw failure;
  }
}
