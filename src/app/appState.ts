import type { AppException } from '#/core/failures/appException';
import { boolean, enumMember, nested, reference, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import type { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { AppStartUpEntity } from '#/models/home/records';
import { AppLanguage } from '#/models/language';

export class AppState extends record('AppState', {
  languageCode: enumMember(AppLanguage).withDefault(AppLanguage.en),
  appStartUpEntity: nested(AppStartUpEntity),
  areFiguresLoading: boolean(),
  /** Why the figures have not come. */
  loadFailure: reference<AppException>(),
  /** What the welcome page says: why the user was signed out, or why a sign-in link has failed. */
  onPageError: string(),
  /** A sign-in by a link is on its way. */
  isLoading: boolean(),
}) {}

/** The app has opened its stores: what they hold decides how it looks. */
export class AppInitiated extends record('AppInitiated', {}) {}

export class AppLanguageChanged extends record('AppLanguageChanged', {
  languageCode: enumMember(AppLanguage).withDefault(AppLanguage.en),
  /** Chosen by a signed-in user, whose other devices follow. */
  isOnlineChange: boolean(),
}) {}

/** A link that ends a single sign-on, with a token or with the address that gives one. */
export class AppDeeplinkReceived extends record('AppDeeplinkReceived', {
  baseUrl: string(),
  ssoToken: string().secret(),
  ssoURL: string().secret(),
}) {}

export class FCMInitiated extends record('FCMInitiated', { fcmToken: string().secret() }) {}

export class ForceLogoutButtonPressed extends record('ForceLogoutButtonPressed', {
  /** The backend has ended the session already, and the sign-in page shows. */
  softLoggedOut: boolean(),
  /** The user can't stay in any case; otherwise the backend has to agree. */
  mustLeave: boolean(),
  /** What the welcome page says about it. */
  farewell: string(),
}) {}

/** The home page wants the newest figures. */
export class FeedPageAppStartUpEvent extends record('FeedPageAppStartUpEvent', {
  /** Those that show stay until then, and for good if nothing comes. */
  isQuiet: boolean(),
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
