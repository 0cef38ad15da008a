import { complete } from '#/core/records/complete';
import { asText } from '#/core/records/conversions';
import { integer, nested, text } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import {
  AccountSettingFetchUserDetails,
  AuthData,
  CheckOnboardingStatus,
  ResetPassword,
  UserIntegrationAuthStatus,
  ValidateUserIdentityData,
} from './replies';

/** What the service answers to the identity check and to the password check. */
export class ValidateUserModel extends record('ValidateUserModel', {
  email: text(),
  loginType: text(),
  success: integer().or(-1),
  authToken: text().secret(),
  errorCode: text(),
  errorMsg: text(),
  samlLink: text(),
}) {}

/** How far a self-registered user has come with the introduction. */
export class DiyCheckStatusModel extends record(
  'DiyCheckStatusModel',
  complete(CheckOnboardingStatus),
) {}

export class AccountSettingFetchUserDetailsModel extends record(
  'AccountSettingFetchUserDetailsModel',
  complete(AccountSettingFetchUserDetails),
) {}

class ResetPasswordModel extends record('ResetPasswordModel', complete(ResetPassword)) {}

/** Where the rewards store opens for the user. The address already signs them in. */
export class StoreLandingPage extends record('StoreLandingPage', {
  landingPage: text().secret(),
}) {}

/** The account of a social network that the user has connected. */
export class AuthDataEntity extends record('AuthDataEntity', complete(AuthData)) {}

class UserIntegrationAuthStatusEntity extends record('UserIntegrationAuthStatusEntity', {
  ...complete(UserIntegrationAuthStatus),
  authData: nested(AuthDataEntity),
}) {}

export const toValidateUserModel = mapper(ValidateUserIdentityData, ValidateUserModel, {
  email: ({ userDetailsData }) => userDetailsData?.email,
  loginType: ({ userDetailsData }) => userDetailsData?.userLoginType,
  errorCode: ({ errCode }) => asText(errCode),
  errorMsg: ({ errmsg }) => asText(errmsg),
});

export const toDiyCheckStatusModel = mapper(CheckOnboardingStatus, DiyCheckStatusModel);

export const toAccountSettingFetchUserDetailsModel = mapper(
  AccountSettingFetchUserDetails,
  AccountSettingFetchUserDetailsModel,
);

export const toResetPasswordModel = mapper(ResetPassword, ResetPasswordModel);

export const toUserIntegrationAuthStatusEntity = mapper(
  UserIntegrationAuthStatus,
  UserIntegrationAuthStatusEntity,
);
