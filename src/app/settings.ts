import { connectivityChecker } from '#/core/network/connectivityChecker';
import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { findMember } from '#/core/records/enumeration';
import { sleep } from '#/core/sleep';
import { AppMessages } from '#/messages/appMessages';
import { text } from '#/messages/text';
import { updateLanguagePreference } from '#/models/account/operations';
import { AppLanguage } from '#/models/language';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { offerRetry } from '#/navigation/failureDisplay';
import { reloadIfOnline } from '#/navigation/reloadIfOnline';
import { setColorScheme } from '#/views/theme/colorScheme';
import type { AppLanguageChanged, AppStateBloc } from './appState';
import { isReloading } from './start/isReloading';

/** Applies the stored language and color scheme. */
export async function readSettings(bloc: AppStateBloc): Promise<void> {
  const storedPreferences = preferences();
  const code = storedPreferences.get('languageCode');
  bloc.emit({ languageCode: findMember(AppLanguage, ({ localeCode }) => localeCode === code) });
  setColorScheme(storedPreferences.get('isDarkMode') ? 'dark' : 'system');
  await AppMessages.load(code);
}

export function changeLanguage(bloc: AppStateBloc, event: AppLanguageChanged): Promise<void> {
  const { languageCode, isOnlineChange } = event;
  const change = async () => {
    // Load the texts first, so that the backend doesn't store a language that the app can't show.
    const applyLanguage = await prepareLanguage(bloc, languageCode).catch(() => undefined);
    if (!applyLanguage) return void offerReload(bloc, event);
    if (!(await saveChoice(event))) return;
    applyLanguage();
    if (isOnlineChange) await reloadPages();
  };
  return bloc.runGuarded(change, { showLoading: true });
}

/** Returns whether the backend has accepted the language. One chosen before the sign-in is only stored here. */
async function saveChoice({ languageCode, isOnlineChange }: AppLanguageChanged): Promise<boolean> {
  if (isOnlineChange && !(await run(updateLanguagePreference, languageCode))) {
    appNavigator().showErrorSnackBar(text('something_went_wrong'));
    return false;
  }
  await preferences().set('is_language_chosen', !isOnlineChange);
  return true;
}

/** Shows that the texts couldn't be loaded. The next attempt reloads the app in the chosen language. */
async function offerReload(bloc: AppStateBloc, event: AppLanguageChanged): Promise<void> {
  const save = async () => {
    const isSaved = await saveChoice(event);
    if (isSaved) await storeLanguage(event.languageCode);
    return isSaved;
  };
  const retry = async () => {
    if (!(await reloadIfOnline(save))) await bloc.add(event);
  };
  const isOnline = await connectivityChecker().isConnected();
  const message = text(isOnline ? 'something_went_wrong' : 'no_internet_message');
  await offerRetry(message, () => bloc.runGuarded(retry, { showLoading: true }));
}

const storeLanguage = ({ localeCode, serverCode }: AppLanguage) =>
  preferences().setAll({ languageCode: localeCode, server_languageCode: serverCode });

/** Reloads all pages, because texts from the backend are still in the old language. */
async function reloadPages(): Promise<void> {
  // Block the app for this second, since anything opened now would be closed.
  isReloading().set(true);
  await sleep(1000);
  const isLoggedIn = preferences().get('isLoggedIn');
  appNavigator().replaceAll([isLoggedIn ? AppRouteInfo.branding() : AppRouteInfo.login()]);
  isReloading().set(false);
}

/**
 * Loads the texts of a language. Returns a function that switches the app to it, so that the caller can open
 * the next page at the same time, and the current one isn't rendered again.
 */
export async function prepareLanguage(
  bloc: AppStateBloc,
  languageCode: AppLanguage,
): Promise<() => void> {
  const switchTexts = await AppMessages.prepare(languageCode.localeCode);
  await closePopups();
  return () => {
    if (!switchTexts()) return;
    bloc.emit({ languageCode });
    void storeLanguage(languageCode);
  };
}

/** Ionic doesn't remove a sheet whose view is remounted during its transition. */
async function closePopups(): Promise<void> {
  const { popups } = appNavigator();
  popups.closeAbove(0);
  const allClosed = popups.rendered.waitUntil((drawn) => drawn.length === 0);
  // Animations don't run in a hidden browser tab, so the promise might never resolve.
  await Promise.race([allClosed, sleep(1000)]);
}
