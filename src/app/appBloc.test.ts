/*
 * Tests how the app's bloc handles sign-out, expired sessions, sign-in links, languages and the
 * start-up data. Except for the payment test, each one prepares replies in a `MemoryBackend`, adds
 * events to `appBloc()` and then checks what has changed in preferences, pages, messages or
 * requests. A restart is only recorded, so a test can continue after it and check what late work
 * does.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { browser, cookies, downloads, localNotifications } from '#/core/device';
import { resetServices } from '#/core/locator/services';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { queryCache } from '#/core/operations/queryCache';
import { Draft } from '#/core/outbox/draft';
import { orphanedPresses } from '#/core/outbox/orphanedPresses';
import { createPress, runSubmission } from '#/core/outbox/runSubmission';
import { submission } from '#/core/outbox/submission';
import { drafts, releaseUnsentData } from '#/core/outbox/unsentData';
import { AppPreferences, UNSENT_DATA_PREFIX } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { LocalObjectStore, localObjectStore } from '#/core/store/localObjectStore';
import { AppMessages } from '#/messages/appMessages';
import { AppLanguage } from '#/models/language';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { memoryStore } from '#/platform/keyValueStore';
import { memoryExternalApps } from '#/platform/memory/externalApps';
import { memoryLocalNotifications } from '#/platform/memory/messages';
import { memoryObjectFiles } from '#/platform/objectFiles';
import { appBloc } from './appBloc';
import {
  AppDeeplinkReceived,
  AppLanguageChanged,
  FeedPageAppStartUpEvent,
  ForceLogoutButtonPressed,
} from './appState';
import { leaveExpiredSession } from './session/endSession';

/**
 * Receives the calls of `location.replace`. As the page isn't really replaced, code that is still
 * running when the app restarts goes on, as the tests of late responses need.
 */
const restart = vi.fn();
vi.stubGlobal('location', { replace: restart });
vi.stubGlobal('history', {});
// The mock is shared by all tests, so earlier restarts would otherwise count in
// `toHaveBeenCalledOnce`. `void` matters: `mockClear` returns the mock, and Vitest would call a
// returned function as cleanup after the test.
beforeEach(() => void restart.mockClear());

const pages = () => appNavigator().root.pages.value.map(({ route }) => route.variant);

it('shows an error and changes nothing if the backend rejects a sign-out or a language', async () => {
  // One reply serves both requests, as it contains a failure flag for each of them.
  const rejection = jsonReply({ success: 0, data: { updateLanguagePreference: false } });
  new MemoryBackend({ '/logout': rejection, update_language_preference: rejection });
  await preferences().set('isLoggedIn', true);

  await appBloc().add(new ForceLogoutButtonPressed());
  expect(appNavigator().toast.value?.kind).toBe('error');
  expect(preferences().get('isLoggedIn')).toBe(true);

  // Otherwise the message about the sign-out would satisfy the next check even if the language
  // change showed none.
  appNavigator().toast.clear();
  const french = { languageCode: AppLanguage.fr, isOnlineChange: true };
  await appBloc().add(new AppLanguageChanged(french));
  expect(appNavigator().toast.value?.kind).toBe('error');
  expect(preferences().get('languageCode')).toBe('en');
});

it('deletes cookies, opened files and notifications when the session ends', async () => {
  new MemoryBackend({});
  const clear = vi.fn(async () => {});
  cookies.replace({ clear });
  const { stored: storedFiles, downloads: files } = memoryExternalApps();
  downloads.replace(files);
  // Leaves a file behind, and then a notification, so that the session has something to delete
  // when it ends.
  await files.storeAndOpen(new Blob(), 'salaries.pdf');
  const shownNotifications = memoryLocalNotifications();
  localNotifications.replace(shownNotifications);
  await shownNotifications.show({ title: 'Maya thanks you', body: '', payload: '' });

  await appBloc().add(new ForceLogoutButtonPressed());
  expect(clear).toHaveBeenCalledOnce();
  // Joins both lists, so that a failure shows whatever was left over.
  expect([...storedFiles, ...shownNotifications.shown]).toEqual([]);
});

it('can use a sign-in link again after an error, and then applies the user’s language', async () => {
  const user = { employee_user_id: 42, language_preference: 'fr-ca' };
  const failedReply = jsonReply({ error: { message: 'Not now' } }, { status: 500 });
  const acceptedReply = jsonReply({ success: 1 }, { cookies: ['a_t=1'] });
  // The replies in the array are used in turn: the first attempt fails and the second succeeds.
  // The tracker fails throughout, which must not prevent the sign-in.
  new MemoryBackend({
    '/mobile-saml-validate': [failedReply, acceptedReply],
    get_user_details: jsonReply({ data: { user_details: user } }),
    tracker: failedReply,
  });
  browser.replace(memoryExternalApps().browser);
  localObjectStore.replace(new LocalObjectStore(memoryObjectFiles()));
  // Opens two pages, so that the test notices whether the failed link returns to the first one.
  appNavigator().replaceAll([AppRouteInfo.login(), AppRouteInfo.loginWithPassword()]);
  const link = new AppDeeplinkReceived({
    baseUrl: 'https://acme.teams.morvane.example',
    ssoToken: 't1cket',
  });

  await appBloc().add(link);
  expect(appBloc().state).toMatchObject({ isLoading: false, onPageError: 'Not now' });
  expect(pages()).toEqual(['login']);
  // Starts counting after the failed attempt, so the single call belongs to the successful
  // sign-in.
  const clearCache = vi.spyOn(queryCache(), 'clear');
  await appBloc().add(link);
  expect(pages()).toEqual(['main']);
  expect(clearCache).toHaveBeenCalledOnce();
  // The backend writes "fr-ca" and the texts use the tag "fr-CA". The preference keeps the
  // backend's spelling.
  expect(AppMessages.current.tag).toBe('fr-CA');
  expect(preferences().get('server_languageCode')).toBe('fr-ca');
});

