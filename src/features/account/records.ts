import type { AppException } from '#/core/failures/appException';
import { held, nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { AccountSettingFetchUserDetailsModel } from '#/models/account/records';

/** The three texts of a password change, by the names under which they travel. */
export class PasswordChange extends record('PasswordChange', {
  old_pwd: text().secret(),
  new_pwd: text().secret(),
  confirmed_pwd: text().secret(),
}) {}

export class AccountSettingState extends record('AccountSettingState', {
  /** Without an e-mail address until the service has told about the account. */
  accountSettingFetchUserDetailsModel: nested(AccountSettingFetchUserDetailsModel),
  isShimmerLoading: truth().or(true),
  loadFailure: held<AppException>(),
}) {}

/** A request about the user's own account. */
export class AccountSettingApis extends record('AccountSettingApis', {
  whichApi: held<'init' | 'update_password'>(),
  /** Only a change of password has one. */
  body: nested(PasswordChange),
}) {}
