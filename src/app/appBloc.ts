/*
 * Routes the events of the app-wide state to the functions that carry them out. The constructor
 * registers one handler per event type, and most handlers receive the bloc itself so that they can
 * work on its state. Other modules reach the bloc through `appBloc()` and send it events with
 * `add`.
 */
import { singleton } from '#/core/locator/services';
import { run } from '#/core/operations/run';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { updateFcmToken } from '#/models/notifications/operations';
import {
  AppDeeplinkReceived,
  type AppEvent,
  AppInitiated,
  AppLanguageChanged,
  AppState,
  FCMInitiated,
  FeedPageAppStartUpEvent,
  ForceLogoutButtonPressed,
} from './appState';
import { endSession } from './session/endSession';
import { openMainPage } from './session/openMainPage';
import { signInWithLink } from './session/signInWithLink';
import { changeLanguage, readSettings } from './settings';
import { takeRestartMessage } from './start/restartApp';

/** The global state: the language, the signed-in user, and their balances. */
class AppBloc extends BaseFeatureBloc<AppState, AppEvent> {
  constructor() {
    // The message is part of the initial state, so it is there before the first event.
    super(new AppState({ onPageError: takeRestartMessage() }));
    this.on(AppInitiated, () => readSettings(this));
    this.on(AppLanguageChanged, (event) => changeLanguage(this, event));
    this.on(AppDeeplinkReceived, (link) => signInWithLink(this, link));
    this.on(FCMInitiated, ({ fcmToken }) =>
      this.runGuarded(() => run(updateFcmToken, { fcmToken }), { reportError: 'never' }),
    );
    this.on(ForceLogoutButtonPressed, (event) => endSession(this, event));
    // Ordinary and quiet loads share the key `figures`, so they count as the same load.
    this.on(FeedPageAppStartUpEvent, ({ isQuiet }) =>
      this.load(loadBalances, {
        loadingField: 'areFiguresLoading',
        reportError: false,
        latestOnlyKey: 'figures',
        isInBackground: isQuiet,
      }),
    );
  }

  /**
   * Inside the body, the name means the imported function, so the call doesn't recurse.
   */
  openMainPage(): Promise<void> {
    return openMainPage(this);
  }
}

/** Imported on demand, so that the sign-in pages don't load the code of the home page. */
async function loadBalances() {
  const { loadStartUpBalances } = await import('#/models/home/startUpBalances');
  return loadStartUpBalances();
}

export const appBloc = singleton(() => new AppBloc());
