import { single } from '#/core/locator/services';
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
import { enterApp } from './session/enterApp';
import { enterByLink } from './session/enterByLink';
import { leaveApp } from './session/leaveApp';
import { changeLanguage, readSettings } from './settings';

/** What lives as long as the app: its language, who uses it, and their figures. */
class AppBloc extends BaseFeatureBloc<AppState, AppEvent> {
  constructor() {
    super(new AppState());
    this.on(AppInitiated, () => readSettings(this));
    this.on(AppLanguageChanged, (event) => changeLanguage(this, event));
    this.on(AppDeeplinkReceived, (link) => enterByLink(this, link));
    this.on(FCMInitiated, ({ fcmToken }) =>
      this.runGuarded(() => run(updateFcmToken, { fcmToken }), { reportError: 'never' }),
    );
    this.on(ForceLogoutButtonPressed, (event) => leaveApp(this, event));
    this.on(FeedPageAppStartUpEvent, ({ isQuiet }) =>
      this.load(loadFigures, {
        busy: 'areFiguresLoading',
        reportError: false,
        newest: 'figures',
        isQuiet,
      }),
    );
  }

  /** Learns who has signed in, and shows the main page in their language. */
  enter(): Promise<void> {
    return enterApp(this);
  }
}

/** Imported only when it is needed: the sign-in pages do without the home page's code. */
async function loadFigures() {
  const { loadStartUpFigures } = await import('#/models/home/startUpFigures');
  return loadStartUpFigures();
}

export const appBloc = single(() => new AppBloc());
