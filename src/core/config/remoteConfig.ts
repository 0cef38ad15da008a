import { set, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';

/** The operators' switches and messages. */
export class RemoteConfig extends record('RemoteConfig', {
  disableBudgetMessage: text(),
  disableAwardMessage: text(),
  whatIsNewMessage: text(),
  helpCenterUrl: text(),
  loginEndpoint: text(),
  signUpEndpoint: text(),
  deeplinkUrlPattern: set(),
  isBudgetEnable: truth(),
  isAwardsEnable: truth(),
  isBrowserAdfsEnable: truth(),
  currentVersion: text(),
  minVersion: text(),
  isLoginFromApp: truth(),
  isLoginFromAppVersion: text(),
  isLogEnabled: truth(),
}) {}
