import { set, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';

const fields = {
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
};

/** The operators' switches and messages as one start of the app fetched them. */
export class RemoteConfigData extends record('RemoteConfigData', fields) {}

/** The same as kept on the device for a start without them. */
export class RemoteConfig extends record('RemoteConfig', fields) {}

/** What start-up hands over to be kept. */
export class BrandingInput extends record('BrandingInput', {
  disableBudgetMessage: text(),
  disableAwardMessage: text(),
  whatIsNewMessage: text(),
  helpCenterUrl: text(),
  loginEndpoint: text(),
  signUpEndpoint: text(),
  isLoginFromAppVersion: text(),
  deeplinkUrlPattern: set(),
  isBudgetEnable: truth(),
  isAwardsEnable: truth(),
  isBrowserAdfsEnable: truth(),
  isLoginFromApp: truth(),
  isLogEnabled: truth(),
  currentVersion: text(),
  minVersion: text(),
}) {}
