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
  /** The error of the last attempt to load the balances. */
  loadFailure: reference<AppException>(),
  /** Shown on the welcome page: why the session has ended, or why a sign-in link has failed. */
  onPageError: string(),
  /** Whether a sign-in with a link is running. */
  isLoading: boolean(),
}) {}

/** Sent once the stored settings are available, such as the language and the color scheme. */
export class AppInitiated extends record('AppInitiated', {}) {}

export class AppLanguageChanged extends record('AppLanguageChanged', {
  languageCode: enumMember(AppLanguage).withDefault(AppLanguage.en),
  /** Whether to change the language on the user's other devices, too. Requires a session. */
  isOnlineChange: boolean(),
}) {}

/** A link that completes a single sign-on. It contains a token, or is the URL that returns the session. */
export class AppDeeplinkReceived extends record('AppDeeplinkReceived', {
  baseUrl: string(),
  ssoToken: string().secret(),
  ssoURL: string().secret(),
}) {}

export class FCMInitiated extends record('FCMInitiated', { fcmToken: string().secret() }) {}

export class ForceLogoutButtonPressed extends record('ForceLogoutButtonPressed', {
  /** Whether to sign out even if the backend can't be reached or rejects it. */
  mustLeave: boolean(),
  /** The message for the welcome page. */
  farewell: string(),
}) {}

/** Loads the balances for the home page. */
export class FeedPageAppStartUpEvent extends record('FeedPageAppStartUpEvent', {
  /** Whether to keep showing the current balances until the new ones arrive, and after an error. */
  isQuiet: boolean(),
}) {}

export type AppEvent =
  | AppInitiated
  | AppLanguageChanged
  | AppDeeplinkReceived
  | FCMInitiated
  | ForceLogoutButtonPressed
  | FeedPageAppStartUpEvent;

/** The type of `appBloc`, for the functions that handle its events. */
export type AppStateBloc = BaseFeatureBloc<AppState, AppEvent>;
