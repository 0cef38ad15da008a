import { choice, list, nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { AppStartUpEntity } from '#/models/home/records';
import { AppLanguage } from '#/models/language';

/** A way from the home page to another one. */
export class HomeShortcut extends record('HomeShortcut', {
  /** A vector picture. */
  icon: text(),
  title: text(),
  /** An in-app path. */
  route: text(),
}) {}

export class AppState extends record('AppState', {
  languageCode: choice(AppLanguage).or(AppLanguage.en),
  isLoggedIn: truth(),
  isDarkTheme: truth(),
  isBottomTab: truth(),
  isCreateTab: truth(),
  appStartUpEntity: nested(AppStartUpEntity),
  quickLinkList: list(HomeShortcut),
  /** Why the last sign-in by a link failed. */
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

export class BottomTabClicked extends record('BottomTabClicked', { isBottomTab: truth() }) {}

export class CreatePostClicked extends record('CreatePostClicked', { isCreateTab: truth() }) {}

export class ForceLogoutButtonPressed extends record('ForceLogoutButtonPressed', {
  /** The backend has ended the session already, and the sign-in page shows. */
  softLoggedOut: truth(),
}) {}

/** The home page wants the newest figures. */
export class FeedPageAppStartUpEvent extends record('FeedPageAppStartUpEvent', {}) {}
