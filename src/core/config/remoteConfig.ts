/*
 * Defines the record that `RemoteConfigValues` fills from fetched sections and `storedConfig`
 * keeps in the preferences. Both refer to its fields by name, so a renamed field must change there
 * too.
 */
import { boolean, set, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class RemoteConfig extends record('RemoteConfig', {
  disableBudgetMessage: string(),
  disableAwardMessage: string(),
  whatIsNewMessage: string(),
  helpCenterUrl: string(),
  loginEndpoint: string(),
  signUpEndpoint: string(),
  deeplinkUrlPattern: set(),
  isBudgetEnable: boolean(),
  isAwardsEnable: boolean(),
  isBrowserAdfsEnable: boolean(),
  currentVersion: string(),
  minVersion: string(),
  isLoginFromApp: boolean(),
  isLoginFromAppVersion: string(),
  isLogEnabled: boolean(),
}) {}