it('keeps the balance if a response contains none', async () => {
  // Creates two replies, one with 7 points and one with null instead of the start-up data. After
  // the second, both the state and the stored balance must still be 7.
  const replies = [{ points: '7' }, null].map((getAppStartUpData) =>
    jsonReply({ data: { getAppStartUpData } }),
  );
  new MemoryBackend({ app_start_up_data: replies });
  await appBloc().add(new FeedPageAppStartUpEvent());
  await appBloc().add(new FeedPageAppStartUpEvent());
  expect(appBloc().state.appStartUpEntity.points).toBe('7');
  expect(preferences().get('userRedeemPoints')).toBe('7');
});

it('deletes drafts on sign-out, and late responses after the restart', async () => {
  new MemoryBackend({ '/logout': jsonReply({ success: 1 }) });
  const storedPreferences = preferences();
  await storedPreferences.set('isLoggedIn', true);
  await storedPreferences.set('user_id', 'ana');
  const draft = new Draft(drafts(), { key: 'a comment' });
  draft.open();
  draft.save('"Well do"');
  // Isn't awaited yet, because the test has to look at the storage in the middle of the sign-out.
  const signOut = appBloc().add(new ForceLogoutButtonPressed());
  await vi.waitFor(() => expect(storedPreferences.get('isLoggedIn')).toBe(false));
  // The user may close the app now.
  const { plainStore } = storedPreferences;
  expect(plainStore.keys().filter((key) => key.startsWith(UNSENT_DATA_PREFIX))).toEqual([]);
  await signOut;
  expect(restart).toHaveBeenCalledOnce();
  // Acts as a late response that writes through the old preferences. Opening new ones on the same
  // store then shows that the value wasn't kept.
  await storedPreferences.set('userBalancePoints', '7');
  const userData = { listUserDetails: async () => [], clearUserDetails: async () => {} };
  const nextPreferences = await AppPreferences.open(plainStore, memoryStore(), userData);
  expect(nextPreferences.get('userBalancePoints')).toBe('');
});

it('waits for a payment before it restarts after an expired session, and does not repeat it', async () => {
  const sentNames: string[] = [];
  // Is replaced as soon as the payment is sent, so that the test decides when the response
  // arrives.
  let respond = () => {};
  const payment = submission({
    kind: 'payment',
    // The input is its own key, so a second "lunch" counts as the same payment.
    dedupeKey: (name: string) => name,
    name: (name) => name,
    async send(name) {
      sentNames.push(name);
      await new Promise<void>((resolve) => {
        respond = resolve;
      });
      return { message: 'Paid' };
    },
  });
  const storedPreferences = preferences();
  await storedPreferences.set('user_id', 'ana');
  const firstAttempt = runSubmission(createPress(payment), payment, 'lunch').catch(() => {});
  // The session may end only once the payment is under way. Before that, there would be nothing to
  // wait for.
  await vi.waitFor(() => expect(sentNames).toEqual(['lunch']));
  const sessionLeft = leaveExpiredSession(appBloc());
  await storedPreferences.clearSession();
  // The session's data is already cleared at this point, but the unanswered payment still holds
  // back the restart.
  expect(restart).not.toHaveBeenCalled();
  respond();
  await Promise.all([firstAttempt, sessionLeft]);
  expect(restart).toHaveBeenCalledOnce();

  // Imitates the next start of the app: the services are created anew, while the stored
  // preferences remain, and the same user signs in again.
  releaseUnsentData();
  resetServices();
  preferences.replace(storedPreferences);
  await storedPreferences.set('user_id', 'ana');
  // The record of the first payment has outlived the restart. It is what allows the next attempt
  // to be recognised.
  expect(orphanedPresses([payment])).toHaveLength(1);
  // The second attempt ends with a question to the user instead of a request, so the list of sent
  // names doesn't grow.
  await expect(runSubmission(createPress(payment), payment, 'lunch')).rejects.toMatchObject({
    decision: { question: 'already_went_through' },
  });
  expect(sentNames).toEqual(['lunch']);
});

it('sends a new language to the backend only if its texts are loaded and the user is signed in', async () => {
  const backend = new MemoryBackend({
    update_language_preference: jsonReply({ data: { updateLanguagePreference: true } }),
    get_user_details: jsonReply({ data: { user_details: { language_preference: 'en' } } }),
  });
  // Fails only once, as if the texts couldn't be downloaded. Later calls reach the real method.
  vi.spyOn(AppMessages, 'prepare').mockRejectedValueOnce(new TypeError('Not fetched'));
  const selectedLanguage = { languageCode: AppLanguage.fr };
  await appBloc().add(new AppLanguageChanged({ ...selectedLanguage, isOnlineChange: true }));
  expect(backend.requests).toEqual([]);
  expect(appNavigator().popups.top?.info.variant).toBe('networkErrorBottomSheet');
  appNavigator().popups.rendered.set([]);

  // Without `isOnlineChange`, the choice stays on the device.
  await appBloc().add(new AppLanguageChanged(selectedLanguage));
  expect(backend.requests).toEqual([]);
  // The backend reports "en" for this user, but the language chosen on the device wins, also when
  // the main page opens a second time.
  await appBloc().openMainPage();
  expect(AppMessages.current.tag).toBe('fr');
  await appBloc().openMainPage();
  expect(AppMessages.current.tag).toBe('fr');
  const paths = backend.requests.map(({ url }) => url.pathname);
  expect(paths.filter((path) => path.includes('update_language_preference'))).toEqual([]);
});
