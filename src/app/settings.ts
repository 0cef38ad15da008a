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
import type { AppHolder, AppLanguageChanged } from './appState';
import { isReloading } from './start/isReloading';

/** The app looks and speaks as it did when it was left. */
export async function readSettings(bloc: AppHolder): Promise<void> {
  const stored = preferences();
  const code = stored.get('languageCode');
  bloc.emit({ languageCode: findMember(AppLanguage, ({ localeCode }) => localeCode === code) });
  setColorScheme(stored.get('isDarkMode') ? 'dark' : 'system');
  await AppMessages.load(code);
}

export function changeLanguage(bloc: AppHolder, event: AppLanguageChanged): Promise<void> {
  const { languageCode, isOnlineChange } = event;
  const change = async () => {
    // The backend is told of the new language only once its texts have been loaded.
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
async function offerReload(bloc: AppHolder, event: AppLanguageChanged): Promise<void> {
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

/** What the backend has written comes in the new language only when the app asks anew. */
async function reloadPages(): Promise<void> {
  // Whatever was opened in this second would be lost.
  isReloading().set(true);
  await sleep(1000);
  const isLoggedIn = preferences().get('isLoggedIn');
  appNavigator().replaceAll([isLoggedIn ? AppRouteInfo.branding() : AppRouteInfo.login()]);
  isReloading().set(false);
}

/**
 * Fetches the texts of a language; the app turns to it when the given function is called. What is to
 * be seen next can be opened in the same step, so that no page is built anew only to be left.
 */
export async function prepareLanguage(
  bloc: AppHolder,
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

/** The toolkit would leave a sheet behind whose view is built anew while it still moves. */
async function closePopups(): Promise<void> {
  const { popups } = appNavigator();
  popups.closeAbove(0);
  const areGone = popups.rendered.waitUntil((drawn) => drawn.length === 0);
  // In a hidden browser tab animations don't run, so this would never end.
  await Promise.race([areGone, sleep(1000)]);
}
