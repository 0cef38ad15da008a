import type { AppException } from '#/core/failures/appException';
import { choice, held, nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import type { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { AppStartUpEntity } from '#/models/home/records';
import { AppLanguage } from '#/models/language';

export class AppState extends record('AppState', {
  languageCode: choice(AppLanguage).or(AppLanguage.en),
  appStartUpEntity: nested(AppStartUpEntity),
  areFiguresLoading: truth(),
  /** Why the figures have not come. */
  loadFailure: held<AppException>(),
  /** What the welcome page says: why the user was signed out, or why a sign-in link has failed. */
  onPageError: text(),
  /** A sign-in by a link is on its way. */
  isLoading: truth(),
}) {}

/** The app has opened its stores: what they hold decides how it looks. */
export class AppInitiated extends record('AppInitiated', {}) {}

export class AppLanguageChanged extends record('AppLanguageChanged', {
  languageCode: choice(AppLanguage).or(AppLanguage.en),
  /** Chosen by a signed-in user, whose other devices follow. */
  isOnlineChange: truth(),
}) {}

/** A link that ends a single sign-on, with a token or with the address that gives one. */
export class AppDeeplinkReceived extends record('AppDeeplinkReceived', {
  baseUrl: text(),
  ssoToken: text().secret(),
  ssoURL: text().secret(),
}) {}

export class FCMInitiated extends record('FCMInitiated', { fcmToken: text().secret() }) {}

export class ForceLogoutButtonPressed extends record('ForceLogoutButtonPressed', {
  /** The backend has ended the session already, and the sign-in page shows. */
  softLoggedOut: truth(),
  /** The user can't stay in any case; otherwise the backend has to agree. */
  mustLeave: truth(),
  /** What the welcome page says about it. */
  farewell: text(),
}) {}

/** The home page wants the newest figures. */
export class FeedPageAppStartUpEvent extends record('FeedPageAppStartUpEvent', {
  /** Those that show stay until then, and for good if nothing comes. */
  isQuiet: truth(),
}) {}

export type AppEvent =
  | AppInitiated
  | AppLanguageChanged
  | AppDeeplinkReceived
  | FCMInitiated
  | ForceLogoutButtonPressed
  | FeedPageAppStartUpEvent;

/** The app's holder, as the handlers of its events take it. */
export type AppHolder = BaseFeatureBloc<AppState, AppEvent>;
